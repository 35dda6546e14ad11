/*
 * Checks that `sendCart` starts over when its question disappears unanswered, instead of taking
 * that for a yes or a no.
 */
import { noteChange } from '@qv/services/cart/changesUnderWay'
import { endSession } from '@qv/services/signIn/session'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { OverlayStack } from '../overlay/OverlayStack'
import { sendCart } from './sendCart'

test('a question that a failed sign-in takes away counts as not answered', async () => {
  render(<OverlayStack>{null}</OverlayStack>)
  void noteChange(Promise.resolve(), () => false)
  const goesOn = sendCart()
  await screen.findByText('Your cart is not up to date yet')

  // Kept pending, so the second round is still waiting for this change while the test checks that
  // no question is shown.
  let end = () => {}
  const next = new Promise<void>(resolve => {
    end = resolve
  })
  void noteChange(next, () => false)
  await act(endSession)
  expect(screen.queryByText('Your cart is not up to date yet')).toBeNull()
  await act(async () => end())
  fireEvent.click(await screen.findByText('Stay'))
  expect(await goesOn).toBe(false)
})
