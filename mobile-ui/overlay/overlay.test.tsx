import { act, render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { ActivityIndicatorOverlay } from './ActivityIndicatorOverlay'
import { addAlpha } from './addAlpha'
import { Overlay } from './Overlay'
import { createOverlay, OverlayStyle, useOverlayStore } from './overlayStore'

const TopOverlay = () => {
  const top = useOverlayStore(s => s.overlays.at(-1))
  return top ? <Overlay overlay={top} /> : null
}

const { pushOverlay, pushOverlayComponent, popOverlay, removeOverlay, clearOverlays } =
  useOverlayStore.getState()

beforeEach(clearOverlays)

test('draws only the top entry, and those below again when it has gone', () => {
  const { container } = render(<TopOverlay />)
  const sheet = createOverlay(<Text>Sheet</Text>, OverlayStyle.BottomFullWidth)
  act(() => pushOverlayComponent(<Text>Alert</Text>))
  act(() => pushOverlay(sheet))
  act(() => pushOverlayComponent(<Text>Prompt</Text>))
  expect(container.textContent).toBe('Prompt')
  act(() => removeOverlay(sheet.id))
  expect(container.textContent).toBe('Prompt')
  act(popOverlay)
  expect(container.textContent).toBe('Alert')
  act(popOverlay)
  act(popOverlay)
  expect(container.textContent).toBe('')
})

test('two busy indicators at once leave each by itself', () => {
  const { rerender } = render([
    <ActivityIndicatorOverlay key={1} />,
    <ActivityIndicatorOverlay key={2} />,
  ])
  render(<TopOverlay />)
  const [first] = useOverlayStore.getState().overlays
  rerender([<ActivityIndicatorOverlay key={1} />])
  expect(useOverlayStore.getState().overlays).toEqual([first])
  expect(screen.getByTestId('loading-indicator')).toBeTruthy()
  rerender([])
  expect(screen.queryByTestId('loading-indicator')).toBeNull()
})

test.each([
  ['#252525', 0.7, '#252525B3'],
  ['FFFFFF', 0.85, '#FFFFFFD9'],
  ['#252525', 1.5, '#252525FF'],
  ['#252525', -1, '#25252500'],
])('%s with an alpha of %d is %s', (color, alpha, result) => {
  expect(addAlpha(color, alpha)).toBe(result)
})
