/*
 * Tests that what is drawn above the screens hides while the phone has a page of its own open, and
 * that the screen reader is held in one dialog at a time. The mock turns each window into a plain
 * element, so its state can be read from the DOM. Pages open through whilePhoneShows and end
 * either when their promise settles or when noteTouch finds that enough time has passed.
 */
import { act, render, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { TextInput } from 'react-native'
import { AboveModals, ModalAbove } from './index.native'
import { noteTouch, whilePhoneShows } from './phonePages'

type Window = { unstable_accessibilityContainerViewIsModal: boolean; children: ReactNode }

// Jest lifts this above the imports, so the module under test already gets the plain element.
jest.mock('react-native-screens', () => ({
  FullWindowOverlay: ({ unstable_accessibilityContainerViewIsModal, children }: Window) => (
    <div data-testid="window" data-modal={unstable_accessibilityContainerViewIsModal}>
      {children}
    </div>
  ),
}))

/** Whether each window holds the screen reader, and whether it shows anything */
const windows = () =>
  screen.getAllByTestId('window').map(window => {
    // Hidden content stays mounted, so its style tells the difference and not its absence.
    const { display } = getComputedStyle(window.firstElementChild as Element)
    return [window.dataset.modal === 'true', display !== 'none']
  })

/** Has the phone open a page, and gives back what closes it. */
async function openPage() {
  const { promise, resolve } = Promise.withResolvers<void>()
  // The promise is dropped with void, since waiting for it here would last until the page closes.
  await act(async () => void whilePhoneShows(() => promise))
  return () => act(async () => resolve())
}

const prompt = (
  <>
    <AboveModals isDialog>
      <TextInput aria-label="Name" />
    </AboveModals>
    <AboveModals>Toast</AboveModals>
  </>
)
/**
 * In drawing order: the dialog, then the toast, which does not hold the reader.
 */
const shown = [
  [true, true],
  [false, true],
]
const away = [
  [false, false],
  [false, false],
]

afterEach(() => jest.useRealTimers())

test('nothing lies above a page of the phone, and all is there again afterwards', async () => {
  render(prompt)
  const field = screen.getByLabelText('Name')
  expect(windows()).toEqual(shown)
  const closeFirst = await openPage()
  const closeSecond = await openPage()
  // One page is still open after this, so the windows must stay hidden.
  await closeFirst()
  expect(windows()).toEqual(away)
  await closeSecond()
  expect(windows()).toEqual(shown)
  // The very same element: hiding must not mount the field anew, or its text would be lost.
  expect(screen.getByLabelText('Name')).toBe(field)
})

test('all is there again for whoever touches the app, though the phone has not told of the end', async () => {
  jest.useFakeTimers()
  render(prompt)
  const close = await openPage()
  // The second of a double press, while the page is still to come
  act(noteTouch)
  expect(windows()).toEqual(away)
  // 5000 ms is past the 3000 ms in which a page may still be coming, so the next touch counts.
  jest.advanceTimersByTime(5000)
  act(noteTouch)
  expect(windows()).toEqual(shown)
  // The touch has already removed this page, and its late end must not disturb the next one.
  await close()
  const closeNext = await openPage()
  expect(windows()).toEqual(away)
  await closeNext()
})

test('whoever waits for a page that has gone without a word hears of its end with that touch', async () => {
  jest.useFakeTimers()
  const { promise, resolve } = Promise.withResolvers<string>()
  const end = jest.fn(() => resolve('gone'))
  const result = whilePhoneShows(() => promise, end)
  bench.appState('inactive')
  jest.advanceTimersByTime(5000)
  // The return counts as a move too, so the touch right after it comes 0 ms later and ends
  // nothing, though the page was opened 5000 ms ago.
  bench.appState('active')
  // The second of a double press on the phone's own question
  noteTouch()
  expect(end).not.toHaveBeenCalled()
  jest.advanceTimersByTime(5000)
  noteTouch()
  expect(await result).toBe('gone')
})

test('the screen reader is held in the uppermost dialog', () => {
  const draw = (visible: boolean) => (
    <AboveModals isDialog>
      <ModalAbove visible={visible} />
    </AboveModals>
  )
  const { rerender } = render(draw(true))
  expect(windows().map(([isModal]) => isModal)).toEqual([false, true])
  rerender(draw(false))
  expect(windows()).toEqual([[true, true]])
})
