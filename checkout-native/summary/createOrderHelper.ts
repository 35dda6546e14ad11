import { Logger } from '@qv/services/logging/Logger'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { currentSession } from '@qv/services/signIn/session'
import type { NavigationProp } from '@react-navigation/native'
import { createStore } from 'zustand/vanilla'
import { openPayment } from '../confirmation/openPayment'
import { notPlaced } from '../confirmation/orderTexts'
import { tellEnd, thank } from '../confirmation/thank'
import type { CheckoutRoutes } from '../navigation/screens'
import type { Cart } from '../services/cart/Cart'
import { useCartStore } from '../services/cart/cartStore'
import { refreshCart } from '../services/cart/checkoutCart'
import { getCartCountry } from '../services/configuration/market'
import { setMessages, showMessage, useMessageStore } from '../services/messages/messageStore'
import { messageTexts } from '../services/messages/messageTexts'
import type { Choices } from '../services/order/checkoutState'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { Order } from '../services/order/Order'
import {
  type OrderServiceMessage,
  type OrderServiceResult,
  OrderSimulateFailure,
  orderOf,
} from '../services/order/OrderClient'
import { pairLines } from '../services/order/orderLines'
import { isReadyToOrder } from '../services/order/orderReadiness'
import { noteSent } from '../services/order/sentChoices'
import { findOrdered } from '../services/sending/orderedCarts'
import { getOrderRoad, placeByRoad, priceByRoad } from '../services/sending/orderRoads'
import type { Added, OrderClients, Placed } from '../services/sending/placing'
import { sentCarts } from '../services/sending/sentCarts'
import { getString } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { checkAgreement } from '../subscription/checkAgreement'
import { checkOrderMessages, failureText, handleOrderException } from './checkOrderMessages'
import { findChange } from './findChange'
import { makeOrderToPlace, makeOrderToPrice } from './makeOrder'
import { firstStep, nextOrder, type OrderEvent, type OrderStep } from './nextOrder'
import { type Codes, type Inputs, readInputs } from './orderInputs'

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

/** An answer for another quantity is no price for this cart. */
function isPriceOf({ lineItems }: Cart, order: Order): boolean {
  const lines = pairLines(lineItems, order.lineItems ?? [])
  return lineItems.every(item => lines.get(item)?.quantity === item.quantity)
}

/** Those of the last price. Whoever left before the next one came may have typed others. */
function pricedCodes(): Codes {
  const { productDiscountCode, shippingDiscountCode } = useCheckoutStore.getState().order
  return { promocode: productDiscountCode ?? '', shippingcode: shippingDiscountCode ?? '' }
}

const isAboutCode = (messages: OrderServiceMessage[] = []) =>
  messages.some(({ type }) => type === 'PromoCodeException')

