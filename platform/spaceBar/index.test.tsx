/*
 * Sends key events to a checkbox that React Native draws as a div, and checks both the press and
 * the scrolling.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { Pressable } from 'react-native'
import { pressWithSpaceBar } from '.'

test('the space bar ticks a box once, however long it is held', () => {
  pressWithSpaceBar()
  const tick = jest.fn()
  render(<Pressable role="checkbox" aria-checked={false} onPress={tick} />)
  const box = screen.getByRole('checkbox')
  // `fireEvent` returns false once a listener has called `preventDefault`.
  const isUnused = fireEvent.keyDown(box, { key: ' ' })
  fireEvent.keyDown(box, { key: ' ', repeat: true })
  expect(tick).toHaveBeenCalledTimes(1)
  // Else the page scrolls as well.
  expect(isUnused).toBe(false)
})
