/*
 * Checks with fake timers when a wanted modal may open on a phone with sheets: only after the last
 * page change has settled, and not while one of the phone's own pages shows. Each wait is split in
 * two, to prove that the modal is still closed shortly before the slide's 700 ms are over and open
 * once they are.
 */
import { whilePhoneShows } from '@qv/platform/aboveModals/phonePages'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { OverlayStack } from '../overlay/OverlayStack'
import { PhoneModal } from './PhoneModal'

// Without sheets no slide is noted and a modal opens at once, so the waits below would have
// nothing to measure.
jest.mock('@qv/platform/sheets', () => ({ hasSheets: true }))

/**
 * The first step can end a slide; the render after it sets a timer of 0 ms to open the modal,
 * which the second step runs.
 */
function wait(ms: number) {
  act(() => jest.advanceTimersByTime(ms))
  // For what only begins now
  act(() => jest.advanceTimersByTime(0))
}
const waitLong = () => wait(5000)
const isOpen = () => screen.queryByText('This one') !== null

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('on iPhones a modal waits until no page slides any more', () => {
  const question = (
    <PhoneModal>
      <Text>This one</Text>
    </PhoneModal>
  )
  const beside = <OverlayStack>{null}</OverlayStack>
  const { container } = renderScreens({ Home: null, Form: question, News: null }, { beside })
  waitLong()
  act(() => container.navigate('Form'))
  wait(600)
  expect(isOpen()).toBe(false)
  wait(100)
  expect(isOpen()).toBe(true)

  act(() => container.navigate('News'))
  waitLong()
  act(() => container.goBack())
  wait(600)
  // Left again while it waits
  act(() => container.navigate('News'))
  // The slide is long over by now, so what keeps the modal closed is that `Form` is out of view.
  waitLong()
  expect(isOpen()).toBe(false)
  act(() => container.goBack())
  wait(600)
  expect(isOpen()).toBe(false)
  wait(100)
  expect(isOpen()).toBe(true)
  act(() => container.goBack())
  waitLong()
  expect(isOpen()).toBe(false)
})

test('on iPhones none opens below a page of the phone', async () => {
  const draw = (visible: boolean) => (
    <OverlayStack>
      <PhoneModal visible={visible}>
        <Text>This one</Text>
      </PhoneModal>
    </OverlayStack>
  )
  const { rerender } = render(draw(false))
  const { promise, resolve } = Promise.withResolvers<void>()
  act(() => void whilePhoneShows(() => promise))
  rerender(draw(true))
  waitLong()
  expect(isOpen()).toBe(false)
  await act(async () => resolve())
  // The end of the phone's page counts as a slide of its own, so the 700 ms begin here, however
  // long the page was open.
  wait(600)
  expect(isOpen()).toBe(false)
  waitLong()
  expect(isOpen()).toBe(true)
})
