import type { LineItem } from '../services/cart/LineItem'

/** How a line is to be bought */
export type Choice = { quantity: number; oneTime: boolean }

/** So many, as somebody types them, or so many more than there are; below 0 that is fewer. */
export type Amount = { to: number } | { by: number }

/** What somebody has just chosen. Meanwhile the line can change on another phone. */
export type Wish = { amount?: Amount; oneTime?: boolean }

export const quantityFor = (amount: Amount | undefined, now: number) =>
  amount && 'to' in amount ? amount.to : Math.max(1, now + (amount?.by ?? 0))

/** A step up or down from what was chosen before */
export const addStep = (amount: Amount = { by: 0 }, by: number): Amount =>
  'to' in amount ? { to: amount.to + by } : { by: amount.by + by }

export const choiceFor = ({ amount, oneTime }: Wish, now: Choice): Choice => ({
  quantity: quantityFor(amount, now.quantity),
  oneTime: oneTime ?? now.oneTime,
})

export const choiceOf = ({ quantity, oneTime }: LineItem): Choice => ({
  quantity,
  oneTime: oneTime === true,
})

export const isSameChoice = (one: Choice, other: Choice) =>
  one.quantity === other.quantity && one.oneTime === other.oneTime

/** A product can stand in the cart once for now and once for every month. */
export const lineKey = ({ sku, oneTime }: Pick<LineItem, 'sku' | 'oneTime'>) =>
  `${sku}${oneTime ? 'o' : 'a'}`

/** So many of a line the cart can hold. */
export const mostOfLine = 99

/** The number at the start of what is typed, if somebody could want so many */
export function readQuantity(typed: string): number | undefined {
  const quantity = Number.parseInt(typed, 10)
  return quantity >= 1 ? quantity : undefined
}

/** Fewer are always possible, also where there is less left than the line has. */
export function isTooMany(line: LineItem, quantity: number): boolean {
  const most = Math.min(
    line.maxQuantity ?? mostOfLine,
    line.availableQuantity ?? mostOfLine,
    mostOfLine,
  )
  return quantity > line.quantity && quantity > most
}
