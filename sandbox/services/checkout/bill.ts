import { type ChosenPart, priceOf } from '../../world/catalogue/prices.ts'
import { shopOf, toCoins } from '../../world/catalogue/shops.ts'
import type { ShipMethod } from '../../world/checkout/shipMethods.ts'
import { taxOf } from '../../world/checkout/taxes.ts'
import type { World } from '../../world/world.ts'
import { priceNow } from '../cartRecords.ts'

export type OrderLine = {
  sku: string
  quantity: number
  /** False for what comes every month, at the price for that */
  oneTime: boolean
  custom?: unknown
  /** What the buyer has chosen for a set */
  parts?: ChosenPart[]
}

export type BillLine = OrderLine & {
  /** Of one piece, as in the cart's answer, less what a code takes off */
  price: number
  savings: number
  /** Of all pieces, as are the points */
  taxBase: number
  tax: number
  pv: number
  cv: number
  sb: number
}

type Purchase = {
  country: string
  /** Where it goes, as forms store it */
  region: string
  isMember: boolean
  lines: OrderLine[]
  method: ShipMethod
  /** Off the products */
  percent?: number
  isSentFree?: boolean
}

const round = (amount: number) => Math.round(amount * 100) / 100

/** What an order costs now. Its rows add up, also where the tax is part of the prices. */
export function makeBill(world: World, purchase: Purchase) {
  const { country, region, isMember, method, percent = 0, isSentFree = false } = purchase
  const shop = shopOf(country)
  if (!shop) throw new Error(`Nothing is sold in ${country}`)
  const coins = (amount: number) => toCoins(shop, amount)
  const { rate, further, isIncluded = false } = taxOf(country, region)
  const taxOn = (amount: number, percentage: number) =>
    coins(isIncluded ? amount - amount / (1 + percentage / 100) : (amount * percentage) / 100)

  const lines = purchase.lines.map((line): BillLine => {
    const { sku, quantity, oneTime, custom } = line
    const now = priceNow(world, country, { id: '', ...line })
    const full = isMember ? now.wholesale : now.retail
    const price = coins(full * (1 - percent / 100))
    const taxBase = coins(price * quantity)
    const list = priceOf(world, country, sku)
    const { pv = 0, cv = 0, sb = 0 } = (oneTime ? list?.points : list?.listPoints) ?? {}
    // The monthly price is a tenth lower, and so are its points.
    const points = (amount: number) => round(round(amount * (oneTime ? 1 : 0.9)) * quantity)
    return {
      sku,
      quantity,
      oneTime,
      custom,
      price,
      savings: coins((full - price) * quantity),
      taxBase,
      tax: taxOn(taxBase, rate),
      pv: points(pv),
      cv: points(cv),
      sb: points(sb),
    }
  })
  const sum = (value: (line: BillLine) => number) =>
    lines.reduce((total, line) => total + value(line), 0)

  const subtotal = coins(sum(line => line.taxBase))
  const shipping = isSentFree ? 0 : method.cost
  const tax = taxOn(subtotal, rate)
  const furtherTax = further === undefined ? undefined : taxOn(subtotal, further)
  const onTop = isIncluded ? 0 : tax + (furtherTax ?? 0)
  return {
    currency: shop.currency,
    lines,
    subtotal,
    savings: coins(sum(line => line.savings)),
    shipping,
    shippingSavings: method.cost - shipping,
    tax,
    furtherTax,
    isTaxIncluded: isIncluded,
    total: coins(subtotal + shipping + onTop),
    pv: round(sum(line => line.pv)),
    cv: round(sum(line => line.cv)),
    sb: round(sum(line => line.sb)),
  }
}
export type Bill = ReturnType<typeof makeBill>
