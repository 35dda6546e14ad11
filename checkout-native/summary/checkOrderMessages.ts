import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { ServiceError } from '@qv/services/http/ServiceError'
import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { removeCartItem } from '../services/cart/nativeCart'
import type { CategoryType } from '../services/messages/Message'
import { showMessage } from '../services/messages/messageStore'
import type { OrderServiceMessage } from '../services/order/OrderClient'
import type { OrderRecord } from '../services/order/orderFields'
import { getString } from '../services/strings/stringsStore'

type Navigation = Pick<NavigationProp<CheckoutRoutes>, 'dispatch' | 'getParent'>

/** What only a change of the cart can mend; anything else is mended on the order's own screens. */
const cartExceptions = [
  'ShopException',
  'MemberException',
  'OrderException',
  'ProductDiscontinuedException',
]

/** So long the message is there before the cart opens, in milliseconds. */
const cartOpensAfter = 50

/** What there is too little of, such as "Cream (01110601); There is not that much left of it." */
export function checkForOutOfStock({ lineItems }: OrderRecord): string {
  const short = (lineItems ?? []).filter(
    ({ quantity, availableQuantity: available }) =>
      quantity && typeof available === 'number' && quantity > available,
  )
  if (short.length === 0) return ''
  const lines = short.map(({ title, sku }) => `${title} (${sku});`)
  return [...lines, getString('checkoutCommon', 'outOfStockMessage') ?? ''].join(' ')
}

/** Never empty, unlike a service's message */
export const failureText = (text?: string | null): string =>
  text ||
  getCommonStrings().genericErrorMessage ||
  'That did not work. Please check your connection and try again.'

/**
 * Shows the first message that is in the way of an order, and tells whether there was none. What is
 * wrong with the cart is shown there, anything else on the screen of the category.
 */
export function checkOrderMessages(
  messages: OrderServiceMessage[] | null | undefined,
  navigation: Navigation,
  order?: OrderRecord,
  screenCategory: CategoryType = 'CHECKOUT',
): boolean {
  const blocking =
    messages?.find(({ code }) => code === 'requestInProgress') ??
    messages?.find(({ level }) => level === 'ERROR')
  if (!blocking) return true

  const { type, technicalMessage } = blocking
  let text = blocking.message || technicalMessage
  const isAboutCart = cartExceptions.includes(type ?? '')
  if (isAboutCart) {
    const [sku] = /\d{8}/.exec(text ?? '') ?? []
    if (type === 'ProductDiscontinuedException' && sku) void removeCartItem(sku)
    else if (type === 'OrderException' && order && checkForOutOfStock(order))
      text = checkForOutOfStock(order)
  }
  const category = isAboutCart ? 'CART' : screenCategory
  showMessage(failureText(text), 'ERROR', category, technicalMessage ?? undefined)
  if (isAboutCart)
    setTimeout(() => {
      // Meanwhile the person may have left the checkout.
      if (navigation.getParent()?.isFocused() !== false) openOverCart(navigation)
    }, cartOpensAfter)
  return false
}

/** Says that an order was not placed, where the service had no words for it. */
export function handleOrderException(
  error: unknown,
  text: string | undefined,
  navigation: Navigation,
) {
  const status = (error instanceof ServiceError && error.status) || 0
  const isFatal = status > 401 && status !== 503
  const details = error instanceof Error ? error.message : ''
  showMessage(failureText(text), 'ERROR', isFatal ? 'FATAL_ERROR' : 'CHECKOUT', details)
  if (isFatal) openOverCart(navigation, 'Fatal Error')
}
