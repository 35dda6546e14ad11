/*
 * Ties one order helper to the life of the summary screen. The helper's store feeds the values
 * returned here, and an effect lets the helper follow the order clients while the screen is
 * focused and both gates have answered false. Those answers come in through the two returned
 * setters.
 */
import { type NavigationProp, useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useStore } from 'zustand'
import type { CheckoutRoutes } from '../navigation/screens'
import { useOrderClients } from '../services/sending/useOrderClients'
import { createOrderHelper } from './createOrderHelper'

/** Prices and places the order, as long as its summary is in view and nothing keeps the person out. */
export function useOrderHelper(navigation: NavigationProp<CheckoutRoutes>) {
  const clients = useOrderClients()
  const [helper] = useState(() => createOrderHelper(navigation))
  const [isInWaitingRoom, orderSetInWaitingRoom] = useState<boolean>()
  const [isInDowntime, orderSetInDowntime] = useState<boolean>()
  const status = useStore(helper.store, s => s.status)
  const priced = useStore(helper.store, s => s.priced)
  const unanswered = useStore(helper.store, s => s.unanswered)
  // Both gates start as undefined, meaning not yet answered, so a plain negation would open the
  // order too early.
  const isOpen = useIsFocused() && isInWaitingRoom === false && isInDowntime === false
  useEffect(
    () => (clients && isOpen ? helper.follow(clients) : undefined),
    [helper, clients, isOpen],
  )
  // Returns leave as the cleanup instead of calling it, so it runs on unmount.
  useEffect(() => helper.leave, [helper])
  return {
    status,
    priced,
    unanswered,
    orderIsBusy: status === 'pricing' || status === 'placing',
    isInWaitingRoom,
    isInDowntime,
    orderSetInWaitingRoom,
    orderSetInDowntime,
    create: helper.create,
    priceAgain: helper.priceAgain,
  }
}
