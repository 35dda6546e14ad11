/*
 * Tests the toasts from `showQVToast` through the store to what the hosts draw, by the roles,
 * texts and computed styles in the page. The store is one object for the whole module, so its
 * toast is cleared before each test. Time is faked and moves only when a test lets it pass, which
 * makes the exact millisecond of an ending testable.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, render, screen, within } from '@testing-library/react'
import { useState } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { ChoiceSheet } from '../form/ChoiceSheet'
import { showOverlay } from '../overlay/showOverlay'
import { AppToast } from './AppToast'
import { QVToast } from './QVToast'
import { showQVToast, ToastTypes } from './showQVToast'
import { useToastStore } from './toastStore'

beforeEach(() => {
  jest.useFakeTimers()
  // This also stops a timer that the store still holds and drops a waiting offer, which could
  // otherwise turn up in the next test.
  useToastStore.getState().hide()
})
afterEach(() => jest.useRealTimers())

const offer = ToastTypes.SHARE_SKIN_CONSULT_TOAST
/**
 * `act` lets React draw the toast and run its effects before the next expectation looks at the
 * page.
 */
const show = (...toast: Parameters<typeof showQVToast>) => act(() => showQVToast(...toast))
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
const shown = () => useToastStore.getState().toast

// The two texts are separate elements, so they run together in the page, while the screen reader
// gets them with a line break between. The offset of 10000 does nothing to a toast at the top.
test('a toast says its texts and goes by itself', () => {
  render(<QVToast />)
  show(ToastTypes.ERROR, 'Not saved', 'Try again', 3000, 10000)
  expect(screen.getByRole('alert').textContent).toBe('Not savedTry again')
  expect(bench.calls('screenReader')).toMatchObject([{ args: ['Not saved\nTry again'] }])
  expect(shown()?.position).toBe('top')
  pass(2999)
  expect(shown()).toBeDefined()
  pass(1)
  expect(shown()).toBeUndefined()
})

// The first toast has 1000 ms left when the second comes. Were its timer not cleared, it would end
// the second one long before the 3999 ms are over.
test('a new toast takes the place and the time of the one before', () => {
  render(<QVToast />)
  show(ToastTypes.SIMPLE_TEXT_TOAST, 'First', 'Only one text')
  pass(3000)
  show(ToastTypes.ADD_TO_CART_TOAST, 'Second')
  expect(screen.getAllByRole('alert').at(-1)?.textContent).toBe('Second')
  expect(shown()).toMatchObject({ position: 'bottom', bottomOffset: 0 })
  pass(3999)
  expect(shown()).toBeDefined()
})

// The toast's own offset is 0 and the room is 104; the larger one counts.
test('a toast that comes from another screen does not cover the main button of the next one', () => {
  render(<QVToast room={104} />)
  show(ToastTypes.ADD_TO_CART_TOAST, 'In your cart')
  expect(getComputedStyle(screen.getByRole('alert')).bottom).toBe('104px')
})

// The top is at least 40, and the inset of 59 is larger.
test('a toast over a whole screen stays clear of the notch', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 59, right: 0, bottom: 34, left: 0 }}>
      <QVToast />
    </SafeAreaInsetsContext>,
  )
  show(ToastTypes.ERROR, 'Not saved')
  expect(getComputedStyle(screen.getByRole('alert')).top).toBe('59px')
})

// Without a host, `AppToast` draws it at 34 + 70 = 104. Once a host comes in, that one draws the
// same toast with no room to keep, so at 0, and as a `group`, since it has been said already. An
// offer has no time, so `AppToast` leaves it out.
test('what was begun elsewhere is told over any screen, once, and covers no tabs', () => {
  const app = (host: boolean) => (
    <SafeAreaInsetsContext value={{ top: 59, right: 0, bottom: 34, left: 0 }}>
      {host && <QVToast />}
      <AppToast />
    </SafeAreaInsetsContext>
  )
  const { rerender } = render(app(false))
  show(ToastTypes.ADD_TO_CART_TOAST, 'In your cart')
  expect(getComputedStyle(screen.getByRole('alert')).bottom).toBe('104px')
  rerender(app(true))
  expect(getComputedStyle(screen.getByRole('group')).bottom).toBe('0px')
  expect(screen.queryByRole('alert')).toBeNull()
  rerender(app(false))
  show(offer, 'Share?')
  expect(screen.queryByRole('alert')).toBeNull()
})

