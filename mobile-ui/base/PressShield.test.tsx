/*
 * Measures how long a shield lies over a page, a question or a panel that has just come into view.
 * Shields are found by aria-hidden in the document, and fake timers move the clock to just before
 * and just after the end of a pause. Overlays go through the one store that OverlayStack draws, or
 * through PhoneModal.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, render } from '@testing-library/react'
import { Text } from 'react-native'
import { PhoneModal } from '../modal/PhoneModal'
import { OverlayStack } from '../overlay/OverlayStack'
import { createOverlay, OverlayStyle, useOverlayStore } from '../overlay/overlayStore'
import { boundedScreen } from '../page/ScreenBoundary'

const { pushOverlay, popOverlay, clearOverlays } = useOverlayStore.getState()

/** What each shield lies in */
const shielded = () =>
  [...document.querySelectorAll('[aria-hidden=true]')].map(it => it.parentElement?.textContent)
/**
 * The act lets React draw what the timers have set before the next expectation reads the document.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
/** The time counts from the first frame that shows it. */
const frame = 16

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  // The store outlives a test, so an overlay left open would show up in the next one.
  act(clearOverlays)
  jest.useRealTimers()
})

test('a page takes no press for 300 ms, also when it comes back into view', () => {
  const { container } = renderScreens({
    Home: boundedScreen({ children: <Text>Home</Text> }),
    Above: null,
  })
  // With the first frame at 16 ms the pause ends at 316: after 299 the shield is still there, and
  // the next 17 bring its end.
  wait(299)
  expect(shielded()).toHaveLength(1)
  wait(1 + frame)
  expect(shielded()).toEqual([])
  act(() => container.navigate('Above'))
  // The first pause was over, so a shield here shows that coming back starts a new one.
  act(() => container.goBack())
  expect(shielded()).toHaveLength(1)
  wait(300 + frame)
  expect(shielded()).toEqual([])
})

test('a question takes none for 600 ms, also when it comes back from below another', () => {
  render(<OverlayStack>{null}</OverlayStack>)
  act(() => pushOverlay(createOverlay(<Text>Sure?</Text>)))
  wait(599)
  expect(shielded()).toEqual(['Sure?'])
  wait(1 + frame)
  expect(shielded()).toEqual([])
  // The second question stays until its own pause has passed. The shield found after it closes
  // therefore belongs to the first, whose pause has begun again.
  act(() => pushOverlay(createOverlay(<Text>Really?</Text>)))
  wait(600 + frame)
  act(popOverlay)
  expect(shielded()).toEqual(['Sure?'])
})

test('what lay below a question takes none for 300 ms, also when the page is busy at once', () => {
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  act(() => pushOverlay(createOverlay(<Text>Sure?</Text>)))
  // Both changes lie in one act, so React draws them together and the page is never seen free in
  // between.
  act(() => {
    popOverlay()
    pushOverlay(createOverlay(<Text>Busy</Text>, OverlayStyle.Transparent))
  })
  wait(100)
  act(popOverlay)
  expect(container.querySelectorAll('[aria-hidden=true]')).toHaveLength(1)
  // The pause counts from the closing of the question and runs on under the busy sign: 100 + 200 +
  // 16 makes 316. Had it begun again when the sign went, a shield would still be here.
  wait(200 + frame)
  expect(shielded()).toEqual([])
})

test('what lay below a panel takes none for 300 ms', () => {
  const draw = (visible: boolean) => (
    <OverlayStack>
      <PhoneModal visible={visible} />
    </OverlayStack>
  )
  const { rerender } = render(draw(true))
  wait(600 + frame)
  expect(shielded()).toEqual([])
  // Closing the panel brings what lay below into view, and the shield is now its own.
  rerender(draw(false))
  expect(shielded()).toHaveLength(1)
  wait(300 + frame)
  expect(shielded()).toEqual([])
})

test('a busy sign shields its panel alone', () => {
  render(<OverlayStack>{null}</OverlayStack>)
  act(() => pushOverlay(createOverlay(<Text>Busy</Text>, OverlayStyle.Transparent)))
  const [shield] = document.querySelectorAll('[aria-hidden=true]')
  expect(shield?.closest('[role=dialog]')).not.toBeNull()
})

test.each([
  [false, ['Panel']],
  // It presses where an element lies.
  [true, []],
])('a panel, with a screen reader: %s', (screenReader, expected) => {
  // Set before the render, because PressShield reads it while drawing.
  bench.phone({ screenReader })
  render(
    <PhoneModal>
      <Text>Panel</Text>
    </PhoneModal>,
  )
  expect(shielded()).toEqual(expected)
})
