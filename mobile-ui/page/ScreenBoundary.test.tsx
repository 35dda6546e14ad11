/*
 * Draws a page that throws inside the boundary, then gives it its data and presses Refresh.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { ScreenBoundary } from './ScreenBoundary'

/**
 * Without titles, reading the first one throws while `Page` is drawn.
 */
const content: { titles?: string[] } = {}
const Page = () => <Text>{(content.titles as string[])[0]}</Text>

test('a screen that breaks shows the error page, and comes back once it can be drawn', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const page = (
    <ScreenBoundary>
      <Page />
    </ScreenBoundary>
  )
  renderScreens({ page })
  screen.getByText('Something Went Wrong')

  content.titles = ['Your progress']
  fireEvent.click(screen.getByRole('button', { name: /Refresh/ }))
  // `drawAgain` waits for the content store to clear, hence `findByText`.
  await screen.findByText('Your progress')
})
