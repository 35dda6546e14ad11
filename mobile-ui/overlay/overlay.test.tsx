/*
 * Checks the overlay stack from the store to the screen: which entry is in view, where the
 * keyboard focus goes, what Escape does, and that an entry is taken away without its neighbours.
 * Some tests draw a page inside `OverlayStack` and change the store within `act`, so that React
 * has drawn the result before it is read; others read the store alone.
 */
import { backKey } from '@qv/platform/backKey'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { Pressable, Text } from 'react-native'
import { Heading } from '../base/Heading'
import { CloseButton } from '../header/HeaderButtons'
import { PageBusy } from '../page/PageBusy'
import { ActivityIndicatorOverlay } from './ActivityIndicatorOverlay'
import { addAlpha } from './addAlpha'
import { OverlayStack } from './OverlayStack'
import { createOverlay, OverlayStyle, useOverlayStore } from './overlayStore'
import { showOverlay } from './showOverlay'

const { pushOverlay, pushOverlayComponent, popOverlay, removeOverlay, clearOverlays } =
  useOverlayStore.getState()

/**
 * Its tick is local state, lost if the component is unmounted, so a tick that is still there
 * proves that an overlay was only hidden.
 */
function Box({ name }: { name: string }) {
  const [ticked, setTicked] = useState(false)
  return (
    <Pressable role="checkbox" aria-checked={ticked} onPress={() => setTicked(!ticked)}>
      <Text>{name}</Text>
    </Pressable>
  )
}

function Broken(): never {
  throw new Error('No texts')
}

const show = () =>
  render(
    <OverlayStack>
      <Box name="Page" />
    </OverlayStack>,
  )

/**
 * Queries by role skip what is hidden from screen readers, so an overlay that waits with `display:
 * 'none'` is not in this list.
 */
const dialogs = () => screen.queryAllByRole('dialog').map(it => it.textContent)
const box = (name: string) => screen.getByRole('checkbox', { name })

/**
 * Sends the key to whatever has the focus. `fireEvent.keyDown` gives false when a handler
 * prevented the default, and then no keyup follows.
 */
const press = (key: string, options = {}) => {
  const target = document.activeElement ?? document.body
  if (fireEvent.keyDown(target, { key, ...options })) fireEvent.keyUp(target, { key, ...options })
}

// The store belongs to the module and outlives each render; without this, entries would leak into
// the next test.
beforeEach(() => act(clearOverlays))

test('only the top entry is in view, and those below come back as they were left', () => {
  show()
  const sheet = createOverlay(<Text>Sheet</Text>, OverlayStyle.BottomFullWidth)
  act(() => pushOverlayComponent(<Box name="Alert" />))
  fireEvent.click(box('Alert'))
  act(() => pushOverlay(sheet))
  act(() => pushOverlayComponent(<Text>Prompt</Text>))
  expect(dialogs()).toEqual(['Prompt'])
  act(() => removeOverlay(sheet.id))
  expect(dialogs()).toEqual(['Prompt'])
  act(popOverlay)
  expect(dialogs()).toEqual(['Alert'])
  expect(box('Alert').getAttribute('aria-checked')).toBe('true')
  act(popOverlay)
  // The stack is already empty here: the first pop took "Prompt" and the second "Alert". One more
  // has to leave it empty without failing.
  act(popOverlay)
  expect(dialogs()).toEqual([])
})

test('an overlay holds the keyboard, and gives it back', () => {
  show()
  act(() => box('Page').focus())
  const content = [
    <Heading key={0}>Question</Heading>,
    <Box key={1} name="A" />,
    <Box key={2} name="B" />,
  ]
  act(() => pushOverlayComponent(content))
  // The focus starts on the dialog itself, which its heading names. From there Shift+Tab wraps
  // round to the last box, and Tab from the last one to the first.
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Question' }))
  press('Tab', { shiftKey: true })
  expect(document.activeElement).toBe(box('B'))
  press('Tab')
  expect(document.activeElement).toBe(box('A'))
  act(popOverlay)
  expect(document.activeElement).toBe(box('Page'))
})

