/** @jest-environment ./testing/clockChangeEnvironment.cjs */

import { setLocale } from '@qv/services/localization/localizationStore'
import { act, renderHook } from '@testing-library/react'
import { useStringsStore } from '../services/strings/stringsStore'
import { toShipDate } from '../services/subscription/ShipDate'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { useSubscriptionHelper } from './useSubscriptionHelper'

/**
 * This only tells the type: the global itself has to exist when the test runs, or the first call
 * throws.
 */
declare const setTimeZone: (zone: string) => void

/**
 * On the last day of a month, a slip by one day would change the month as well, so both parts of
 * the text would show it.
 */
const lastOfJanuary = toShipDate(new Date('2024-01-31T12:00Z'))

test.each([
  ['en', 'On Jan 31st, not {shipDay}  '],
  ['de', 'On Jan 31, not {shipDay}  '],
  ['zh-chs', 'On 1月 31, not {shipDay}  '],
])(
  'a day stays that of the market on a phone in Tokyo, in the language %s',
  async (language, text) => {
    setTimeZone('Asia/Tokyo')
    await setLocale({ country: 'US', language })
    // Only the first {shipDay} is filled in, as `replace` with a string stops after one match. The
    // two spaces at the end come from joining the two empty texts that follow.
    useStringsStore.setState({
      subscription: { firstOrderText: 'On {shipMonth} {shipDay}, not {shipDay}' },
    })
    const store = useSubscriptionStore.getState()
    store.setZrmDeliveryDate(lastOfJanuary)
    store.setZrmFirstShipDate(lastOfJanuary)
    const { result } = renderHook(useSubscriptionHelper)
    expect(result.current.shipText).toBe(text)
    // After the order there are no choices any more, but its confirmation still tells them.
    act(() => store.clearSubscriptionState())
    expect(result.current.shipText).toBe(text)
  },
)
