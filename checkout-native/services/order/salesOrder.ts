/*
 * Translates an order between the app's flat record and the nested shape that the sales order
 * service uses, in both directions. Tables pair each wire name with a field name, and one table
 * mostly serves writing and reading alike, so a changed row changes both. Values that have no
 * place of their own on the wire travel as entries in a Custom list. Small mappers for lines,
 * shipping and parties are put together at the end into whole requests and responses, while
 * payments, totals and messages come from salesOrderPayment. Nothing here keeps state.
 */
import { isRecord } from '@qv/services/isRecord'
import { fromEntries, toEntries } from './customEntries'
import type {
  OrderLineItem,
  OrderRecord,
  OrderShipping,
  OrderShippingParty,
  PartyAddress,
} from './orderFields'
import {
  mapMessagesFromSalesOrder,
  mapMessagesToSalesOrder,
  mapOrderTotalsFromSalesOrderDetail,
  mapPaymentsFromSalesOrder,
  mapToOrderTotals,
  mapToSalesOrderPayments,
} from './salesOrderPayment'
import { fromWire, readList, toWire, type Wire } from './wireForm'

/** An order as the maker's services take it */
export type SalesOrderRequest = Wire

/** An order as the maker's services give it */
export type SalesOrderResponse = Wire & { SalesOrderDetail?: Wire | null }

/**
 * Stands alone because mapZrmFromSalesOrderDetail reads just this entry, while orderEntries sends
 * it among the others.
 */
const contractEntry = [undefined, 'ZRM_CONTRACT_LENGTH', 'zrmContractLength'] as const
/**
 * Each row holds the entry's type, its key and the field of the order. The entry REASON carries
 * the microsite; the order's own reason goes out as Reason in the head.
 */
const orderEntries = [
  ['EVENT', 'CODE', 'eventCode'],
  contractEntry,
  [undefined, 'SENDER', 'sender'],
  [undefined, 'ZZUSE_PTS', 'shippingPayWithPoints'],
  ['REASON', 'REASON', 'microsite'],
] as const

/**
 * The table reads flat fields, so the contract length is lifted out of zrm first: a zrm with a
 * length of 12 is handed over as zrmContractLength 12.
 */
const toOrderEntries = (order: OrderRecord) =>
  toEntries(orderEntries, { ...order, zrmContractLength: order.zrm?.zrmContractLength })

/**
 * A missing or empty id gives an empty object, so that spreading it adds no ZRMOverrideID key at
 * all.
 */
const toOverride = ({ zrm }: OrderRecord) =>
  zrm?.zrmOverrideId ? { ZRMOverrideID: zrm.zrmOverrideId } : {}

/** What an order that is repeated says of that */
export const mapZrmFromSalesOrderDetail = (wire: Wire): OrderRecord['zrm'] => ({
  ...fromWire({ ZRMOverrideID: 'zrmOverrideId' }, wire),
  ...fromEntries([contractEntry], wire.Custom),
})

/**
 * Undoes toOrderEntries. The result has a zrm object even if the wire carries neither an override
 * nor a contract length.
 */
function fromOrderEntries(wire: Wire): OrderRecord {
  // The flat copy of the length is dropped here, since its place in the record is under zrm.
  const { zrmContractLength: _, ...fields } = fromEntries(orderEntries, wire.Custom)
  return { ...fields, zrm: mapZrmFromSalesOrderDetail(wire) }
}

/**
 * Three rows share the type CUST_MAT, so only type and key together tell an entry.
 */
const lineEntries = [
  ['CUST_MAT', 'ID', 'vimbrelmeCode'],
  ['CUST_MAT', 'NAME', 'vimbrelmeName'],
  ['CUST_MAT', 'LABEL', 'vimbrelmeLabel'],
  ['QUALIFICATION', 'IS_EXCLUSIVE', 'isExclusive'],
  ['GPID', 'GPID', 'gpid'],
] as const

/**
 * What a request tells of a line. Its keys stand directly on the item.
 */
const itemForm = {
  LineID: 'lineId',
  ParentID: 'parentId',
  SKU: 'sku',
  RequestedQuantity: 'quantity',
  OneTime: 'oneTime',
}
/**
 * Requests do not write these two extra names, but fromItem reads both shapes with this longer
 * table.
 */
const detailItemForm = { ...itemForm, PayWithPoints: 'payWithPoints', Pricing: 'pricing' }

/**
 * These names stand beside LineItem, not inside it. A row moved between this table and
 * detailItemForm would be written and looked for on the wrong level.
 */
