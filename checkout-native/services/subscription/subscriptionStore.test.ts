/*
 * Checks how long the choices for a monthly order live in the store, and which clients the screens
 * get. Choices go when the person, the cart or the country does, and come back after a broken
 * session only for the same person in the same country. Payment types outlive a failed request but
 * not a change of market. The store is shared by all tests here, and each starts by signing in as
 * `1001`.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { breakSession, resumeSession } from '@qv/services/signIn/brokenSession'
import { endSession } from '@qv/services/signIn/session'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { act, renderHook } from '@testing-library/react'
import { cartEmptied } from '../cart/heldCart'
import { getClientMarket } from '../client/clientMarket'
import { useConfigStore } from '../configuration/configStore'
import type { Market } from '../configuration/market'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { toShipDate } from './ShipDate'
import { SubscriptionType } from './SubscriptionType'
import { useSubscriptionStore } from './subscriptionStore'
import { useSubscriptionClients } from './useSubscriptionClients'

/**
 * Asked anew each time, because `getState` gives the state of that moment and a kept result would
 * not show later changes.
 */
const store = () => useSubscriptionStore.getState()
const payments = () => new PaymentProfileClient(getClientMarket() as Market)

beforeEach(() => buyAs('1001'))

test.each([
  ['somebody leaves', () => endSession()],
  ['their cart was emptied', () => cartEmptied.emit({ hasNext: false })],
  ['the market changes', () => setLocale({ country: 'CA', language: 'en' })],
])('choices are gone when %s', async (_, happen) => {
  const day = toShipDate(new Date('2026-03-15T12:00Z'))
  store().setZrmDeliveryDate(day)
  store().setSubscriptionTncAgree(true)
  store().setSelectedSubscriptionType(new SubscriptionType('future', false))
  // Without this check, setters that do nothing would pass the test too.
  expect(store()).toMatchObject({ zrmDeliveryDate: day, subscriptionTncAgree: true })
  await happen()
  // `zrmOrderFrequency` is left out: the store starts with 1, but clearing makes it undefined.
  expect(store()).toMatchObject({
    zrmDeliveryDate: null,
    subscriptionTncAgree: false,
    selectedSubscriptionType: null,
  })
})

test.each([
  ['their owner', 'Maya', 'US', 'future'],
  ['their owner, in another country by now', 'Maya', 'CA', undefined],
  ['somebody else', 'Theo', 'US', undefined],
])('after the provider has ended a session, choices are there for %s: %s in %s', async (...row) => {
  const [, person, country, expected] = row
  // Comes before the choices, since a change of country after them would clear them.
  await setLocale({ country: 'US', language: 'en' })
  store().setSelectedSubscriptionType(new SubscriptionType('future', false))
  store().setSubscriptionTncAgree(true)
  await breakSession('Maya')
  // The store is empty while the session is broken; the choices wait in the function that
  // `keepUnsent` was given.
  expect(store().selectedSubscriptionType).toBeNull()
  // The country changes before the session resumes, so `CA` is compared with the `US` noted at the
  // break, and Maya's choices stay away.
  await setLocale({ country, language: 'en' })
  resumeSession(person)
  expect(store().selectedSubscriptionType?.name).toBe(expected)
  expect(store().subscriptionTncAgree).toBe(Boolean(expected))
})

test('keeps the payments that it knows when they do not come, or come for another market', async () => {
  const types = [{ id: 0 }]
  let answer: () => object | Promise<object> = () => ({ data: { PmtTypeCntxtList: types } })
  const sent = playServer(() => answer())
  await store().loadSubscriptionPaymentTypes(payments())
  expect(sent[0]?.params).toMatchObject({ shopCntxt: 'ZRM MANAGE' })
  expect(store().subscriptionPaymentTypes).toEqual(types)

  const log = jest.spyOn(console, 'error').mockImplementation(() => {})
  // The request throws before the store is set, so the types loaded first are still there.
  answer = () => ({ status: 500 })
  await expect(store().loadSubscriptionPaymentTypes(payments())).rejects.toThrow('500')
  expect(log.mock.calls[0]?.[0]).toBe('Failed to get payment list')
  expect(store().subscriptionPaymentTypes).toEqual(types)
  log.mockRestore()

  // The person moves to another market while the request is under way. The change of country
  // empties the list, and the late answer is dropped because it was asked for in the country
  // before.
  answer = async () => {
    await buyAs('1001', 'MX', 'es')
    return { data: { PmtTypeCntxtList: types } }
  }
  await store().loadSubscriptionPaymentTypes(payments())
  expect(store().subscriptionPaymentTypes).toEqual([])
})

test('screens have the rules for dates once they have come, and others in another market', async () => {
  const { result } = renderHook(useSubscriptionClients)
  // Makes a new `checkout` object on each call, even for the same mode.
  const setRules = (zrmMode: string | null) =>
    act(async () => useConfigStore.setState({ checkout: zrmMode ? { zrmMode } : null }))
  expect(result.current.subscriptionClient).toBeDefined()
  expect(result.current.optionsClient).toBeUndefined()
  await setRules('basicOptions')
  const { optionsClient } = result.current
  expect(optionsClient?.mode).toBe('basicOptions')
  // They are read again every other minute.
  await setRules('basicOptions')
  // The very same client, although the rules are a new object. A new one would make effects that
  // depend on it run again.
  expect(result.current.optionsClient).toBe(optionsClient)
  await act(() => buyAs('1001', 'CA'))
  // Rules that are gone take the client with them, until the next ones bring their own mode.
  await setRules(null)
  expect(result.current.optionsClient).toBeUndefined()
  await setRules('immediateOnly')
  expect(result.current.optionsClient?.mode).toBe('immediateOnly')
  // The hook is still mounted, so updates that this causes belong inside `act` as well.
  await act(() => endSession())
})
