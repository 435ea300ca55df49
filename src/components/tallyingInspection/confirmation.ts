import * as api from '@/orlet/api/tallyConfirm'

/** The two ends of a load's way through the terminal: each is confirmed truck by truck. */
export const confirmations = {
  shipment: {
    word: '发货',
    path: '/pages/portService/tallyingInspection/shipmentConfirmation',
    type: 'SG',
    state: 'confirm',
    confirm: api.didEveRavFhConfirm,
    cancel: api.didEveRavFhCancel,
    history: api.getTallyShipPage,
  },
  receipt: {
    word: '收货',
    path: '/pages/portService/tallyingInspection/receiptConfirmation',
    type: 'JG',
    state: 'confirm2',
    confirm: api.didEveRavShConfirm,
    cancel: api.didEveRavShCancel,
    history: api.getTallyReceivePage,
  },
} as const

export type ConfirmationKind = keyof typeof confirmations
