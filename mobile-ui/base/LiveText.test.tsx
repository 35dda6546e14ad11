/*
 * Checks what LiveText and FailureMessage send to the screen reader, in which order, and that a
 * covered screen sends nothing. The calls add up over the whole test, so each expectation includes
 * the earlier ones.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { FailureMessage } from '../page/FailureMessage'
import { LiveText } from './LiveText'

const said = () => bench.calls('screenReader').map(({ args }) => args[0])

function Order() {
  const [count, setCount] = useState(1)
  return (
    <>
      <LiveText>{String(count)}</LiveText>
      <button type="button" onClick={() => setCount(count + 1)} />
      {count === 3 && <FailureMessage text="No more than 2" />}
    </>
  )
}

test('a phone says what changes and what goes wrong, but not what was there or lies below', () => {
  const { container } = renderScreens({ Order, Other: null })
  const button = screen.getByRole('button')
  // The 1 was there from the start, so it is not said.
  expect(said()).toEqual([])
  fireEvent.click(button)
  fireEvent.click(button)
  expect(said()).toEqual(['2', '3', 'No more than 2'])

  act(() => container.navigate('Other'))
  // The order is covered now; a 4 said from there would make the length four.
  fireEvent.click(button)
  expect(said()).toHaveLength(3)
})
