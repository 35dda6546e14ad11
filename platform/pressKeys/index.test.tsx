/*
 * Fires key events at rendered elements to check that the document's listeners turn each key into
 * a single press.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { Pressable, Text } from 'react-native'
import { pressWithKeys } from '.'

// Once for the whole file: every call adds new listeners to the document, and a second one for
// Enter would follow a link twice.
beforeAll(pressWithKeys)

test('the space bar ticks a box once, however long it is held', () => {
  const tick = jest.fn()
  render(<Pressable role="checkbox" aria-checked={false} onPress={tick} />)
  const box = screen.getByRole('checkbox')
  // `fireEvent` gives false when a listener has called `preventDefault`.
  const isUnused = fireEvent.keyDown(box, { key: ' ' })
  fireEvent.keyDown(box, { key: ' ', repeat: true })
  expect(tick).toHaveBeenCalledTimes(1)
  // Else the page scrolls as well.
  expect(isUnused).toBe(false)
})

test.each([Pressable, Text])('Enter follows a link once, whatever it is made of', Link => {
  const follow = jest.fn()
  render(<Link role="link" onPress={follow} />)
  const link = screen.getByRole('link')
  fireEvent.keyDown(link, { key: 'Enter' })
  fireEvent.keyDown(link, { key: 'Enter', repeat: true })
  fireEvent.keyUp(link, { key: 'Enter' })
  expect(follow).toHaveBeenCalledTimes(1)
})