// Whether a toast lies above is settled when it is shown. Closing the overlay therefore does not
// move the first one into the screen; only the next toast is drawn there.
test('what comes while an overlay covers the screen is told above it, once, until its time is over', () => {
  const { container } = render(
    <SafeAreaInsetsContext value={{ top: 59, right: 0, bottom: 34, left: 0 }}>
      <main>
        <QVToast />
      </main>
      <AppToast />
    </SafeAreaInsetsContext>,
  )
  const inScreen = () => container.querySelector('main')?.textContent
  const close = showOverlay(() => null)
  show(ToastTypes.ERROR, 'Not in your cart')
  expect([screen.getAllByRole('alert').length, inScreen()]).toEqual([1, ''])
  act(close)
  expect([screen.getAllByRole('alert').length, inScreen()]).toEqual([1, ''])
  show(ToastTypes.ERROR, 'Not saved')
  expect([screen.getAllByRole('alert').length, inScreen()]).toEqual([1, 'Not saved'])
})

// The first count looks within the dialog, the second over the whole page, so a second copy from
// the host behind the sheet would fail the test.
test('a sheet of choices shows what comes meanwhile, since it covers its page', () => {
  const nothing = () => {}
  render(
    <>
      <ChoiceSheet
        open
        title="Size"
        choices={[]}
        selected=""
        onSelect={nothing}
        onClose={nothing}
      />
      <QVToast />
    </>,
  )
  show(ToastTypes.ERROR, 'Not in your cart')
  expect(within(screen.getByRole('dialog')).getAllByRole('alert')).toHaveLength(1)
  expect(screen.getAllByRole('alert')).toHaveLength(1)
})

test('with several hosts on the way, only the last one draws', () => {
  render([<QVToast key={1} />, <QVToast key={2} />])
  show(ToastTypes.PELTO, 'Welcome', 'Good to see you')
  expect(screen.getAllByRole('alert')).toHaveLength(1)
})

/**
 * The outer host is drawn first and gets the lower number, though the inner one stands before it
 * in the tree.
 */
function Outer() {
  const [hasInner, setInner] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setInner(true)} />
      <main>{hasInner && <QVToast />}</main>
      <QVToast />
    </>
  )
}

// On the way back the inner host enters first and the outer one after it. Sorting by number puts
// the inner one last again, and the last host draws. `getByText` throws when it finds nothing, so
// no `expect` is needed.
test('a page within another one still has the toasts when both come back into view', () => {
  const { container } = renderScreens({ Outer, Other: null })
  fireEvent.click(screen.getByRole('button'))
  act(() => container.navigate('Other'))
  act(() => container.goBack())
  show(ToastTypes.PELTO, 'Welcome')
  within(screen.getByRole('main')).getByText('Welcome')
})

// The second short toast replaces a short one, and the offer must go on waiting through that.
// Unmounting removes the waiting offer with its host, but not the short toast, which belongs to
// none. That round comes last because the host is gone after it.
test('an offer outlasts a short message over it, unless its screen has gone meanwhile', () => {
  const { unmount } = render(<QVToast />)
  for (const [remains, later] of [
    [true, 'Share?'],
    [false, undefined],
  ] as const) {
    show(offer, 'Share?')
    show(ToastTypes.ADD_TO_CART_TOAST, 'In your cart', undefined, 3000)
    show(ToastTypes.ADD_TO_CART_TOAST, 'In your cart, too', undefined, 3000)
    screen.getByText('Share?')
    if (!remains) unmount()
    pass(2999)
    expect(shown()?.text1).toBe('In your cart, too')
    pass(1)
    expect(shown()?.text1).toBe(later)
  }
})

// The number is how often `onContinue` must have run. The time of 10000 is dropped for an offer,
// so it is still there after 60000.
test.each([
  ['close', 0],
  ['continue', 1],
])('the offer to share stays until a button is pressed: %s', (button, continued) => {
  render(<QVToast />)
  const onContinue = jest.fn()
  const props = { onContinue, onContinueLabel: 'Share' }
  show(offer, 'Share?', 'With your sponsor', 10000, 0, props)
  pass(60000)
  fireEvent.click(screen.getByTestId(`share-skin-consult-toast-${button}`))
  expect(shown()).toBeUndefined()
  expect(onContinue).toHaveBeenCalledTimes(continued)
})
