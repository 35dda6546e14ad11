import { callService } from '@qv/services/http/callService'
import { isRecord } from '@qv/services/isRecord'
import { callForPerson, gatewayOf, headersOf } from '../client/callForPerson'
import { localeOf } from '../client/clientMarket'
import { pathSegment } from '../client/pathSegment'
import type { Market } from '../configuration/market'
import { tokenizeData } from './cardTokenizer'

/** One of a person's saved ways to pay */
export type Payment = {
  [Text in
    | 'paymentTypeDescription'
    | 'paymentName'
    | 'paymentNumber'
    | 'ccToken'
    | 'expMonth'
    | 'expYear'
    | 'address1'
    | 'address2'
    | 'city'
    | 'district'
    | 'region'
    | 'paymentPostalCode'
    | 'countryCode'
    | 'phone'
    | 'email'
    | 'storedCredentialsAgreementDate'
    | 'storedCredentialsNetworkTransactionId'
    | 'storedCredentialsNetworkDateStr']?: string | null
} & {
  /** The number of this record, in spite of its name */
  bePaymentTypeId?: number
  /** See `PaymentTypes` */
  paymentTypeId?: number | null
  defaultPayment?: boolean | null
}

/** A way to pay that the service offers */
export type PaymentTypeRecord = {
  id: number
  ofsId?: string | null
  paymentClass?: string | null
  localizedName?: string | null
}

export type PaymentContext = {
  market?: string
  shopContext?: string
  orderType?: string
  shipToCountry?: string
  isSignup?: boolean
}

/**
 * For somebody who has nothing the list is missing. An answer that is empty as a whole is a failure.
 */
function readList<Item>(answer: unknown, name: string): Item[] {
  const list = isRecord(answer) ? (answer[name] ?? []) : undefined
  if (!Array.isArray(list)) throw new TypeError(`a record with ${name} was expected`)
  return list.filter(isRecord) as Item[]
}

/** How people pay. What is personal is that of whoever is signed in. */
export class PaymentProfileClient {
  readonly #market: Market
  /** How the card vendor knows the maker */
  readonly #merchantGuid?: string

  constructor(market: Market, merchantGuid?: string) {
    this.#market = market
    this.#merchantGuid = merchantGuid
  }

  async getPaymentTypesByContext(context: PaymentContext = {}): Promise<PaymentTypeRecord[]> {
    return callService({
      address: `${gatewayOf(this.#market)}/paymentOptions/v1`,
      headers: headersOf(this.#market),
      params: {
        locale: localeOf(this.#market),
        cntryCode: context.market ?? this.#market.country,
        shopCntxt: context.shopContext,
        orderType: context.orderType,
        shipToCntryCode: context.shipToCountry,
        isSignup: context.isSignup ? 'true' : undefined,
      },
      read: answer => readList<PaymentTypeRecord>(answer, 'PmtTypeCntxtList'),
    })
  }

  getSavedPayments({ includeAll = false } = {}): Promise<Payment[]> {
    return callForPerson(this.#market, accountNumber => ({
      address: this.#profile(accountNumber, includeAll ? 'v2' : 'v1'),
      params: { locale: localeOf(this.#market) },
      read: answer => readList<Payment>(answer, 'PaymentList'),
    }))
  }

  async getSavedPaymentsByContext(context?: PaymentContext): Promise<Payment[]> {
    const [payments, types] = await Promise.all([
      this.getSavedPayments(),
      this.getPaymentTypesByContext(context),
    ])
    return payments.filter(({ paymentTypeId }) => types.some(({ id }) => id === paymentTypeId))
  }

  createPayment(payment: Payment) {
    return this.#save('post', payment)
  }

  updatePayment(payment: Payment) {
    return this.#save('put', payment)
  }

  /** The id stands where the account number is otherwise. */
  deletePayment(id: number): Promise<void> {
    return callForPerson(this.#market, () => ({
      method: 'delete',
      address: this.#profile(id),
      params: { locale: localeOf(this.#market) },
    }))
  }

  async tokenizePaymentNumber(paymentNumber: string): Promise<string | undefined> {
    if (!this.#merchantGuid)
      throw new Error(
        'PaymentProfileClient must be initialized with a Paymetric merchant GUID to tokenize a payment number',
      )
    const data = { PaymentNumber: paymentNumber }
    const tokens = await tokenizeData(gatewayOf(this.#market), this.#merchantGuid, data)
    return tokens.PaymentNumber
  }

  #profile(id: string | number, version = 'v1'): string {
    return `${gatewayOf(this.#market)}/paymentprofile/${version}/${pathSegment(id)}`
  }

  /** The saved record. Undefined if the answer names none, so that only the list can tell. */
  #save(method: 'post' | 'put', payment: Payment): Promise<Payment | undefined> {
    return callForPerson(this.#market, accountNumber => ({
      method,
      address: this.#profile(accountNumber),
      params: { locale: localeOf(this.#market) },
      body: payment,
      read: (answer?: { Payment?: Payment }) =>
        isRecord(answer?.Payment) && answer.Payment.bePaymentTypeId ? answer.Payment : undefined,
    }))
  }
}
