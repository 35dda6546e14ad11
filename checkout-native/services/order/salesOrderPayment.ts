/*
 * Maps the payments, totals and messages of an order to the sales order's wire shape and back, for
 * the mappers of whole orders in salesOrder. Tables name the plain fields, and what the wire has
 * no field for goes into Custom entries. Payments need more than tables, since a card and a bank
 * account keep number and name in different places on the wire but in the same fields of the app.
 */
import { isRecord } from '@qv/services/isRecord'
import { fromEntries, getValueFromSalesOrderCustom, toEntries } from './customEntries'
import type { OrderMessage, OrderRecord, OrderTotals, PaymentEntry } from './orderFields'
import { fromWire, readList, toWire, type Wire } from './wireForm'

const paymentForm = { type: 'type', Currency: 'currencyCode', action: 'action' }

const cardForm = {
  ExpirationMonth: 'expirationMonth',
  ExpirationYear: 'expirationYear',
  VerificationCode: 'verificationCode',
}
/**
 * Apart from cardForm because the postal code is written between the two; reading joins them.
 */
const cardEndForm = { EncryptedCardNumber: 'encryptedCardNumber', TrackOne: 'trackOne' }

const bankForm = { 'BankCountry??': 'country', 'BankAccount??': 'account', 'BankKey??': 'key' }

/**
 * The second address line, email and phone have no place here and travel by billingEntries. The
 * wire's state is the app's region.
 */
const billingForm = {
  address: 'address',
  district: 'district',
  city: 'city',
  state: 'region',
  country: 'country',
}

const billingEntries = [
  ['CCBIL', 'ZZBILLING_EMAIL', 'email'],
  ['CCBIL', 'ZZBILLING_PHONE', 'phone'],
  ['CCBIL', 'ZZBILLING_ADDR2', 'address2'],
] as const

/**
 * Not to be confused with paymentTypeId, the kind of payment, which goes under the key
 * PAYMENT_TYPE.
 */
const profileEntries = [[undefined, 'PROFILE_ID', 'bePaymentTypeId']] as const
const cardEntries = [['ACCERTIFY', 'ACCERTIFY_TRANSACTION_ID', 'accertifyTransactionId']] as const
/**
 * Kept out of the other tables because it is sent only if the payment's type is WIRE.
 */
const wireEntries = [['CARD_TYPE', 'WIRE', 'ofsId']] as const

/**
 * Both sides use the same names for these, so pickSet copies them without a table.
 */
const storedCredentials = [
  'storedCredentialsAgreementDate',
  'storedCredentialsNetworkTransactionId',
  'storedCredentialsNetworkDateStr',
] as const

/**
 * Leaves out names whose value is missing or empty, instead of passing on a blank.
 */
const pickSet = (record: Wire) =>
  Object.fromEntries(
    storedCredentials.filter(name => record[name]).map(name => [name, record[name]]),
  )

/**
 * Zero and an empty string count as known. A plain truth test would lose the payment type 0.
 */
const isKnown = (value: unknown) => value !== undefined && value !== null

/**
 * Puts the one paymentNumber into CardNumber for a card and into IBAN for a bank account.
 * BillingAddress is null unless its address line is known, yet the billing entries in Custom are
 * written either way.
 */
function toSalesOrderPayment(payment: PaymentEntry): Wire {
  const { creditCard: card, bank, billingAddress: billing, installments, paymentTypeId } = payment
  const { paymentNumber, paymentName } = payment
  // Three installments give a TransactionType with PaymentPeriod 3 and also Installments 3; with
  // none, TransactionType is null.
  return {
    ...toWire(paymentForm, payment),
    ...(card && {
      CreditCard: {
        TransactionType: installments
          ? { value: 'INSTALLMENT', PaymentPeriod: installments }
          : null,
        Installments: installments,
        Type: card.type,
        CardNumber: paymentNumber,
        AuthorizationCode: '',
        Name: paymentName,
        ...toWire(cardForm, card),
        PostalCode: billing?.postalCode,
        ...toWire(cardEndForm, card),
      },
    }),
    ...(bank && {
      Bank: { IBAN: paymentNumber, AccountHolderName: paymentName, ...toWire(bankForm, bank) },
    }),
    BillingAddress: isKnown(billing?.address) ? toWire(billingForm, billing) : null,
    ...pickSet(payment),
    Custom: [
      ...(isKnown(paymentTypeId) ? [{ Key: 'PAYMENT_TYPE', Value: String(paymentTypeId) }] : []),
      ...toEntries(profileEntries, payment),
      ...toEntries(cardEntries, card ?? {}),
      ...(payment.type === 'WIRE' ? toEntries(wireEntries, payment) : []),
      ...(bank?.sepaElectronic ? [{ Type: 'SEPA', Key: 'FLAG_ELECTRONIC', Value: 'X' }] : []),
      ...toEntries(billingEntries, billing ?? {}),
    ],
  }
}