// The numbers are the calls expected after one Escape: of the overlay's own `close`, then of the
// page's `leave`.
test.each([
  ['a sheet with a way to close it', OverlayStyle.BottomFullWidth, true, 1, 0],
  ['a question that needs an answer', OverlayStyle.Alert, false, 0, 0],
  ['a busy page, which can be left', OverlayStyle.Transparent, false, 0, 1],
])('Escape on %s', (_, style, canClose, closed, left) => {
  const leave = jest.fn(() => true)
  const close = jest.fn()
  // Stands for the page below. Its handler is reached only when the overlay's own returns false,
  // as the transparent style does with no way out registered.
  const page = backKey.onPress(leave)
  show()
  act(() => pushOverlayComponent(canClose ? <CloseButton pressHandler={close} /> : null, style))
  press('Escape')
  expect(close).toHaveBeenCalledTimes(closed)
  expect(leave).toHaveBeenCalledTimes(left)
  act(popOverlay)
  press('Escape')
  expect(leave).toHaveBeenCalledTimes(left + 1)
  page.remove()
})

test('one that breaks goes alone', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {})
  show()
  act(() => pushOverlayComponent(<Text>Terms</Text>))
  act(() => pushOverlayComponent(<Broken />))
  // The boundary inside the overlay removes by id, so the entry below "Broken" stays and comes
  // into view.
  expect(dialogs()).toEqual(['Terms'])
  // `getByRole` throws when nothing matches, so this line alone checks that the page is still
  // drawn.
  box('Page')
  await waitFor(() => expect(report.mock.lastCall?.[0]).toMatch('could not be drawn'))
  report.mockRestore()
})

test('the first answer takes its own overlay away, and counts alone', () => {
  const [retry, cancel] = [jest.fn(), jest.fn()]
  let answers: (() => void)[] = []
  showOverlay(answer => {
    answers = [answer(retry), answer(cancel)]
    return 'Question'
  })
  // Lies above the question, so the question's answer must remove by id: taking off the top entry
  // would remove "Busy" instead.
  const close = showOverlay(() => 'Busy')
  // Runs retry, cancel, retry, cancel. The first closes the question, and the other three find it
  // closed and do nothing.
  for (const answer of [...answers, ...answers]) answer()
  expect([retry.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 0])
  expect(useOverlayStore.getState().overlays).toMatchObject([{ overlayComponent: 'Busy' }])
  close()
  expect(useOverlayStore.getState().overlays).toEqual([])
})

test('a busy app says so to screen readers', () => {
  render(
    <OverlayStack>
      <ActivityIndicatorOverlay />
    </OverlayStack>,
  )
  // The dialog has no heading; its name comes from the ring, which carries the dialog's `titleId`
  // and the label "Loading".
  screen.getByRole('dialog', { name: 'Loading' })
})

test('two busy indicators at once leave each by itself', () => {
  const { rerender } = render([
    <ActivityIndicatorOverlay key={1} />,
    <ActivityIndicatorOverlay key={2} />,
  ])
  const [first] = useOverlayStore.getState().overlays
  // Key 1 stays mounted and keeps its entry, while key 2 unmounts and its effect's cleanup removes
  // the other one.
  rerender([<ActivityIndicatorOverlay key={1} />])
  expect(useOverlayStore.getState().overlays).toEqual([first])
  rerender([])
  expect(useOverlayStore.getState().overlays).toEqual([])
})

test('a busy page does not cover the one that has opened above it', () => {
  const { container } = renderScreens({ Busy: <PageBusy label="busy" />, Above: null })
  const count = () => useOverlayStore.getState().overlays.length
  expect(count()).toBe(1)
  act(() => container.navigate('Above'))
  expect(count()).toBe(0)
  act(() => container.goBack())
  expect(count()).toBe(1)
})

// The share is rounded to a whole number of 255: 0.85 gives 216.75, so 217, which is D9. Alphas
// outside 0 to 1 are clamped, and 0 is padded to two digits.
test.each([
  ['#252525', 0.7, '#252525B3'],
  ['FFFFFF', 0.85, '#FFFFFFD9'],
  ['#252525', 1.5, '#252525FF'],
  ['#252525', -1, '#25252500'],
])('%s with an alpha of %d is %s', (color, alpha, result) => {
  expect(addAlpha(color, alpha)).toBe(result)
})
