/*
 * Plays the choice of a monthly order on the rendered screens and checks what lands in the
 * subscription store: two ship dates, the type and the agreement. Each test opens the screens with
 * a market's rules, presses its way from the type to the summary or the edit screen, and compares
 * dates and texts. The clock is faked, so expected days can be written down and a day can be made
 * to pass. The stores are shared between tests, so what `beforeEach` doesn't put back has to be
 * restored by the test that changed it.
 */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { setLocalization } from '@qv/services/localization/localization'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen } from '@testing-library/react'
import { Cart } from '../services/cart/Cart'
import { setCart, useCartStore } from '../services/cart/cartStore'
import { useConfigStore } from '../services/configuration/configStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { checkAgreement } from './checkAgreement'
import { EditSubscriptionScreen } from './EditSubscriptionScreen'
import { ShipWhen } from './ShipWhen'
import { SubscriptionSection } from './SubscriptionSection'

type Rules = NonNullable<ReturnType<typeof useConfigStore.getState>['checkout']>

/**
 * The casts are needed because two entries are groups and not strings. `shipAlwaysLabel` and the
 * checkbox text are left out, so those fall back to the app's own words.
 */
const texts = {
  defaultShipLabel: 'Now, then each 15th',
  firstOrderText: 'First {shipMonth} {shipDay}.',
  recurringOrderTextImmediate: 'Then on the {recurDay}.',
  recurringOrderTextFuture: 'Others on the {recurDay}.',
  manageYourZrmText: 'End it any time.',
  termsncondition: { agreeToTermsSummary: 'Please agree' },
  smallShipTextFields: {
    shipNowTextSmall: 'All set',
    firstShipTextSmall: ', first {shipMonth} {shipDay}',
    recurringShipDayTextSmall: ', then the {day}',
  },
} as object as Record<string, string>

/**
 * The async `act` also lets promises that the click starts settle before the next line looks at
 * the screen.
 */
const press = (id: string) => act(async () => fireEvent.click(screen.getByTestId(id)))
const section = () => screen.getByTestId('order-subscription').textContent
const store = () => useSubscriptionStore.getState()
/**
 * The first order's date comes first, the recurring one second, each cut to month and day, such as
 * '03-20'. A date that isn't set gives undefined.
 */
const dates = () =>
  [store().zrmFirstShipDate, store().zrmDeliveryDate].map(date => date?.formatted.slice(5, 10))

/** The choice of a type in a market with these rules, on the 20th of March */
async function open(rules?: Rules) {
  // Without rules the configuration is null, which stands for a market whose rules aren't known
  // yet.
  useConfigStore.setState({ checkout: rules ?? null })
  // `app` is read only when the section is pressed, and by then it has been assigned.
  const app = renderScreens({
    'Subscription Type': ShipWhen,
    Cart: null,
    'Order Summary': (
      <SubscriptionSection
        navigation={{ navigate: () => app.container.navigate('Edit Subscription') }}
      />
    ),
    'Edit Subscription': EditSubscriptionScreen,
  })
  await act(async () => {})
  return app
}

/**
 * Needs the edit screen open. The first press opens the list of days, and the radio is found by
 * the bare number.
 */
async function chooseDay(day: number) {
  await press('subscription-ship-day')
  await act(async () => fireEvent.click(screen.getByRole('radio', { name: String(day) })))
}

beforeEach(async () => {
  // Months count from zero, so 2 is March.
  jest.useFakeTimers({ now: new Date(2024, 2, 20, 9, 30) })
  await setLocalization('GB', 'en')
  setConfigurations({
    MOBILE_APP_ENVIRONMENT: 'prod',
    CUSTOMER_API_CLIENT_ID: 'id',
    CUSTOMER_API_CLIENT_SECRET: 'secret',
  })
  useStringsStore.setState({ subscription: texts })
  store().clearSubscriptionState()
})
afterEach(() => jest.useRealTimers())

// Seen from 20 March, "immediate" begins that day and repeats on 20 April, while "future" begins
// on the 21st at the earliest. With `useDfltShipDayFirst` the first order waits for the recurring
// day, so both are 15 April.
test.each<[string, string, Rules, string[], string]>([
  ['immediateFuture', 'immediate', {}, ['03-20', '04-20'], 'First Mar 20th. Then on the 20th.'],
  [
    'immediateFuture',
    'immediate',
    { useDfltShipDayFirst: true },
    ['04-15', '04-15'],
    'First Apr 15th. Then on the 15th.',
  ],
  ['immediateFuture', 'future', {}, ['03-21', '03-21'], 'First Mar 21st. Others on the 21st.'],
  ['defaultAlways', 'always', {}, ['03-21', '03-21'], 'First Mar 21st. Then on the 21st.'],
  [
    'defaultAlways',
    'default',
    { defaultNextAvailableFuture: true },
    ['03-21', '03-21'],
    'First Mar 21st. Others on the 21st.',
  ],
])('in the mode %s, "%s" with %j comes on %j', async (zrmMode, type, rules, expected, text) => {
  await open({ zrmMode, ...rules })
  await press(`subscription-type-${type}`)
  await press('subscription-type-continue')
  expect(dates()).toEqual(expected)
  await press('order-subscription')
  expect(screen.getByTestId('subscription-ship-text').textContent).toBe(`${text} End it any time.`)
  // Opening the edit screen must leave the dates as they were.
  expect(dates()).toEqual(expected)
})

