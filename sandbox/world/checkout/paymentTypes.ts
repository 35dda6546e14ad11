import { type Localized, text } from '../../cms/fields.ts'
import type { World } from '../world.ts'

export type PaymentType = {
  id: number
  /** Its code at the order service */
  ofsId: string
  paymentClass: string
  /** "emptyPayment" needs no number; one with "WithAddress" has a billing address. */
  formName: string
  name: string | Localized
  /** It is paid on a page of its own. */
  isOutside?: boolean
}

const card = (id: number, ofsId: string, name: string): PaymentType => ({
  id,
  ofsId,
  paymentClass: 'CCARD',
  formName: 'creditCardWithAddress',
  name,
})

/** A way to pay without any number; its code is its class too. */
const plain = (id: number, ofsId: string, name: PaymentType['name']): PaymentType => ({
  id,
  ofsId,
  paymentClass: ofsId,
  formName: 'emptyPayment',
  name,
})

export const paymentTypes: readonly PaymentType[] = [
  card(0, 'VISA', 'Visa'),
  card(1, 'MC', 'Mastercard'),
  card(2, 'DISC', 'Discover'),
  card(3, 'AMEX', 'American Express'),
  card(21, 'JCB', 'JCB'),
  card(132, 'CBLU', 'Carte Bleue'),
  card(134, 'SIMV', 'SIMV'),
  {
    id: 54,
    ofsId: 'SDD',
    paymentClass: 'SDD',
    formName: 'sepa',
    name: text({
      en: 'SEPA direct debit',
      es: 'Adeudo directo SEPA',
      fr: 'Prélèvement SEPA',
      de: 'SEPA-Lastschrift',
      ja: 'SEPA口座振替',
      'zh-chs': 'SEPA 直接借记',
      ko: 'SEPA 자동이체',
    }),
  },
  { ...plain(119, 'PPAL', 'PayPal'), isOutside: true },
  plain(
    8,
    'WIRE',
    text({
      en: 'Bank transfer',
      es: 'Transferencia bancaria',
      fr: 'Virement bancaire',
      de: 'Überweisung',
      ja: '銀行振込',
      'zh-chs': '银行转账',
      ko: '계좌 이체',
    }),
  ),
  plain(
    10,
    'COD',
    text({
      en: 'Cash on delivery',
      es: 'Pago contra reembolso',
      fr: 'Paiement à la livraison',
      de: 'Nachnahme',
      ja: '代金引換',
      'zh-chs': '货到付款',
      ko: '착불',
    }),
  ),
]

const offers = (): Record<string, number[]> => ({
  US: [0, 1, 2, 3, 119],
  CA: [0, 1, 3, 119],
  MX: [0, 1, 3, 119, 8],
  JP: [0, 1, 21, 3, 10],
  GB: [0, 1, 3, 119],
  AU: [0, 1, 3, 119],
  DE: [0, 1, 54, 119, 8],
  ID: [0, 1, 8],
  KR: [0, 1, 8],
})
/** The ids of the types that each market offers, in the order in which people see them */
export const paymentOffers = (world: World) => world.get(offers)

export const findPaymentType = (id: unknown) => paymentTypes.find(type => type.id === id)

export const offeredTypes = (world: World, country: string): PaymentType[] =>
  (paymentOffers(world)[country] ?? []).flatMap(id => findPaymentType(id) ?? [])

/** What comes every month is paid by itself. */
export const monthlyTypes = (world: World, country: string): PaymentType[] =>
  offeredTypes(world, country).filter(({ ofsId }) => !['WIRE', 'COD'].includes(ofsId))

export const isCard = ({ paymentClass }: PaymentType) => paymentClass === 'CCARD'

/** Instalments by market: how many there can be, and from which total on */
const instalments: Record<string, { numbers: number[]; from: number }> = {
  MX: { numbers: [3, 6, 9, 12], from: 1000 },
  JP: { numbers: [3, 6, 10], from: 10_000 },
}
export const instalmentsFor = (country: string, type: PaymentType) =>
  isCard(type) ? instalments[country] : undefined
