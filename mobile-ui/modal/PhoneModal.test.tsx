/*
 * Follows a modal on `Form` through a visit to `News`: its text is there at first, gone while the
 * other page is in front, and back after `goBack`.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { PhoneModal } from './PhoneModal'

test('a modal makes way for another page, and is there again afterwards', () => {
  const question = (
    <PhoneModal aria-label="Which one?">
      <Text>This one</Text>
    </PhoneModal>
  )
  const { container } = renderScreens({ Form: question, News: null })
  expect(screen.getByText('This one')).toBeTruthy()
  act(() => container.navigate('News'))
  expect(screen.queryByText('This one')).toBeNull()
  act(() => container.goBack())
  expect(screen.getByText('This one')).toBeTruthy()
})
