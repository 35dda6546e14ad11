import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { describeError } from '@qv/services/logging/describeError'
import { currentSession } from '@qv/services/signIn/session'
import { type NavigationProp, StackActions } from '@react-navigation/native'
import { createStore } from 'zustand/vanilla'
import { beginAnew } from '../confirmation/beginAnew'
import { showConfirmation } from '../confirmation/showConfirmation'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCartStore } from '../services/cart/cartStore'
import { useConfigStore } from '../services/configuration/configStore'
import { getCartCountry, getCartLanguage } from '../services/configuration/market'
import { setMessages, showMessage, useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import {
  type OrderServiceResult,
  OrderSimulateFailure,
  orderOf,
} from '../services/order/OrderClient'
import { isReadyToOrder } from '../services/order/orderReadiness'
import { getString } from '../services/strings/stringsStore'
import { getOrderRoad, placeByRoad, priceByRoad } from '../services/subscription/orderRoads'
import type { OrderClients } from '../services/subscription/settleEarlier'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { checkAgreement } from '../subscription/checkAgreement'
import { checkOrderMessages, failureText, handleOrderException } from './checkOrderMessages'
import { makeOrderToPlace, makeOrderToPrice } from './makeOrder'
import { areSame, findRefusedCodes, type Inputs, readInputs } from './orderInputs'

/**
 * - waiting: there is nothing to price yet
 * - priced: the price is that of the latest choice, so that the order can be placed
 * - failed: the latest choice could not be priced
 * - placed: there is nothing left to do
 */
export type OrderStatus = 'waiting' | 'pricing' | 'priced' | 'failed' | 'placing' | 'placed'

/** Where an outside payment page leads back to */
function getLandingUrl(): string {
  const base = useConfigStore.getState().mrlMarkets?.Webview_Base_URL ?? ''
  const place = `#/${getCartLanguage()}_${getCartCountry()}/externalPayment`
  return `${base}static/checkout/checkout.html${encodeURIComponent(place)}`
}

/** What went wrong with a former choice. What is no error, such as a coming downtime, stays. */
const clearErrors = () =>
  setMessages(
    useMessageStore
      .getState()
      .messages.filter(it => it.category !== 'CHECKOUT' || it.messageType !== 'ERROR'),
  )

/** Keeps the order of the summary priced, and places it. */
export function createOrderHelper(navigation: NavigationProp<CheckoutRoutes>) {
  const store = createStore<{ status: OrderStatus }>()(() => ({ status: 'waiting' }))
  const getStatus = () => store.getState().status
  const setStatus = (status: OrderStatus) => store.setState({ status })
  let clients: OrderClients | undefined
  /** What was asked about last */
  let asked: Inputs | undefined
  /** What the order in the store costs is the price of these. */
  let priced: Inputs | undefined
  /** Only the answer to the latest question counts. */
  let question = 0
  /** An answer changes the store step by step, and only what stands at its end is a choice. */
  let isKeeping = false

  function keepPriced(inputs: Inputs, { order: answer, extraInfo }: OrderServiceResult) {
    const order = new Order(answer)
    // Where none was chosen, the service has taken one.
    const shipMethod = inputs.shipMethod || order.shipping?.shippingMethod?.code || ''
    asked = priced = { ...inputs, shipMethod }
    setStatus('priced')
    isKeeping = true
    const checkout = useCheckoutStore.getState()
    checkout.setOrder(order)
    const points = extraInfo?.emeaPickupPoints ?? null
    checkout.setAvailablePickupLocations(points)
    // One near another address may be none for this.
    if (!points?.some(({ id }) => id === checkout.selectedPickupLocation?.id))
      checkout.setSelectedPickupLocation(null)
    checkout.setAvailablePaymentTypes(extraInfo?.availablePayments)
    checkout.setShipMethodList(extraInfo?.shippingAvailableMethods)
    isKeeping = false
    // The list may have chosen another method, which has a price of its own.
    check()
  }

  async function showPricingFailure(error: unknown) {
    const { messages } = error instanceof OrderSimulateFailure ? error : {}
    if (await checkOrderMessages(messages, navigation, orderOf(error)))
      showMessage(
        failureText(getString('checkoutCommon', 'simulateFailedErrorMessage')),
        'ERROR',
        'CHECKOUT',
      )
  }

  /** An order that could be priced before a code was entered has that price again without it. */
  function takeBackCodes(inputs: Inputs, error: unknown) {
    const isAboutCode =
      error instanceof OrderSimulateFailure &&
      error.messages.some(({ type }) => type === 'PromoCodeException')
    const refused = findRefusedCodes(priced, inputs, isAboutCode)
    setStatus('failed')
    if (refused.length === 0) return
    const without = { ...inputs, ...Object.fromEntries(refused.map(name => [name, ''])) }
    const isPriced = areSame(priced, without)
    const isNew = !areSame(inputs, without)
    asked = without
    if (isPriced) setStatus('priced')
    useCheckoutStore.setState(Object.fromEntries(refused.map(name => [name, ''])))
    if (!isPriced && isNew) void price(without)
  }

  async function price(inputs: Inputs) {
    if (!clients) return
    question += 1
    const own = question
    const isLatest = () => own === question
    asked = inputs
    setStatus('pricing')
    // Which points there are near another address is not known yet.
    if (inputs.address !== priced?.address)
      useCheckoutStore.getState().setAvailablePickupLocations(null)
    try {
      const result = await priceByRoad(clients, makeOrderToPrice(), getOrderRoad())
      if (!isLatest()) return
      const isFree = await checkOrderMessages(result.messages, navigation)
      if (!isLatest()) return
      if (result.order) keepPriced(inputs, result)
      else if (isFree) throw new Error('A priced order was expected')
      else setStatus('failed')
    } catch (error) {
      if (!isLatest()) return
      console.error('Failed to simulate', describeError(error))
      await showPricingFailure(error)
      if (isLatest()) takeBackCodes(inputs, error)
    }
  }

  /** Prices the order if something of it has changed. */
  function check() {
    const status = getStatus()
    if (isKeeping || status === 'placing' || status === 'placed') return
    const inputs = readInputs()
    if (areSame(asked, inputs)) return
    clearErrors()
    if (inputs) return void price(inputs)
    question += 1
    asked = undefined
    setStatus('waiting')
  }

  async function show(placing: Awaited<ReturnType<typeof placeByRoad>>, order: Order) {
    switch (placing?.outcome) {
      case 'placed':
      case 'added':
        return showConfirmation(navigation, placing)
      case 'toPay': {
        useCheckoutStore.getState().setOrder(order)
        const redirectUrl = `${placing.redirectUrl}&landingUrl=${getLandingUrl()}`
        return navigation.dispatch(StackActions.push('Order Payment', { redirectUrl }))
      }
      case 'failed':
        if (await checkOrderMessages(placing.messages, navigation, orderOf(placing.error)))
          handleOrderException(
            placing.error,
            getString('checkoutCommon', 'orderCreateFailedErrorMessage'),
            navigation,
          )
        return
      default:
        showMessage(
          getCommonStrings().orderNotKnown ||
            'We do not know yet whether your order was placed. Please try again: we will look for it first, so it is not placed twice.',
          'ERROR',
          'CHECKOUT',
        )
    }
  }

  return {
    store,

    /** Keeps the order priced until the function that it gives back is called. */
    follow(now: OrderClients): () => void {
      // Another language has its own words.
      if (clients && clients !== now) asked = undefined
      clients = now
      check()
      const stores = [useCheckoutStore, useCartStore, useSubscriptionStore]
      const ends = stores.map(({ subscribe }) => subscribe(check))
      return () => {
        for (const end of ends) end()
      }
    },

    priceAgain() {
      const inputs = readInputs()
      if (getStatus() !== 'failed' || !inputs) return
      clearErrors()
      void price(inputs)
    },

    /** Places the order, once, if it has all that it needs and its price is known. */
    async create(): Promise<void> {
      const isReady = isReadyToOrder(useCheckoutStore.getState()) && areSame(priced, readInputs())
      // A change of the cart that is on its way may still be refused.
      const isChanging = useCartStore.getState().isBusy
      if (!clients || getStatus() !== 'priced' || !isReady || isChanging) return
      const road = getOrderRoad()
      if (road.name !== 'oneTime' && !checkAgreement()) return
      setStatus('placing')
      clearErrors()
      const { isCurrent } = currentSession()
      const order = makeOrderToPlace()
      const before = question
      const placing = await placeByRoad(clients, order, road)
      if (!isCurrent()) return
      const hasLeft = before !== question
      if (placing?.outcome === 'placed' || placing?.outcome === 'added') {
        setStatus('placed')
        if (hasLeft) {
          // Nobody sees the confirmation, which would have done this.
          void beginAnew(placing.outcome === 'added' ? placing : placing.order)
          return
        }
      }
      if (hasLeft) return
      await show(placing, order)
      if (getStatus() !== 'placing') return
      setStatus('priced')
      check()
    },

    /** Whatever is on its way is for nobody any more. */
    leave() {
      question += 1
      if (getStatus() !== 'pricing') return
      asked = undefined
      setStatus('waiting')
    },
  }
}
