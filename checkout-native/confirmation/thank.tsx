import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { CheckoutRoutes } from '../navigation/screens'
import type { Added } from '../services/sending/settleAddition'
import type { Outcome, Placed } from '../services/sending/settleEarlier'
import { beginAnew } from './beginAnew'
import { textOf, toBePaid } from './orderTexts'
import { showConfirmation } from './showConfirmation'

type Navigation = Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>

/** The screen of the checkout in view, from which a confirmation can open */
let inView: Navigation | undefined
/** What was told already: several screens can wait for the same outcome. */
const told = new WeakSet<object>()

/** From now on thanks open from this screen, until the function that it gives back is called. */
export function thankFrom(navigation: Navigation): () => void {
  inView = navigation
  return () => {
    if (inView === navigation) inView = undefined
  }
}

/** For each screen on which people wait for their order, or can send one */
export function useThanks() {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const isInView = useIsFocused()
  useEffect(() => (isInView ? thankFrom(navigation) : undefined), [isInView, navigation])
}

/** Tells something about an order, wherever the person is by now. */
function tellAnywhere(title: string, message?: string) {
  const { close } = getCommonStrings()
  showOverlay(answer => (
    <CustomAlert
      title={title}
      message={message}
      hideClose
      buttons={[{ text: close || 'Close', isCancel: true, onButtonPress: answer() }]}
    />
  ))
}

/** Thanks for a cart that was ordered, once, with the confirmation or over whatever page is in view. */
export function thank(done: Placed | Added) {
  if (told.has(done)) return
  told.add(done)
  if (inView) return showConfirmation(inView, done)
  void beginAnew()
  const texts = getCommonStrings()
  const number = done.outcome === 'added' ? done.orderId : done.order.orderId
  const title =
    done.outcome === 'added'
      ? texts.orderAdded || 'Your products were added to your recurring order'
      : texts.orderPlaced || 'Your order was placed'
  const numbered = fillIn(texts.orderNumber || 'Order number: $1', number ?? '')
  tellAnywhere(title, number ? numbered : texts.orderToBePaid || toBePaid)
}

/** What has come of a cart that was sent, once, for somebody who does not wait where it was sent */
export function tellEnd(end: Outcome) {
  if (end?.outcome === 'placed' || end?.outcome === 'added') return thank(end)
  if (end && told.has(end)) return
  if (end) told.add(end)
  tellAnywhere(textOf(end))
}
