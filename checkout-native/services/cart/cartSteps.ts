import type { CartStep } from './cartClient'

/** A product, and how many of it come into the cart; below 0 so many leave it. */
export type Line = {
  sku: string
  globalId?: string | null
  isExclusive?: boolean | null
  quantity: number
  oneTime?: boolean
}

export const toStep = ({ sku, globalId, quantity, oneTime, isExclusive }: Line): CartStep => ({
  action: 'add',
  sku,
  globalId: globalId ?? '',
  quantity,
  oneTime: oneTime ?? false,
  isExclusive: isExclusive ?? false,
})
