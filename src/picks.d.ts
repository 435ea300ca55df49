/*
 * Ties the path of a picking screen to the type of the value it hands back, by adding entries to
 * the router's `PickAnswers` interface. Code typed against that interface can then derive the
 * answer's type from the path alone. The imports are type-only and vanish when compiled, so
 * nothing here exists at runtime and nothing checks there that a screen really answers with its
 * declared type. A screen and its entry therefore have to change together. Most answer types are
 * borrowed from the API modules, so a changed record reaches the pickers through the type check.
 */
import type { DispatchedCargo } from '@/components/shortHaul/dispatchCode'
import type { ContactAddress } from '@/orlet/api/address'
import type { Id } from '@/orlet/api/endpoint'
import type { OrganisationEntry } from '@/orlet/api/oa'
import type { AppointedBox, ClaimedEntrust, ContainerAppointment, InvoiceApplication, InvoiceTitle, OfferEntrust, Partner, PortDriver, TransferableAppointment } from '@/orlet/api/portService'
import type { DriverVehicle, TransferWaybill, WaybillOrder } from '@/orlet/api/shortHaul'
import type { OpenEntrust } from '@/orlet/api/tallyConfirm'
import type { ShopInvoiceTitle } from '@/orlet/api/user'
import type { Vehicle } from '@/orlet/api/vehicle'
import type { AreaFilter } from '@/orlet/platform/events'
import type { MapPlace } from '@/orlet/platform/vendors'
import type { DictItem } from '@/orlet/store/dict'
import type { Choice } from '@/orlet/ui/choose'
import type { RouteChoice } from '@/pages/goods/components/route'

/** Codes of vehicle types and lengths in metres. */
type Specifications = [types: string[], lengths: Id[]]

/**
 * The imports above make this file a module, which is why the block extends the router's own
 * types; without any import or export it would declare a module of that name instead. Keys are
 * literal paths, so a moved screen needs its key moved too. Array types mark screens that answer
 * with several entries, such as '/pages/portService/components/driver', while
 * '/pages/portService/components/vehicle' gives a single one.
 * '/pages/market/components/vehicle_type_list' has two possible shapes, which the receiver must
 * tell apart before reading fields. For '/pages/public/contract-text' false is an answer as well,
 * not the lack of one.
 */
declare module '@/orlet/router' {
  /** What each picking screen answers with. */
  interface PickAnswers {
    '/pages/goods/components/select_area': RouteChoice
    '/pages/index/app/driver/components/countrySelect': Choice
    '/pages/index/app/driver/components/registryPortSelect': Choice
    '/pages/index/app/driver/components/shipType': Choice
    '/pages/market/components/transport_vehicle_specifications': Specifications
    '/pages/market/components/vehicle_specifications': Specifications
    '/pages/market/components/vehicle_type_list': AreaFilter | { id: Id, name: string }
    '/pages/oa/components/forms/oa-dept-list': OrganisationEntry[]
    '/pages/oa/components/forms/oa-user-list': OrganisationEntry[]
    '/pages/portService/bulk/add': ClaimedEntrust
    '/pages/portService/components/appointCarrier': Partner
    '/pages/portService/components/confirmCompany': Choice<string | number>
    '/pages/portService/components/cooperation': DictItem
    '/pages/portService/components/ctnOwner': string
    '/pages/portService/components/driver': PortDriver[]
    '/pages/portService/components/inoutStation': Choice<number>
    '/pages/portService/components/insurer': DictItem
    '/pages/portService/components/invoiceChargeType': InvoiceApplication['invoiceChargeType']
    '/pages/portService/components/invoiceComp': InvoiceTitle
    '/pages/portService/components/invoiceType': Choice
    '/pages/portService/components/port': DictItem
    '/pages/portService/components/recipient': Partner
    '/pages/portService/components/refundType': Choice<'TK'>
    '/pages/portService/components/vehicle': Vehicle
    '/pages/portService/components/vehicleAttribute': DictItem
    '/pages/portService/components/vehicleCategory': DictItem
    '/pages/portService/components/vehicleLength': DictItem
    '/pages/portService/components/vehicleType': DictItem
    '/pages/portService/components/zyplace': string
    '/pages/portService/highway/cargoSelect': AppointedBox
    '/pages/portService/highway/list': ContainerAppointment
    '/pages/portService/longTermCard/vehicleSelect': Vehicle[]
    '/pages/portService/pallet/myWtSelect': OfferEntrust[]
    '/pages/portService/tallyingInspection/onSiteInspection/vehicle': string
    '/pages/portService/tallyingInspection/receiptConfirmation/step1': OpenEntrust
    '/pages/portService/tallyingInspection/receiptConfirmation/step2': string
    '/pages/portService/tallyingInspection/shipmentConfirmation/step1': OpenEntrust
    '/pages/portService/tallyingInspection/shipmentConfirmation/step2': string
    '/pages/portService/wasterTransfer/list': TransferableAppointment
    '/pages/public/contract-text': boolean
    '/pages/query/route': MapPlace
    '/pages/shortHaul/components/selectCargo': DispatchedCargo
    '/pages/shortHaul/components/selectCtnNo': TransferWaybill
    '/pages/shortHaul/components/selectOrders': WaybillOrder
    '/pages/shortHaul/components/selectVehicle': DriverVehicle
    '/pages/user/address/list': ContactAddress
    '/pages/user/invoice/list': ShopInvoiceTitle
    '/pages/user/qualify/trucker-qualify/mask': string
  }
}