const detailLineForm = {
  Name: 'title',
  ReplacedSKU: 'replacedSku',
  AvailableQuantity: 'availableQuantity',
  TotalAvailableQuantity: 'totalAvailableQuantity',
  Price: 'price',
  Points: 'points',
  PointsUsed: 'pointsUsed',
  FreightPromoSavings: 'freightPromoSavings',
  ProductPromoSavings: 'productPromoSavings',
  Tax: 'tax',
  TaxBase: 'taxBase',
  PSV: 'psv',
  CV: 'cv',
  Freight: 'freight',
  BackorderAvailableDate: 'backOrderAvailableDate',
  BackOrdered: 'backOrdered',
  InvalidSku: 'invalidSku',
  GrandFatheredPricing: 'grandFatheredPricing',
  AddedBySystem: 'addedBySystem',
  Plant: 'plant',
  StorageLocation: 'storageLocation',
  SharingBonus: 'sharingBonus',
  Rounding: 'rounding',
  TaxInclusive: 'taxInclusive',
}

/**
 * A missing or empty action becomes ADD. The action is only written: fromItem does not bring it
 * back.
 */
const toItem = (line: OrderLineItem): Wire => ({
  ...toWire(itemForm, line),
  Action: line.action || 'ADD',
  Custom: toEntries(lineEntries, line),
})

/**
 * Builds the two levels of a detail line. The line's own action is not used here, as the order
 * tells what it has and not what to change.
 */
const toDetailLine = (line: OrderLineItem): Wire => ({
  LineItem: {
    ...toWire(detailItemForm, line),
    Action: 'ADD',
    Custom: toEntries(lineEntries, line),
  },
  ...toWire(detailLineForm, line),
})

/**
 * Whatever is no record becomes an empty line, so a detail line without a LineItem still keeps its
 * title and prices.
 */
const fromItem = (item: unknown): OrderLineItem =>
  isRecord(item)
    ? { ...fromWire(detailItemForm, item), ...fromEntries(lineEntries, item.Custom) }
    : {}

/**
 * Folds both levels into one record. The tables share no field name today; if one were added to
 * both, the outer level would win.
 */
const fromDetailLine = (line: Wire): OrderLineItem => ({
  ...fromItem(line.LineItem),
  ...fromWire(detailLineForm, line),
})

/**
 * An order without a list gives null, but an empty list stays an empty list.
 */
export const mapLineItemsToSalesOrderRequestItem = ({ lineItems }: OrderRecord): Wire[] | null =>
  lineItems?.map(toItem) ?? null

/**
 * Unlike in a request, an absent list becomes an empty one here.
 */
export const mapLineItemsToSalesOrderDetailLineItems = (lines: OrderRecord['lineItems']): Wire[] =>
  lines?.map(toDetailLine) ?? []

export const mapLineItemFromSalesOrderItems = (items: unknown) => readList(items, fromItem)

/** Absent where the service does not tell the lines */
export const mapLineItemsFromSalesOrderDetailLineItemDetails = (detail?: Wire | null) =>
  detail && detail.LineItemDetails === undefined
    ? undefined
    : readList(detail?.LineItemDetails, fromDetailLine)

/**
 * Serves the chosen method inside Shipping as well as a method read alone through
 * fromSalesOrderShipMethod.
 */
const shipMethodForm = {
  'Code??': 'code',
  'Default??': 'default',
  'Description??': 'description',
  'Cost??': 'cost',
  'PickUpLocation??': 'pickUpLocation',
  Currency: 'currency',
}

/** A way of sending that a sales order names or offers */
export const fromSalesOrderShipMethod = (method: unknown) => fromWire(shipMethodForm, method)

/**
 * The party's own fields; its address is nested and mapped by toParty and fromParty.
 */
const partyForm = { ShippingMemberID: 'shippingMemberId', Type: 'type' }

/**
 * All three rows have the key TYPE, so here it is the entry's type that tells them apart.
 */
const partyEntries = [
  ['ADDRESS', 'TYPE', 'addressType'],
  ['PICKUPID', 'TYPE', 'pickupId'],
  ['PICKUPSR', 'TYPE', 'pickupLocker'],
] as const
/** The service takes the carrier, but does not give it back. */
const sentPartyEntries = [...partyEntries, ['CARRIER_CODE', 'TYPE', 'carrierCode']] as const

/**
 * The outer level of an address: who receives it and how. Street and city lie one level deeper, in
 * postalAddressForm.
 */
const partyAddressForm = {
  'ID?': 'id',
  Name: 'name',
  'CareOfName?': 'careOfName',
  'Instructions?': 'instructions',
}

/**
 * Written under Address within ShippingAddress, and read from there into the field address.
 */
const postalAddressForm = {
  Street1: 'street1',
  Street2: 'street2',
  City: 'city',
  'District?': 'district',
  DistrictDesc: 'districtDesc',
  Region: 'region',
  RegionDesc: 'regionDesc',
  PostalCode: 'postalCode',
  CountryCode: 'countryCode',
  CountryCodeDesc: 'countryCodeDesc',
  InternationalAddresses: 'internationalAddresses',
}