/**
 * Gathers number and name from whichever of card and bank is there, the card first. The billing
 * entries are read only where BillingAddress is a record.
 */
function fromSalesOrderPayment(wire: Wire): PaymentEntry {
  const { Custom: entries } = wire
  const card = isRecord(wire.CreditCard) ? wire.CreditCard : undefined
  const bank = isRecord(wire.Bank) ? wire.Bank : undefined
  const typeId = getValueFromSalesOrderCustom(entries, 'PAYMENT_TYPE')
  // Only the value X under the type SEPA counts; otherwise the bank gets no sepaElectronic field
  // at all.
  const isElectronic = getValueFromSalesOrderCustom(entries, 'FLAG_ELECTRONIC', 'SEPA') === 'X'
  // ofsId is the card's type, else the bank's key, else the WIRE entry, else null. The postal code
  // comes from the card, as billingForm has none. A type id of "0" is read as the number 0.
  return {
    ...fromWire(paymentForm, wire),
    ofsId: card?.Type || bank?.BankKey || getValueFromSalesOrderCustom(entries, 'WIRE') || null,
    paymentNumber: card?.CardNumber || bank?.IBAN,
    paymentName: card?.Name || bank?.AccountHolderName,
    installments: card?.Installments,
    creditCard: card
      ? {
          ...fromWire({ Type: 'type', ...cardForm, ...cardEndForm }, card),
          ...fromEntries(cardEntries, entries),
        }
      : null,
    bank: bank
      ? { ...fromWire(bankForm, bank), ...(isElectronic && { sepaElectronic: true }) }
      : null,
    billingAddress: isRecord(wire.BillingAddress)
      ? {
          ...fromWire(billingForm, wire.BillingAddress),
          ...fromEntries(billingEntries, entries),
          ...(card?.PostalCode ? { postalCode: card.PostalCode } : {}),
        }
      : null,
    ...pickSet(wire),
    ...(isKnown(typeId) && { paymentTypeId: Number.parseInt(String(typeId), 10) }),
    ...fromEntries(profileEntries, entries),
  } as PaymentEntry
}

/**
 * Absent payments become an empty list.
 */
export const mapToSalesOrderPayments = ({ payments }: OrderRecord): Wire[] =>
  payments?.map(toSalesOrderPayment) ?? []

/**
 * Callers get a list even where readList gives none.
 */
export const mapPaymentsFromSalesOrder = (payments: unknown): PaymentEntry[] =>
  readList(payments, fromSalesOrderPayment) ?? []

const totalsForm = {
  PointsUsed: 'pointsUsed',
  PSV: 'psv',
  CV: 'cv',
  SharingBonus: 'sharingBonus',
  Savings: 'savings',
  Shipping: 'shipping',
  TaxBase: 'taxBase',
  ItemSubtotal: 'itemSubtotal',
  GrandTotal: 'grandTotal',
  Tax: 'tax',
  TaxInclusive: 'taxInclusive',
  Rounding: 'rounding',
}

/**
 * The strings in the third place are field names of OrderTotals, so instalmentCft has to keep its
 * single l.
 */
const totalsEntries = [
  [undefined, 'FEE', 'installmentFee'],
  [undefined, 'TEM', 'installmentTem'],
  [undefined, 'TEA', 'installmentTea'],
  [undefined, 'CFT', 'instalmentCft'],
  [undefined, 'SUPP_TAX_ONE', 'suppTaxOne'],
] as const

/**
 * Gives null and not an empty record, so that no totals can be told from totals without values.
 */
export const mapToOrderTotals = ({ orderTotals }: OrderRecord): Wire | null =>
  orderTotals
    ? { ...toWire(totalsForm, orderTotals), Custom: toEntries(totalsEntries, orderTotals) }
    : null

export const mapOrderTotalsFromSalesOrderDetail = (totals: unknown): OrderTotals | null =>
  isRecord(totals)
    ? { ...fromWire(totalsForm, totals), ...fromEntries(totalsEntries, totals.Custom) }
    : null

const messageForm = {
  BusinessData: 'businessData',
  Code: 'code',
  Message: 'message',
  MsgParameter1: 'msgParameter1',
  MsgParameter2: 'msgParameter2',
  MsgParameter3: 'msgParameter3',
  MsgParameter4: 'msgParameter4',
  Type: 'type',
}

/**
 * Absent messages go out as an empty list, while the reader below may give null.
 */
export const mapMessagesToSalesOrder = (messages: OrderRecord['messages']): Wire[] =>
  messages?.map(message => toWire(messageForm, message)) ?? []

export const mapMessagesFromSalesOrder = (messages: unknown): OrderMessage[] | null =>
  readList(messages, message => fromWire(messageForm, message))
