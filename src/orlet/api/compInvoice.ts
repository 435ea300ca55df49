/*
 * Manages the titles that invoices are made out to, and applies for an invoice on an order. The
 * title calls share one path and differ by method: page, read, add, change and delete. An
 * application carries its own copy of title and tax number, not the id of a stored title.
 */
import type { Id, Paged } from './endpoint'
import { chosenPaths } from '../config/chosenPaths'
import { answer, body, DELETE, GET, pageOf, POST, PUT, query } from './endpoint'

/** What an account's invoices are made out to. */
export interface InvoiceTitle {
  id: string
  invoiceAccountId: string
  invoiceAccountName: string
  /** Taxpayer number, or an identity number. */
  nsrSbh: string
  khBank: string
  receiptAccount: string
  phone: string
  address: string
  recipient: string
  /** 0 collected in person, 1 sent by post. */
  access: number
  recipientContact: string
  recipientPostcode: string
  recipientAddress: string
}

/**
 * `amount` is in fen, so 12.50 yuan is written as 1250.
 */
export interface InvoiceApplication {
  orderId: Id
  title: string
  taxNumber: string
  /** Fen. */
  amount: number
  contact: string
}

export const applyForInvoice = POST(chosenPaths.settlement.invoiceApplication, body<InvoiceApplication>())
export const fetchList = GET('/settlement/compInvoice/page', query<Paged>(), pageOf<InvoiceTitle>())
export const getById = GET('/settlement/compInvoice/{id}', answer<InvoiceTitle>())
/**
 * The very same function under a second name; a change to `getById` changes both.
 */
export const getObj = getById
export const addObj = POST('/settlement/compInvoice', body<Partial<InvoiceTitle>>())
/**
 * `Partial` leaves `id` optional too, so the compiler won't notice when it is missing.
 */
export const putObj = PUT('/settlement/compInvoice', body<Partial<InvoiceTitle>>())
/**
 * Takes an array even for a single title, as in `delObjs([id])`.
 */
export const delObjs = DELETE('/settlement/compInvoice', body<Id[]>())
export const getCompInvoice = GET('/settlement/compInvoice/getCompInvoiceByParentAccountId')
export const getCompInvoiceByAccountId = GET('/settlement/compInvoice/getCompInvoiceByAccountId/{accountId}')
export const getCompInfo = GET('/admin/sysCompany/getCompanyInfoById?id={id}', answer<{ licenseNo?: string, licenseAddress?: string }>())
