// In names and paths, party A orders and party B performs.
export { default } from './goods'
export * from './goods'
export * from './market'
export * from './papers'
export * from './transport'
export * from './waybill'
