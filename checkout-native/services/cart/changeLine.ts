import { showMessage } from '../messages/messageStore'
import { messageTexts } from '../messages/messageTexts'
import type { Cart } from './Cart'
import type { CartStep } from './cartClient'
import { isAlike, type Line } from './cartSteps'
import { useCartStore } from './cartStore'
import { changeCart } from './changeCart'
import type { LineItem } from './LineItem'

type SeenLine = Line & { title?: string }

/**
 * A line that people have `seen` among others, as it is now. On another phone, what is bought once may
 * have been made to come every month, or the other way round. Who has seen both knows them apart.
 */
export function findLine(now: LineItem[], line: Line, seen: LineItem[]): LineItem | undefined {
  const other = { ...line, oneTime: !line.oneTime }
  return (
    now.find(each => isAlike(each, line)) ??
    (seen.some(each => isAlike(each, other)) ? undefined : now.find(each => isAlike(each, other)))
  )
}

const countOf = ({ lineItems }: Cart, line: Line) =>
  lineItems.filter(each => isAlike(each, line)).reduce((sum, { quantity }) => sum + quantity, 0)

/** What has left the cart, as with an order from another phone, does not come back with a change of it. */
export function tellGone({ title, sku }: SeenLine): false {
  const message = messageTexts.lineChangedElsewhere.replace('{product}', () => title || sku)
  showMessage(message, 'ERROR', 'CART')
  return false
}

/**
 * Changes a line as the service has it by now: `stepsFor` gets it, how many there are of it, and the cart.
 * Whether one that has gone is missed tells `isMissed`.
 */
export async function changeLine(
  line: SeenLine,
  stepsFor: (now: LineItem, count: number, cart: Cart) => CartStep[],
  isMissed = true,
): Promise<boolean> {
  const seen = useCartStore.getState().cart.lineItems
  let isGone: boolean | undefined
  const isTaken = await changeCart(cart => {
    const now = findLine(cart.lineItems, line, seen)
    // Later the cart is looked at to see whether the change was made.
    isGone ??= !now
    return now ? stepsFor(now, countOf(cart, now), cart) : []
  })
  return isTaken && isGone && isMissed ? tellGone(line) : isTaken
}