// The 5th is already over in March, so the recurring date becomes 5 April while the first order
// stays on 20 March. An immediate type may only choose its day because of
// `allowSIRecurDateChange`.
test.each<[string, number, Rules, string[]]>([
  ['future', 25, {}, ['03-25', '03-25']],
  // It begins today all the same.
  ['immediate', 5, { allowSIRecurDateChange: true }, ['03-20', '04-05']],
])(
  'a chosen day of "%s" (%d) is still chosen when its screen opens again',
  async (type, day, rules, expected) => {
    const { container } = await open({ zrmMode: 'immediateFuture', ...rules })
    await press(`subscription-type-${type}`)
    await press('subscription-type-continue')
    await press('order-subscription')
    await chooseDay(day)
    expect(dates()).toEqual(expected)
    await act(async () => container.goBack())
    await press('order-subscription')
    expect(screen.getByTestId('subscription-ship-day').textContent).toBe(String(day))
    expect(dates()).toEqual(expected)
  },
)

// `useDfltShipDayFirst` marks the default offer as immediate, whereas the "always" offer never is;
// the two fallback labels follow that mark.
test('a choice for which the CMS has no words says whether it begins at once', async () => {
  useStringsStore.setState({ subscription: {} })
  await open({ zrmMode: 'defaultAlways', useDfltShipDayFirst: true })
  const choices = screen.getAllByRole('radio').map(({ textContent }) => textContent)
  expect(choices).toEqual(['Begin today', 'Begin on the shipping day'])
})

test('a choice whose days only the service knows is told in its own words', async () => {
  await open({ zrmMode: 'defaultAlways', useDfltShipDayFirst: true })
  await press('subscription-type-continue')
  // No date is proposed here, so the label of the chosen type has to stand in for the sentences
  // with dates.
  expect(dates()).toEqual([undefined, undefined])
  await press('order-subscription')
  const text = () => screen.getByTestId('subscription-ship-text').textContent
  expect(text()).toBe('Now, then each 15th\nEnd it any time.')
  await press('subscription-agree')
  await press('edit-subscription-continue')
  expect(section()).toBe('All setNow, then each 15th')
})

test('an order asks for the agreement until it is given', async () => {
  const { routes } = await open({ zrmMode: 'immediateFuture' })
  await press('subscription-type-continue')
  act(() => expect(checkAgreement()).toBe(false))
  expect(screen.getByRole('alert').textContent).toContain('Please agree')

  await press('order-subscription')
  await press('edit-subscription-continue')
  // Still three screens: type, summary and edit. Continuing without the agreement doesn't close
  // the last one.
  expect(routes()).toHaveLength(3)
  await press('subscription-agree')
  await press('edit-subscription-continue')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(section()).toBe('All set, first Mar 20th, then the 20th')
  expect(checkAgreement()).toBe(true)
})

test('who has nothing to choose is led on, as soon as the rules of the market are known', async () => {
  const { routes } = await open()
  expect(routes()).toEqual(['Subscription Type'])
  await act(async () => useConfigStore.setState({ checkout: { zrmMode: 'immediateOnly' } }))
  // The summary takes the place of the type screen, so going back can't lead to an empty choice.
  expect(routes()).toEqual(['Order Summary'])
  expect(dates()).toEqual([undefined, undefined])
  expect(section()).toBe('Please agree')
})

test('who has nothing that comes every month any more is led back to the cart', async () => {
  const hold = (oneTime: boolean) =>
    setCart(new Cart({ lineItems: [{ sku: '1', quantity: 1, oneTime }] }))
  useCartStore.setState({ load: 'loaded' })
  hold(false)
  const { routes, container } = await open({ zrmMode: 'immediateFuture' })
  expect(routes()).toEqual(['Subscription Type'])
  await press('subscription-type-continue')
  await act(async () => hold(true))
  // The summary on top stays when the cart changes; only on returning to the type screen is the
  // person led to the cart.
  expect(routes()).toEqual(['Subscription Type', 'Order Summary'])
  await act(async () => container.goBack())
  expect(routes()).toEqual(['Cart'])
  // The cart now holds just a one-time product. Left as 'loaded', it would carry over into later
  // tests that begin on the type screen.
  useCartStore.setState({ load: 'waiting' })
})

