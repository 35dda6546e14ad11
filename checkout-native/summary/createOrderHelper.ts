import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { type NavigationProp, StackActions } from '@react-navigation/native'
import { createStore } from 'zustand/vanilla'
import { notKnown, notPlaced } from '../confirmation/orderTexts'
import { tellEnd, thank } from '../confirmation/thank'
import type { CheckoutRoutes } from '../navigation/screens'
import type { Cart } from '../services/cart/Cart'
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
import { pairLines } from '../services/order/orderLines'
import { isReadyToOrder } from '../services/order/orderReadiness'
import { getOrderRoad, placeByRoad, priceByRoad } from '../services/sending/orderRoads'
import type { Added } from '../services/sending/settleAddition'
import type { OrderClients, Placed } from '../services/sending/settleEarlier'
import { getString } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { checkAgreement } from '../subscription/checkAgreement'
import { checkOrderMessages, failureText, handleOrderException } from './checkOrderMessages'
import { makeOrderToPlace, makeOrderToPrice } from './makeOrder'
import { firstStep, nextOrder, type OrderEvent, type OrderStep } from './nextOrder'
import { type Inputs, readInputs } from './orderInputs'

/** Where an outside payment page leads back to */
function getLandingUrl(): string {
  const base = useConfigStore.getState().mrlMarkets?.Webview_Base_URL ?? ''
  const place = `#/${getCartLanguage()}_${getCartCountry()}/externalPayment`
  return `${base}static/checkout/checkout.html${encodeURIComponent(place)}`
}

/**
 * Clears the errors of a former choice. Other messages, such as that of a coming downtime, stay.
 */
const clearErrors = () =>
  setMessages(
    useMessageStore
      .getState()
      .messages.filter(it => it.category !== 'CHECKOUT' || it.messageType !== 'ERROR'),
  )

type Priced = OrderServiceResult & { order: Order }

const otherQuantity = () =>
  getCommonStrings().otherQuantity ||
  'The price that came is for another quantity. Please have it worked out again.'

/** An answer for another quantity is no price for this cart. */
function isPriceOf({ lineItems }: Cart, order: Order): boolean {
  const lines = pairLines(lineItems, order.lineItems ?? [])
  return lineItems.every(item => lines.get(item)?.quantity === item.quantity)
}

