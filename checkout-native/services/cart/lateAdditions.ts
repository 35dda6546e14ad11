import type { Cart } from './Cart'
import type { CartPlace, CartStep } from './cartClient'

type Owner = Pick<CartPlace, 'accountNumber' | 'anonymousCartId' | 'country'>

/** An addition that has no answer: it may lie in the cart, or still come into it. */
type LateAddition = {
  owner: string
  sku: string
  quantity: number
  /** How many there were before */
  held: number
}

let additions: LateAddition[] = []

const nameOf = ({ accountNumber, anonymousCartId, country }: Owner) =>
  `${accountNumber || anonymousCartId} ${country}`

/** In both ways of buying: the service may change the one for the other. */
const countOf = (cart: Cart | undefined, sku: string) =>
  (cart?.lineItems ?? [])
    .filter(line => line.sku === sku)
    .reduce((sum, { quantity }) => sum + quantity, 0)

const isAbout = (steps: CartStep[], sku: string) =>
  steps.some(step => step.action === 'add' && step.sku === sku)

/** Gives what the steps add, for `forgetAdditions`. */
export function rememberAdditions(owner: Owner, steps: CartStep[], before?: Cart): LateAddition[] {
  const added = steps.flatMap(step =>
    step.action === 'add' && step.quantity > 0
      ? [
          {
            owner: nameOf(owner),
            sku: step.sku,
            quantity: step.quantity,
            held: countOf(before, step.sku),
          },
        ]
      : [],
  )
  additions = [...additions, ...added]
  return added
}

/** They have not been made. */
export function forgetAdditions(refused: LateAddition[]) {
  additions = additions.filter(it => !refused.includes(it))
}

export const hasLateAddition = (owner: Owner | undefined, steps: CartStep[]): boolean =>
  additions.some(it => owner && it.owner === nameOf(owner) && isAbout(steps, it.sku))

const hasArrived = (cart: Cart, { sku, held, quantity }: LateAddition) =>
  countOf(cart, sku) >= held + quantity

/** Tells whether one has arrived of what the steps are about. None of that is asked for again. */
export function settleAdditions(owner: Owner, steps: CartStep[], cart: Cart): boolean {
  const meant = additions.filter(it => it.owner === nameOf(owner) && isAbout(steps, it.sku))
  additions = additions.filter(it => !meant.includes(it))
  return meant.some(it => hasArrived(cart, it))
}

/** The visitor's cart has gone into the account's. */
export function moveAdditions(from: Owner, to: Owner) {
  additions = additions.map(it => (it.owner === nameOf(from) ? { ...it, owner: nameOf(to) } : it))
}
