import type { LineItem } from '../services/cart/LineItem'

/** What somebody wants of a line */
export type Choice = { quantity: number; oneTime: boolean }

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
