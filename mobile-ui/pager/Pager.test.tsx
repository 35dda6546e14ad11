/*
 * Turns the pager both ways: by scrolling its row, and by a new `page` from `Tour`.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { Text } from 'react-native'
import { Pager } from './Pager'

function Tour() {
  const [page, setPage] = useState(0)
  return (
    <>
      <Pager
        count={3}
        page={page}
        onTurn={setPage}
        label="tour"
        renderPage={index => <Text>{`Page ${index + 1}`}</Text>}
      />
      <Text onPress={() => setPage((page + 1) % 3)}>{`${page + 1} of 3`}</Text>
    </>
  )
}

const width = 400

test('a page that is swiped into view is told, and one that is asked for is turned to', () => {
  // The test DOM has no layout, so window and row are both given 400. The pager ignores scrolls
  // while the row's width is more than 1 off its own.
  jest.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(width)
  jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(width)
  fireEvent(window, new Event('resize'))
  render(<Tour />)
  const row = screen.getByTestId('tour')
  // 240 of 400 is 0.6, which rounds to the second page.
  fireEvent.scroll(row, { target: { scrollLeft: 0.6 * width } })
  fireEvent.click(screen.getByText('2 of 3'))
  expect(row.scrollLeft).toBe(2 * width)
  fireEvent.scroll(row)
  fireEvent.click(screen.getByText('3 of 3'))
  expect(row.scrollLeft).toBe(0)
})