/** Of two phones only the mobile one goes out. */
function toContacts(address: PartyAddress) {
  const { email, homePhone, phoneCountry, mobilePhone, mobilePhoneCountry } = address
  // Stands in for a phone that has no country of its own, and is the only country an email gets.
  const country = address.address?.countryCode
  // The default for Country applies to undefined alone. The phones therefore pass their country
  // with a fallback, which covers null and an empty string too.
  const contact = (Type: string, value: string, Country = country) => ({
    Country,
    Value: { value, Type },
  })
  // With an email, a home phone without a country and an address in US, this gives EMAIL and
  // HOMEPHONE, both with US. With a mobile phone as well, MOBILEPHONE takes the place of
  // HOMEPHONE.
  return [
    ...(email ? [contact('EMAIL', email)] : []),
    ...(homePhone && !mobilePhone
      ? [contact('HOMEPHONE', homePhone, phoneCountry || country)]
      : []),
    ...(mobilePhone ? [contact('MOBILEPHONE', mobilePhone, mobilePhoneCountry || country)] : []),
  ]
}

/**
 * Turns the list of contacts back into flat fields. What is not in the list comes out as
 * undefined.
 */
export function fromContacts(contacts: unknown): PartyAddress {
  // Numbers become strings, and null or empty values become undefined. A contact whose Value is no
  // record gets no type, so the search below passes over it.
  const known = readList(contacts, ({ Country, Value }) => ({
    country: String(Country ?? '') || undefined,
    ...(isRecord(Value) && { type: Value.Type, value: String(Value.value ?? '') || undefined }),
  }))
  // The first contact of a type counts; later ones of the same type are ignored.
  const find = (type: string) => known?.find(contact => contact.type === type)
  const home = find('HOMEPHONE')
  const mobile = find('MOBILEPHONE')
  return {
    email: find('EMAIL')?.value,
    homePhone: home?.value,
    phoneCountry: home?.country,
    mobilePhone: mobile?.value,
    mobilePhoneCountry: mobile?.country,
  }
}

/**
 * An absent address is passed on as it is. One without a postal part still goes out with its name
 * and contacts, and with null as its Address.
 */
const toParty = (party: OrderShippingParty): Wire => {
  const { shippingAddress: address } = party
  return {
    ...toWire(partyForm, party),
    ShippingAddress: address && {
      ...toWire(partyAddressForm, address),
      Address: address.address ? toWire(postalAddressForm, address.address) : null,
      Contact: toContacts(address),
    },
    Custom: toEntries(sentPartyEntries, party),
  }
}

/**
 * Contacts are spread into the address itself, where toContacts looks for them. An address that is
 * no record becomes null.
 */
function fromParty(party: Wire): OrderShippingParty {
  const { ShippingAddress: address } = party
  return {
    ...fromWire(partyForm, party),
    shippingAddress: isRecord(address)
      ? {
          ...fromWire(partyAddressForm, address),
          address: isRecord(address.Address) ? fromWire(postalAddressForm, address.Address) : null,
          ...fromContacts(address.Contact),
        }
      : null,
    ...fromEntries(partyEntries, party.Custom),
  }
}

/**
 * An order without shipping still sends this object, with no parties and null as the method. Read
 * back, it is therefore an object and not null.
 */
export const mapShippingToSalesOrderDetailShipping = ({ shipping }: OrderRecord): Wire => ({
  ShippingParty: shipping?.shippingParties?.map(toParty) ?? [],
  ShippingMethod: shipping?.shippingMethod ? toWire(shipMethodForm, shipping.shippingMethod) : null,
  Tracking: shipping?.tracking,
})

/**
 * Only a wire value that is no record gives null for the whole; a missing method is null within
 * the result.
 */
export const mapShippingFromSalesOrderDetailShipping = (shipping: unknown): OrderShipping | null =>
  isRecord(shipping)
    ? {
        shippingParties: readList(shipping.ShippingParty, fromParty),
        shippingMethod: isRecord(shipping.ShippingMethod)
          ? fromSalesOrderShipMethod(shipping.ShippingMethod)
          : null,
        tracking: shipping.Tracking,
      }
    : null

/**
 * Written before the override, with requestForm after it, which sets the order of the keys in a
 * request. Reading takes both as one table.
 */
const requestHeadForm = {
  OrderAction: 'action',
  Reason: 'reason',
  Pricing: 'pricing',
  ExternalID: 'externalId',
}
const requestForm = {
  CountryCode: 'countryCode',
  SoldToMemberID: 'soldToMemberId',
  ProductDiscountCode: 'productDiscountCode',
  ShippingDiscountCode: 'shippingDiscountCode',
  Category: 'category',
}

/**
 * Without totals the key OrderTotals is left out, whereas toSalesOrderResponse writes it as null.
 * Item is null if the order has no list of lines.
 */
