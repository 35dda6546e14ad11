/*
 * Renders the phones' `KeyboardRoom` into a DOM where everything is 800 high and plays the
 * keyboard's events by hand. The spy on `Keyboard.addListener` catches the component's listeners,
 * `tell` calls them, and `room` reads both the height that the hook gives and the padding around
 * the page. An empty `listeners` means that the component has unsubscribed or never subscribed.
 */
import { act, render, screen } from '@testing-library/react'
import { Keyboard, type KeyboardEvent, Text } from 'react-native'
import { KeyboardRoom, useKeyboardHeight } from './index.native'

type Play = (event: KeyboardEvent) => void

const listeners: Partial<Record<string, Play>> = {}
const tell = (name: string, screenY = 0, height = 0) =>
  act(() => listeners[name]?.({ endCoordinates: { screenY, height } } as KeyboardEvent))

/** Measures a phone that is 800 high as soon as it is asked to. */
class PhoneObserver {
  report: (entries: { target: Element }[]) => void
  constructor(report: PhoneObserver['report']) {
    this.report = report
  }
  observe(target: Element) {
    this.report([{ target }])
  }
  unobserve() {}
}
globalThis.ResizeObserver = PhoneObserver as never

beforeEach(() => {
  jest.useFakeTimers()
  // The tests' DOM lays nothing out, so the height has to be given.
  jest.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800)
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners[name] = listener as Play
    return { remove: () => delete listeners[name] } as never
  })
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const Page = () => <Text>{`${useKeyboardHeight()} taken`}</Text>

function open() {
  const { unmount } = render(
    <KeyboardRoom>
      <Page />
    </KeyboardRoom>,
  )
  // Lets the measured height reach the component. With its initial 0, a keyboard at 500 would give
  // `max(0, 0 - 500)`, so nothing would seem taken.
  act(() => void jest.runAllTimers())
  const page = screen.getByText('0 taken')
  const room = () => [
    page.textContent,
    getComputedStyle(page.parentElement as Element).paddingBottom,
  ]
  return { room, unmount }
}

test('on Android the app ends above the keyboard', () => {
  bench.phone({ platform: 'android' })
  const { room, unmount } = open()
  // Its height does not count the bar with the phone's buttons, which is 24 high.
  tell('keyboardDidShow', 500, 276)
  // 800 - 500 = 300, which is the keyboard's 276 and the bar's 24; the keyboard's own height would
  // leave the app too tall.
  expect(room()).toEqual(['300 taken', '300px'])
  tell('keyboardDidShow', 450, 326)
  expect(room()).toEqual(['350 taken', '350px'])
  tell('keyboardDidHide', 800)
  expect(room()).toEqual(['0 taken', '0px'])
  // One that floats over the app
  tell('keyboardDidShow', 776, -24)
  // 800 - 776 would take 24, but a height that is not above 0 rules the keyboard out first.
  expect(room()).toEqual(['0 taken', '0px'])
  unmount()
  expect(listeners).toEqual({})
})

test('on iPhones, where scrollers make room for it, the app keeps its height', () => {
  bench.phone({ platform: 'ios' })
  open()
  expect(listeners).toEqual({})
})
