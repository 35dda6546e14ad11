/** What a field may hold besides nothing, in the words of JSON schemas; "any" is passed on unread. */
type Kind = 'string' | 'number' | 'boolean' | 'object' | 'array' | 'any'

/**
 * Kinds are tested one at a time. What matches none of them, such as 'any', ends as unknown, so a
 * reader has to narrow it first. K has no constraint because RecordOf passes on what it infers in
 * front of a "?", which the compiler knows only as some string.
 */
type ValueOf<K> = K extends 'string'
  ? string
  : K extends 'number'
    ? number
    : K extends 'boolean'
      ? boolean
      : K extends 'array'
        ? unknown[]
        : K extends 'object'
          ? Record<string, unknown>
          : unknown

/** With a "?" behind it, a field may also go out as null. */
export type Field = Kind | `${Kind}?` | 'string|number'
/**
 * The tables below end in "as const satisfies Fields". The first part keeps each kind as its
 * literal, which RecordOf needs to tell 'number' from 'string'. The second refuses a misspelled
 * kind without widening the table to this type, which would lose the field names.
 */
export type Fields = Record<string, Field>

/** In the app any field can be absent, null or a value, and the services tell the three apart. */
export type RecordOf<F extends Fields> = {
  /**
   * The "-readonly" undoes what "as const" puts on the tables, so that a record's fields can be
   * set later. 'string|number' has to be tested first, since in ValueOf it would match nothing and
   * end as unknown. 'number' and 'number?' both come out as number | null: the "?" matters to the
   * schemas, not to these types.
   */
  -readonly [Name in keyof F]?: F[Name] extends 'string|number'
    ? string | number | null
    : F[Name] extends `${infer K}?`
      ? ValueOf<K> | null
      : ValueOf<F[Name]> | null
}

/**
 * A field added here is at once part of OrderLineItem and of lineItemSchema, which refuses names
 * it does not know. Sent as null, price passes there because of its "?", while quantity fails.
 */
export const lineItemFields = {
  id: 'string',
  lineId: 'number',
  parentId: 'number',
  sku: 'string',
  gpid: 'string',
  title: 'string',
  quantity: 'number',
  oneTime: 'boolean',
  isExclusive: 'boolean',
  vimbrelmeCode: 'string',
  vimbrelmeName: 'string',
  vimbrelmeLabel: 'string',
  price: 'number?',
  pricing: 'object?',
  payWithPoints: 'boolean',
  points: 'number',
  pointsUsed: 'number',
  psv: 'number',
  cv: 'number',
  discountedPrice: 'object',
  discountedPricePerQuantity: 'array',
  discountedPSV: 'number',
  discountedCV: 'number',
  sharingBonus: 'string',
  tax: 'number',
  taxBase: 'number',
  taxInclusive: 'boolean',
  rounding: 'number',
  freight: 'number',
  freightPromoSavings: 'number',
  productPromoSavings: 'number',
  lineItemMode: 'string',
  addedBySystem: 'boolean',
  replacedSku: 'string',
  availableQuantity: 'number',
  totalAvailableQuantity: 'number?',
  backOrderAvailableDate: 'string?',
  backOrdered: 'boolean',
  invalidSku: 'boolean',
  grandFatheredPricing: 'boolean',
  plant: 'string',
  storageLocation: 'string',
} as const satisfies Fields

/**
 * As targetGroups is just an array here, its type is unknown[]. The order's schema puts a list of
 * strings in its place.
 */
export const customerFields = {
  loyaltyTier: 'string',
  customerInfoProcessed: 'boolean',
  beType: 'string',
  isTemporary: 'boolean',
  targetGroups: 'array',
} as const satisfies Fields

/** Of the recurring order */
export const zrmFields = {
  zrmOverrideId: 'string?',
  zrmContractLength: 'string?',
} as const satisfies Fields

export const messageFields = {
  type: 'string',
  code: 'string',
  message: 'string',
  businessData: 'string',
  msgParameter1: 'string',
  msgParameter2: 'string',
  msgParameter3: 'string',
  msgParameter4: 'string',
} as const satisfies Fields

/**
 * Months and years are strings, and the validator converts nothing: "03" passes, 3 fails.
 */
export const creditCardFields = {
  type: 'string',
  expirationMonth: 'string',
  expirationYear: 'string',
  verificationCode: 'string',
  encryptedCardNumber: 'string',
  trackOne: 'string',
  accertifyTransactionId: 'string?',
} as const satisfies Fields

export const bankFields = {
  country: 'string',
  key: 'string',
  account: 'string',
  sepaElectronic: 'boolean?',
} as const satisfies Fields

export const billingAddressFields = {
  address: 'string?',
  address2: 'string?',
  district: 'string?',
  city: 'string?',
  region: 'string?',
  postalCode: 'string?',
  country: 'string?',
  email: 'string?',
  phone: 'string?',
} as const satisfies Fields

/**
 * The tables are flat. A payment's card, bank account and billing address are added by hand, in
 * PaymentEntry for the compiler and in paymentSchema for validation, and a further nested record
 * has to be added to both.
 */
export const paymentFields = {
  /** The class of the payment type, such as "CCARD" */
  type: 'string',
  /** The number of the saved payment, in spite of its name */
  bePaymentTypeId: 'number?',
  paymentTypeId: 'number?',
  currencyCode: 'string',
  action: 'string',
  installments: 'number',
  paymentNumber: 'string?',
  paymentName: 'string',
  ofsId: 'string?',
  storedCredentialsAgreementDate: 'string?',
  storedCredentialsNetworkTransactionId: 'string?',
  storedCredentialsNetworkDateStr: 'string?',
} as const satisfies Fields