test('a day that the market gives is told before anybody agrees, also on a page that stays open until it is over', async () => {
  await open({ zrmMode: 'basicOptions' })
  expect(dates()).toEqual(['04-15', '04-15'])
  expect(section()).toBe(', first Apr 15th, then the 15thPlease agree')
  await press('order-subscription')
  const text = () => screen.getByTestId('subscription-ship-text').textContent
  expect(text()).toBe('First Apr 15th. Others on the 15th. End it any time.')
  jest.setSystemTime(new Date(2024, 3, 15, 9, 30))
  // Setting the clock fires no timers, so a minute has to pass before the open page notices the
  // new day.
  await act(async () => jest.advanceTimersByTime(60_000))
  expect(text()).toBe('First May 15th. Others on the 15th. End it any time.')
  expect(dates()).toEqual(['05-15', '05-15'])
})

test('an order that begins at once begins on the day on which it is placed', async () => {
  await open({ zrmMode: 'immediateFuture' })
  await press('subscription-type-continue')
  expect(dates()).toEqual(['03-20', '04-20'])
  jest.setSystemTime(new Date(2024, 2, 21, 9, 30))
  await act(async () => jest.advanceTimersByTime(60_000))
  // The first order moves along with today, but 20 April was already chosen and is still on offer,
  // so `keepShipDate` holds on to it.
  expect(dates()).toEqual(['03-21', '04-20'])
})

describe('a day of her own, to which somebody has agreed,', () => {
  const type = (name: string) => screen.getByTestId(`subscription-type-${name}`)
  // The 25th differs from the proposed 21st, so a test can tell a kept day from one that was
  // proposed anew.
  async function chooseAndAgree(rules: Rules, kind: string) {
    const { container } = await open(rules)
    await press(`subscription-type-${kind}`)
    await press('subscription-type-continue')
    await press('order-subscription')
    await chooseDay(25)
    await press('subscription-agree')
    await press('edit-subscription-continue')
    return container
  }

  test.each([
    ['immediateFuture', 'future', 'immediate', ['03-20', '04-20']],
    ['defaultAlways', 'always', 'default', ['03-21', '03-21']],
  ])('lasts in the mode %s for "%s" alone', async (zrmMode, kind, other, proposed) => {
    const container = await chooseAndAgree({ zrmMode, defaultNextAvailableFuture: true }, kind)
    expect(dates()).toEqual(['03-25', '03-25'])
    // The type screen starts afresh here, so the checked type and the 25th can only come from the
    // store.
    await act(async () => container.reset({ index: 0, routes: [{ name: 'Subscription Type' }] }))
    expect(type(kind).getAttribute('aria-checked')).toBe('true')
    await press('subscription-type-continue')
    expect(dates()).toEqual(['03-25', '03-25'])

    await act(async () => container.goBack())
    await press(`subscription-type-${other}`)
    await press('subscription-type-continue')
    expect(dates()).toEqual(proposed)
    // Changing to another type drops the day but not the agreement, because the former type is
    // still among the offers.
    expect(store().subscriptionTncAgree).toBe(true)
  })

  test.each([
    ['on the summary', []],
    ['over the summary', ['order-subscription']],
  ])('gives way to the proposed one once it is over, %s', async (_, presses) => {
    await chooseAndAgree({ zrmMode: 'immediateFuture' }, 'future')
    for (const id of presses) await press(id)
    jest.setSystemTime(new Date(2024, 2, 25, 9, 30))
    await act(async () => jest.advanceTimersByTime(60_000))
    // On the 25th the earliest day for "future" is the 26th. `keepShipDate` compares year and
    // month too, so a 25th in April wouldn't count as the chosen day, and the agreement is
    // withdrawn.
    expect(dates()).toEqual(['03-26', '03-26'])
    expect(store().subscriptionTncAgree).toBe(false)
    // Runs only where the edit screen is open: continuing there must not pass for a new agreement.
    for (const _ of presses) {
      await press('edit-subscription-continue')
      expect(store().subscriptionTncAgree).toBe(false)
    }
  })

  test('is asked for again where its kind is no longer offered', async () => {
    const container = await chooseAndAgree({ zrmMode: 'immediateFuture' }, 'future')
    await act(async () => useConfigStore.setState({ checkout: null }))
    await act(async () => useConfigStore.setState({ checkout: { zrmMode: 'basicOptions' } }))
    await act(async () => container.reset({ index: 0, routes: [{ name: 'Subscription Type' }] }))
    // This market offers no types, so the former "future" isn't found among them: the type is
    // cleared, the agreement withdrawn and the market's 15th taken.
    expect(dates()).toEqual(['04-15', '04-15'])
    expect(store()).toMatchObject({ subscriptionTncAgree: false, selectedSubscriptionType: null })
  })
})