/** Keeps the order of the summary priced, and places it, as `nextOrder` says. */
export function createOrderHelper(navigation: NavigationProp<CheckoutRoutes>) {
  const store = createStore<OrderStep>()(() => ({ ...firstStep, former: pricedCodes() }))
  let clients: OrderClients | undefined
  /** What was chosen when a price came without any way of sending */
  let chosenBefore: Pick<Choices, 'selectedShipMethod' | 'selectedPickupLocation'> | undefined

  function send(event: OrderEvent) {
    const before = store.getState()
    const step = nextOrder(before, event)
    if (step === before) return
    store.setState(step, true)
    const { asked, question } = step
    const isNew = question !== before.question
    const isRefusal = event.kind === 'refused' || (event.kind === 'ended' && event.isAboutCode)
    if (isRefusal && asked) {
      const { promocode, shippingcode } = asked
      useCheckoutStore.setState({ promocode, shippingcode })
      // Before the first price an error is about the last order, such as one that was not paid.
    } else if (isNew && before.asked) clearErrors()
    if (isNew && asked) void price(question, asked)
  }

  /** Prices the order if something of it has changed. */
  function check() {
    const isOrdered = findOrdered(knownAccountNumber(), getCartCountry())
    if (store.getState().status === 'placed' && !isOrdered) send({ kind: 'emptied' })
    send({ kind: 'changed', inputs: readInputs() })
  }

  /** A price without ways of sending or paying may have been a slip of the service. */
  function askForWays() {
    const { shipMethodList, availablePaymentTypes, selectedShipMethod } =
      useCheckoutStore.getState()
    if (shipMethodList?.length && availablePaymentTypes?.length) return
    if (chosenBefore && !selectedShipMethod) useCheckoutStore.setState(chosenBefore)
    send({ kind: 'retried', inputs: readInputs() })
  }

  function keepPriced(question: number, inputs: Inputs, { order, extraInfo }: Priced) {
    const { availablePayments, shippingAvailableMethods: methods = [] } = extraInfo ?? {}
    const points = extraInfo?.emeaPickupPoints ?? null
    const checkout = useCheckoutStore.getState()
    const { selectedShipMethod, selectedPickupLocation } = checkout
    if (methods.length) chosenBefore = undefined
    else if (selectedShipMethod) chosenBefore = { selectedShipMethod, selectedPickupLocation }
    checkout.setOrder(order)
    checkout.setAvailablePickupLocations(points)
    // The chosen point may not be offered for this address, and has its texts in the language of now.
    const point =
      selectedPickupLocation && points?.find(({ id }) => id === selectedPickupLocation.id)
    checkout.setSelectedPickupLocation(point ?? null)
    checkout.setAvailablePaymentTypes(availablePayments)
    // Where none was chosen, the service has taken one.
    const shipMethod = inputs.shipMethod || order.shipping?.shippingMethod?.code || ''
    const isOffered = methods.some(({ code }) => code === shipMethod)
    const priced = { ...inputs, shipMethod: isOffered ? shipMethod : '' }
    send({ kind: 'priced', question, inputs: priced })
    // This may choose another method, which has a price of its own.
    checkout.setShipMethodList(methods)
  }

  /** Where the price before still holds, nobody is told that there is none. */
  function giveUp(question: number, text?: string, isCodeRefused = false) {
    send({ kind: 'refused', question, isAboutCode: isCodeRefused })
    if (store.getState().status !== 'failed') return
    const { order, setOrder } = useCheckoutStore.getState()
    setOrder(new Order({ ...order, orderTotals: null }))
    if (text) showMessage(text, 'ERROR', 'CHECKOUT')
  }

  async function price(question: number, inputs: Inputs) {
    if (!clients) return
    const isLatest = () => store.getState().question === question
    const { isCurrent } = currentSession()
    // Another address has other points, which come with its price.
    if (inputs.address !== store.getState().priced?.address)
      useCheckoutStore.getState().setAvailablePickupLocations(null)
    try {
      const priced = await priceByRoad(clients, makeOrderToPrice(), getOrderRoad())
      const { earlier, ...result } = priced
      if (earlier?.outcome === 'placed' || earlier?.outcome === 'added') {
        giveUp(question)
        return isCurrent() ? thank(earlier) : undefined
      }
      if (!isLatest()) return
      if (earlier?.outcome === 'unknown')
        showMessage(messageTexts.orderNotKnown, 'ERROR', 'CHECKOUT')
      const isFree = earlier
        ? Boolean(result.order)
        : checkOrderMessages(result.messages, navigation)
      const isPriced = typeof result.order?.orderTotals?.grandTotal === 'number'
      if (!isPriced && isFree) throw new Error('A priced order was expected')
      // With a code that is over, an order has a price, but cannot be placed.
      const hasCode = Boolean(inputs.promocode || inputs.shippingcode)
      if (!isFree && hasCode && isAboutCode(result.messages)) return giveUp(question, '', true)
      const order = isPriced ? new Order(result.order) : undefined
      if (order && isPriceOf(useCartStore.getState().cart, order))
        return keepPriced(question, inputs, { ...result, order })
      giveUp(question, order && messageTexts.otherQuantity)
    } catch (error) {
      if (!isLatest()) return
      const { messages = [] } = error instanceof OrderSimulateFailure ? error : {}
      // With a reason it is a refusal.
      if (!messages.length) Logger.error('An order was not priced', 'createOrderHelper', error)
      const isExplained = !checkOrderMessages(messages, navigation, orderOf(error))
      const text = failureText(getString('checkoutCommon', 'simulateFailedErrorMessage'))
      giveUp(question, isExplained ? '' : text, isAboutCode(messages))
    }
  }

  type Failure = Exclude<Awaited<ReturnType<typeof placeByRoad>>, Placed | Added>

  function show(placing: Failure) {
    switch (placing?.outcome) {
      case 'toPay':
        return openPayment(navigation, placing.redirectUrl)
      case 'failed':
        if (checkOrderMessages(placing.messages, navigation, orderOf(placing.error)))
          handleOrderException(placing.error, notPlaced(), navigation)
        return
      default:
        showMessage(messageTexts.orderNotKnown, 'ERROR', 'CHECKOUT')
    }
  }

  return {
    store,

    /** Keeps the order priced until the function that it gives back is called. */
    follow(now: OrderClients): () => void {
      const isMoved = clients !== undefined && clients !== now
      clients = now
      // What was ordered may still lie in the cart.
      if (store.getState().status === 'placed') void refreshCart()
      if (isMoved) send({ kind: 'moved', inputs: readInputs() })
      check()
      askForWays()
      const stores = [useCheckoutStore, useCartStore, useSubscriptionStore, sentCarts.store]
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
      const change = await findChange()
      if (!isCurrent()) return
      const order = makeOrderToPlace()
      const placing = change ?? (await placeByRoad(clients, order, road))
      if (!isCurrent()) return
      if (placing?.outcome === 'placed' || placing?.outcome === 'added') {
        // It went out before a restart, and the person has chosen everything once more.
        if (!useCheckoutStore.getState().sentChoices) noteSent(order)
        send({ kind: 'ended', isPlaced: true })
        return thank(placing)
      }
      // A link may have opened another page over the summary.
      const isInView = !store.getState().hasLeft && navigation.isFocused()
      if (!change && isInView) show(placing)
      if (!isInView) tellEnd(placing)
      const isCodeRefused = placing?.outcome === 'failed' && isAboutCode(placing.messages)
      send({ kind: 'ended', isPlaced: false, isAboutCode: isInView && isCodeRefused })
      if (isInView) check()
      // A new price would have cleared it.
      if (change && isInView) show(placing)
    },

    /** The person has left the summary, and a price that is still on its way is dropped. */
    leave: () => send({ kind: 'left' }),
  }
}