export const shipMethodFields = {
  code: 'string',
  default: 'boolean',
  description: 'string',
  cost: 'number',
  pickUpLocation: 'any',
  currency: 'string',
} as const satisfies Fields

export const postalAddressFields = {
  street1: 'string',
  street2: 'string',
  city: 'string',
  district: 'string',
  districtDesc: 'string',
  region: 'string',
  regionDesc: 'string',
  postalCode: 'string',
  countryCode: 'string',
  countryCodeDesc: 'string',
  internationalAddresses: 'any',
} as const satisfies Fields

export const partyAddressFields = {
  id: 'string',
  name: 'string',
  careOfName: 'string',
  homePhone: 'string',
  phoneCountry: 'string',
  mobilePhone: 'string',
  mobilePhoneCountry: 'string',
  email: 'string',
  instructions: 'string',
} as const satisfies Fields

export const shippingPartyFields = {
  shippingMemberId: 'string',
  /** "SHIP_TO" or "PICK_UP" */
  type: 'string',
  addressType: 'string',
  pickupId: 'string',
  pickupLocker: 'string',
  carrierCode: 'string',
} as const satisfies Fields

/**
 * No schema is made of this table, because orderSchema takes the totals unread. A change here
 * affects what compiles, not what passes validation.
 */
export const orderTotalsFields = {
  points: 'number',
  pointsUsed: 'number',
  psv: 'number',
  cv: 'number',
  totalDiscountedCV: 'number',
  totalDiscountedPSV: 'number',
  sharingBonus: 'string|number',
  savings: 'number',
  shipping: 'number',
  freightPromoSavings: 'number',
  productPromoSavings: 'number',
  taxBase: 'number',
  rounding: 'number',
  taxInclusive: 'boolean',
  grandTotal: 'number',
  itemSubtotal: 'number',
  tax: 'number',
  installmentFee: 'number',
  installmentTem: 'number',
  installmentTea: 'number',
  instalmentCft: 'number',
  suppTaxOne: 'number',
} as const satisfies Fields

/**
 * The date may be a string or a number, but without a "?" it fails validation as null. Nested
 * records are not listed here; OrderRecord and orderSchema each add them.
 */
export const orderFields = {
  id: 'string',
  cartCreatedAt: 'string',
  lastModifiedAt: 'string',
  type: 'string?',
  category: 'string',
  channel: 'string?',
  /** "SIMULATE" or "CREATE" */
  action: 'string',
  soldToMemberId: 'string',
  salesOffice: 'string',
  orderId: 'string',
  /** By which the service knows an order before it has a number */
  externalId: 'string',
  countryCode: 'string',
  date: 'string|number',
  dateCancelled: 'string?',
  dateReturned: 'string?',
  productDiscountCode: 'string',
  shippingDiscountCode: 'string',
  commissionableInPriorMonth: 'boolean',
  commissionedInPriorMonth: 'boolean',
  reason: 'string',
  currencyCode: 'string',
  status: 'string',
  giftReceipt: 'boolean',
  serialNumber: 'string?',
  timeStamp: 'string?',
  orderProcessingState: 'string?',
  /** Of an outside page on which the order is paid */
  redirectUrl: 'string?',
  pricing: 'array?',
  eventCode: 'string?',
  sender: 'string?',
  shippingPayWithPoints: 'string?',
  microsite: 'string?',
} as const satisfies Fields

/**
 * As action stands outside lineItemFields, lineItemSchema does not know it and refuses a line that
 * carries one.
 */
export type OrderLineItem = RecordOf<typeof lineItemFields> & {
  /** What is to become of the line of a recurring order; a line without it is added. */
  action?: string | null
}
export type OrderTotals = RecordOf<typeof orderTotalsFields>
export type OrderMessage = RecordOf<typeof messageFields>
export type PostalAddress = RecordOf<typeof postalAddressFields>
export type PartyAddress = RecordOf<typeof partyAddressFields> & { address?: PostalAddress | null }
export type OrderShippingParty = RecordOf<typeof shippingPartyFields> & {
  shippingAddress?: PartyAddress | null
}
/**
 * In orderSchema shippingMethod may be null, but shippingParties may not: it has to be a list,
 * even an empty one, or be absent.
 */
export type OrderShipping = {
  shippingParties?: OrderShippingParty[] | null
  shippingMethod?: RecordOf<typeof shipMethodFields> | null
  tracking?: unknown
  shippingAddress?: unknown
}
/**
 * In paymentSchema creditCard and bank may be null. billingAddress may not, although each field
 * inside it may.
 */
export type PaymentEntry = RecordOf<typeof paymentFields> & {
  creditCard?: RecordOf<typeof creditCardFields> | null
  bank?: RecordOf<typeof bankFields> | null
  billingAddress?: RecordOf<typeof billingAddressFields> | null
}

/**
 * This type is wider than orderSchema. Null compiles for each nested part, but as null lineItems,
 * shipping, customer, messages and payments fail validation, while orderTotals and zrm pass. An
 * absent part passes in each case.
 */
export type OrderRecord = RecordOf<typeof orderFields> & {
  lineItems?: OrderLineItem[] | null
  /** Null as long as the service has not priced the order */
  orderTotals?: OrderTotals | null
  shipping?: OrderShipping | null
  customer?: RecordOf<typeof customerFields> | null
  zrm?: RecordOf<typeof zrmFields> | null
  /**
   * Entries can be null too, so whoever reads the list has to skip those. orderSchema refuses
   * them.
   */
  messages?: (OrderMessage | null)[] | null
  payments?: PaymentEntry[] | null
}
