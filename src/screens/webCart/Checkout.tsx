import {
  CheckoutWebView,
  type CheckoutWebViewHandle,
} from '@qv/checkout-native/web/CheckoutWebView'
import type { PageMessage } from '@qv/platform/webPage'
import { showsThanks } from '@qv/services/cart/cartStore'
import { type CartEvent, useCart } from '@qv/services/cart/useCart'
import { useIsOnPlatform } from '@qv/services/configuration/commercePlatform'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { isRecord } from '@qv/services/isRecord'
import { useLocalization } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useReturns } from '@qv/services/useReturns'
import { useNavigation } from '@react-navigation/native'
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { ownCartMessage, platformCartMessage } from './cartMessage'

/** Between two tries to tell the page whose cart it shows */
const firstPauseMs = 1000
const longestPauseMs = 16_000

export type CheckoutHandle = { webview: CheckoutWebViewHandle | null }

/** The page's address where the market's carts lie on the commerce platform */
function usePlatformPage(): string | undefined {
  const isOnPlatform = useIsOnPlatform()
  const { MARALT_CART_URL = '' } = useConfigurationStore(s => s.configurations)
  const { country = '', language = '' } = useLocalization().locale ?? {}
  if (!isOnPlatform) return undefined
  return MARALT_CART_URL.replace('$country$', country.toUpperCase()).replace('$language$', language)
}

function readMessage(text: string): Record<string, unknown> {
  try {
    const message: unknown = JSON.parse(text)
    return isRecord(message) ? message : {}
  } catch {
    return {}
  }
}

/** The shop's page with the cart. It is told whose cart to show, and tells what becomes of it. */
export function Checkout({ ref }: { ref?: Ref<CheckoutHandle> }) {
  const webview = useRef<CheckoutWebViewHandle>(null)
  useImperativeHandle(ref, () => ({ webview: webview.current }))
  const navigation = useNavigation()
  const cart = useCart()
  const platformPage = usePlatformPage()
  const isOnPlatform = platformPage !== undefined

  /** Only the latest message counts: what went before it was about another cart. */
  const latest = useRef(0)
  /** What the page knows. Told the same again, it would begin anew for who comes back from their bank. */
  const told = useRef('')
  /** In a row */
  const [failures, setFailures] = useState(0)
  async function tellCart(isRepeat = false) {
    const own = ++latest.current
    if (!isRepeat) told.current = ''
    try {
      const message = await (isOnPlatform
        ? platformCartMessage(cart, isRepeat)
        : ownCartMessage(cart))
      if (own !== latest.current) return
      const text = JSON.stringify(message)
      if (text !== told.current) webview.current?.postMessage(text)
      told.current = text
      setFailures(0)
    } catch (error) {
      if (failures === 0)
        Logger.error('The cart page was not told whose cart it shows', 'Checkout', error)
      if (own === latest.current) setFailures(count => count + 1)
    }
  }
  // Its token may have run out while the person was away, and they would order in vain.
  useReturns(() => {
    if (isOnPlatform && !showsThanks()) void tellCart(true)
  })

  const tell = useEffectEvent(tellCart)
  useEffect(() => {
    if (failures === 0) return
    // The page may have asked, and wait.
    const pauseMs = Math.min(firstPauseMs * 2 ** (failures - 1), longestPauseMs)
    const timer = setTimeout(() => void tell(true), pauseMs)
    return () => clearTimeout(timer)
  }, [failures])
  useEffect(() => {
    if (platformPage !== undefined) void tell()
  }, [platformPage])

  const isOpening = useRef(true)
  const { cartVersion, anonymousCartId, userInfo } = cart
  const refresh = useEffectEvent(() => {
    // Not at first: the page asks by itself once it is ready.
    if (!isOpening.current) void tellCart()
    isOpening.current = false
    if (isOnPlatform) void cart.getCartItems()
  })
  // The platform's page is not told their record, which may come while they type.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cart is another one then
  useEffect(() => refresh(), [cartVersion, anonymousCartId, isOnPlatform || userInfo?.id])

  function hear({ text }: PageMessage) {
    const { name, payload } = readMessage(text)
    if (name === 'ready_to_receive') void tellCart()
    else if (name === 'cart_quantity' && typeof payload === 'number') cart.setQuantity(payload)
    else if (name === 'web_event' && isRecord(payload)) cart.setCartEvent(payload as CartEvent)
    // Only in view: below the account page it may ask once more, before it hears of the sign-in there.
    else if (name === 'need_to_signin' && navigation.isFocused()) navigation.navigate('Account')
  }

  return (
    <CheckoutWebView
      ref={webview}
      url={platformPage ?? cart.getCartUrl()}
      headers={cart.getCartPageHeaders}
      nativeEventHandler={hear}
      takesBackKey
    />
  )
}