export const toSalesOrderRequest = (order: OrderRecord): SalesOrderRequest => ({
  ...toWire(requestHeadForm, order),
  ...toOverride(order),
  ...toWire(requestForm, order),
  Item: mapLineItemsToSalesOrderRequestItem(order),
  Shipping: mapShippingToSalesOrderDetailShipping(order),
  ...(order.orderTotals && { OrderTotals: mapToOrderTotals(order) }),
  Payment: mapToSalesOrderPayments(order),
  Custom: toOrderEntries(order),
})

/**
 * Reads the flat item shape, not the detail lines. ID is read as the order's id, although
 * toSalesOrderRequest does not write one.
 */
export const fromSalesOrderRequest = (request: SalesOrderRequest): OrderRecord => ({
  ...fromWire({ ...requestHeadForm, ...requestForm, ID: 'orderId' }, request),
  ...fromOrderEntries(request),
  lineItems: mapLineItemFromSalesOrderItems(request.Item),
  shipping: mapShippingFromSalesOrderDetailShipping(request.Shipping),
  orderTotals: mapOrderTotalsFromSalesOrderDetail(request.OrderTotals),
  payments: mapPaymentsFromSalesOrder(request.Payment),
})

/** Changes a recurring order; what else it has stays as it is. */
export const toSubscriptionUpdateRequest = (order: OrderRecord): SalesOrderRequest => ({
  OrderAction: order.action || 'MANAGE',
  Reason: order.reason || 'STANDARD',
  ...toOverride(order),
  ...toWire({ CountryCode: 'countryCode', SoldToMemberID: 'soldToMemberId' }, order),
  Item: mapLineItemsToSalesOrderRequestItem(order),
})

/**
 * Names differ from those of a request in places: the order's id is OrderID here and ID there.
 */
const detailForm = {
  OrderAction: 'action',
  SoldToMemberID: 'soldToMemberId',
  SalesOffice: 'salesOffice',
  OrderID: 'orderId',
  CountryCode: 'countryCode',
  Date: 'date',
  DateCancelled: 'dateCancelled',
  DateReturned: 'dateReturned',
  ProductDiscountCode: 'productDiscountCode',
  ShippingDiscountCode: 'shippingDiscountCode',
  CommissionableInPriorMonth: 'commissionableInPriorMonth',
  CommissionedInPriorMonth: 'commissionedInPriorMonth',
  Reason: 'reason',
  Currency: 'currencyCode',
  Status: 'status',
  Type: 'type',
  Category: 'category',
  Channel: 'channel',
  ExternalID: 'externalId',
  // The service's own spelling
  GiftReciept: 'giftReceipt',
  SerialNumber: 'serialNumber',
  Pricing: 'pricing',
}
/**
 * These stand beside SalesOrderDetail, so they can be read even if there is no detail.
 */
const responseForm = {
  TimeStamp: 'timeStamp',
  orderProcessingState: 'orderProcessingState',
  redirectUrl: 'redirectUrl',
}

/**
 * Mirrors fromSalesOrderResponse: the order goes under SalesOrderDetail, while messages and
 * responseForm stay on the outer level.
 */
export const toSalesOrderResponse = (order: OrderRecord): SalesOrderResponse => ({
  SalesOrderDetail: {
    ...toWire(detailForm, order),
    ...toOverride(order),
    LineItemDetails: mapLineItemsToSalesOrderDetailLineItems(order.lineItems),
    Shipping: mapShippingToSalesOrderDetailShipping(order),
    OrderTotals: mapToOrderTotals(order),
    Payment: mapToSalesOrderPayments(order),
    Custom: toOrderEntries(order),
  },
  Messages: mapMessagesToSalesOrder(order.messages),
  ...toWire(responseForm, order),
})

/**
 * The line mapper gets the whole detail, unlike its neighbours, because it has to see whether
 * LineItemDetails is there at all.
 */
const fromDetail = (detail: Wire): OrderRecord => ({
  ...fromWire(detailForm, detail),
  ...fromOrderEntries(detail),
  lineItems: mapLineItemsFromSalesOrderDetailLineItemDetails(detail),
  shipping: mapShippingFromSalesOrderDetailShipping(detail.Shipping),
  orderTotals: mapOrderTotalsFromSalesOrderDetail(detail.OrderTotals),
  payments: mapPaymentsFromSalesOrder(detail.Payment),
})

/**
 * With a null or missing detail the result has just the messages and the outer fields, so
 * lineItems and zrm are then undefined.
 */
export const fromSalesOrderResponse = (response: SalesOrderResponse): OrderRecord => ({
  ...(response.SalesOrderDetail && fromDetail(response.SalesOrderDetail)),
  messages: mapMessagesFromSalesOrder(response.Messages),
  ...fromWire(responseForm, response),
})