/** Keeps the order of the summary priced, and places it, as `nextOrder` says. */
export function createOrderHelper(navigation: NavigationProp<CheckoutRoutes>) {
  const store = createStore<OrderStep>()(() => firstStep)
  let clients: OrderClients | undefined

  function send(event: OrderEvent) {
    const before = store.getState()
    const step = nextOrder(before, event)
    if (step === before) return
    store.setState(step, true)
    const { asked, question } = step
    const isNew = question !== before.question
    if (event.kind === 'refused' && asked) {
      const { promocode, shippingcode } = asked
      useCheckoutStore.setState({ promocode, shippingcode })
    } else if (isNew) clearErrors()
    if (isNew && asked) void price(question, asked)
  }

  /** Prices the order if something of it has changed. */
  const check = () => send({ kind: 'changed', inputs: readInputs() })

  function keepPriced(question: number, inputs: Inputs, { order, extraInfo }: Priced) {
    const { availablePayments, shippingAvailableMethods: methods = [] } = extraInfo ?? {}
    const points = extraInfo?.emeaPickupPoints ?? null
    const checkout = useCheckoutStore.getState()
    checkout.setOrder(order)
    checkout.setAvailablePickupLocations(points)
    // The chosen point may not be offered for this address.
    if (!points?.some(({ id }) => id === checkout.selectedPickupLocation?.id))
      checkout.setSelectedPickupLocation(null)
    checkout.setAvailablePaymentTypes(availablePayments)
    // Where none was chosen, the service has taken one.
    const shipMethod = inputs.shipMethod || order.shipping?.shippingMethod?.code || ''
    const isOffered = methods.some(({ code }) => code === shipMethod)
    const priced = { ...inputs, shipMethod: isOffered ? shipMethod : '' }
    send({ kind: 'priced', question, inputs: priced })
    // This may choose another method, which has a price of its own.
    checkout.setShipMethodList(methods)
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

  async function price(question: number, inputs: Inputs) {
    if (!clients) return
    const isLatest = () => store.getState().question === question
    // Another address has other points, which come with its price.
    if (inputs.address !== store.getState().priced?.address)
      useCheckoutStore.getState().setAvailablePickupLocations(null)
    try {
      const result = await priceByRoad(clients, makeOrderToPrice(), getOrderRoad())
      if (!isLatest()) return
      const isFree = await checkOrderMessages(result.messages, navigation)
      if (!isLatest()) return
      if (!result.order && isFree) throw new Error('A priced order was expected')
      const order = result.order && new Order(result.order)
      if (order && isPriceOf(useCartStore.getState().cart, order))
        return keepPriced(question, inputs, { ...result, order })
      if (order) showMessage(otherQuantity(), 'ERROR', 'CHECKOUT')
      send({ kind: 'refused', question })
    } catch (error) {
      if (!isLatest()) return
      const messages = error instanceof OrderSimulateFailure ? error.messages : []
      // With a reason it is a refusal.
      if (!messages.length) Logger.error('An order was not priced', 'createOrderHelper', error)
      await showPricingFailure(error)
      const isAboutCode = messages.some(({ type }) => type === 'PromoCodeException')
      send({ kind: 'refused', question, isAboutCode })
    }
  }

  type Failure = Exclude<Awaited<ReturnType<typeof placeByRoad>>, Placed | Added>

  async function show(placing: Failure) {
    switch (placing?.outcome) {
      case 'toPay': {
        const redirectUrl = `${placing.redirectUrl}&landingUrl=${getLandingUrl()}`
        return navigation.dispatch(StackActions.push('Order Payment', { redirectUrl }))
      }
      case 'failed':
        if (await checkOrderMessages(placing.messages, navigation, orderOf(placing.error)))
          handleOrderException(placing.error, notPlaced(), navigation)
        return
      default:
        showMessage(notKnown(), 'ERROR', 'CHECKOUT')
    }
  }

  return {
    store,

    /** Keeps the order priced until the function that it gives back is called. */
    follow(now: OrderClients): () => void {
      const isMoved = clients !== undefined && clients !== now
      clients = now
      send({ kind: isMoved ? 'moved' : 'changed', inputs: readInputs() })
      const stores = [useCheckoutStore, useCartStore, useSubscriptionStore]
      const ends = stores.map(({ subscribe }) => subscribe(check))
      return () => {
        for (const end of ends) end()
      }
    },

    priceAgain: () => send({ kind: 'retried', inputs: readInputs() }),

    /** Places the order, once, if it has all that it needs and its price is known. */
    async create(): Promise<void> {
      if (!clients) return
      // A change of the cart that is on its way may still be refused.
      const isReady = isReadyToOrder(useCheckoutStore.getState()) && !useCartStore.getState().isBusy
      const press = { kind: 'pressed', inputs: readInputs(), isReady } as const
      if (nextOrder(store.getState(), press) === store.getState()) return
      const road = getOrderRoad()
      if (road.name !== 'oneTime' && !checkAgreement()) return
      send(press)
      clearErrors()
      const { isCurrent } = currentSession()
      const placing = await placeByRoad(clients, makeOrderToPlace(), road)
      if (!isCurrent()) return
      if (placing?.outcome === 'placed' || placing?.outcome === 'added') {
        send({ kind: 'ended', isPlaced: true })
        return thank(placing)
      }
      // A link may have opened another page over the summary.
      const isInView = !store.getState().hasLeft && navigation.isFocused()
      if (isInView) await show(placing)
      else tellEnd(placing)
      send({ kind: 'ended', isPlaced: false })
      if (isInView) check()
    },

    /** The person has left the summary, and a price that is still on its way is dropped. */
    leave: () => send({ kind: 'left' }),
  }
}
