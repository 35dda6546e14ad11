import { formatAmount } from '../services/cart/formatAmount'
import type { OrderTotals } from '../services/order/orderFields'

/** Where a line can stand, from top to bottom */
const places = ['above total', 'total', 'below total', 'last'] as const
export type Place = (typeof places)[number]

type Words = {
  /** Those of the section `review` */
  texts: { [key: string]: string | undefined }
  /** Of all pieces */
  quantity: number
  shippingLabel: string | undefined
  psvLabel: string | undefined
}

type Format = { formatCurrency: (amount?: number | null) => string }

export type ConfirmationFormat = Format & {
  freeShipping?: string
  hideTaxes?: boolean
  showPsv: boolean
}

type Line<Settings> = {
  place: Place
  /** Undefined leaves the line out. */
  write: (totals: OrderTotals, settings: Settings) => string | undefined
}

export type OrderSum = {
  /** Ends the test identifiers, as in "review-tax" and "confirmation-tax" */
  testId: string
  label: (words: Words) => string | undefined
  /** In the summary, before the order is placed */
  review: Line<Format> | 'nowhere'
  /** In the thanks, for an order and for what has come into a recurring one */
  confirmation: (Line<ConfirmationFormat> & { placeIfTaxIsIncluded?: Place }) | 'nowhere'
}

type Amount = Exclude<keyof OrderTotals, 'taxInclusive' | 'sharingBonus'>

/** What is missing is a 0. */
const money =
  (name: Amount) =>
  (totals: OrderTotals, { formatCurrency }: Format) =>
    formatCurrency(totals[name])

/** What is missing has no line. */
const moneyIfKnown =
  (name: Amount) =>
  (totals: OrderTotals, { formatCurrency }: Format) =>
    typeof totals[name] === 'number' ? formatCurrency(totals[name]) : undefined

/**
 * The lines of an order's sums, each with whether and where a page shows it. Within a place, they
 * stand in this order.
 */
const sums = {
  itemSubtotal: {
    testId: 'subtotal',
    label: ({ texts, quantity }) => `${texts.orderSubtotalLabel ?? ''} (${quantity})`,
    review: { place: 'above total', write: money('itemSubtotal') },
    confirmation: { place: 'above total', write: money('itemSubtotal') },
  },
  shipping: {
    testId: 'shipping',
    label: ({ shippingLabel }) => shippingLabel,
    review: { place: 'above total', write: money('shipping') },
    confirmation: {
      place: 'above total',
      write: ({ shipping }, { formatCurrency, freeShipping = '' }) =>
        shipping && shipping > 0 ? formatCurrency(shipping) : freeShipping,
    },
  },
  suppTaxOne: {
    testId: 'second-tax',
    label: ({ texts }) => texts.suppTaxOneLabel,
    review: { place: 'below total', write: moneyIfKnown('suppTaxOne') },
    confirmation: { place: 'above total', write: moneyIfKnown('suppTaxOne') },
  },
  tax: {
    testId: 'tax',
    label: ({ texts }) => texts.taxLabel,
    review: { place: 'below total', write: money('tax') },
    confirmation: {
      place: 'above total',
      placeIfTaxIsIncluded: 'below total',
      write: (totals, settings) =>
        settings.hideTaxes ? undefined : moneyIfKnown('tax')(totals, settings),
    },
  },
  grandTotal: {
    testId: 'total',
    label: ({ texts }) => texts.orderTotalLabel,
    review: { place: 'total', write: money('grandTotal') },
    confirmation: { place: 'total', write: money('grandTotal') },
  },
  grandPsvTotal: {
    testId: 'psv',
    label: ({ psvLabel }) => psvLabel,
    review: 'nowhere',
    confirmation: {
      place: 'last',
      write: ({ psv }, { showPsv }) => (showPsv ? formatAmount(psv ?? 0) : undefined),
    },
  },
} satisfies { [name: string]: OrderSum }

export type SumName = keyof typeof sums

export const orderSums = Object.entries(sums) as [SumName, OrderSum][]

/** From top to bottom of a page */
export const inOrder = <Row extends { place: Place }>(rows: Row[]): Row[] =>
  places.flatMap(place => rows.filter(row => row.place === place))
