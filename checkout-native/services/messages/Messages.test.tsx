/*
 * Checks the messages through the rendered list and through the store behind it. That store
 * outlives a test, so each test empties it first.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { Messages } from './Messages'
import { addMessage, clearMessages, setMessages, useMessageStore } from './messageStore'

const shown = () =>
  screen.queryAllByTestId('checkout-message-text').map(({ textContent }) => textContent)

// The two equal texts prove that closing goes by number, not by text. With numbers n to n+3 in
// order of adding, the first button closes n+1, the upper error, so n and n+2 now lead the store.
test('a screen shows the messages of its category, errors first, until they are closed', () => {
  setMessages([])
  addMessage('Closing soon', 'INFO', 'CHECKOUT')
  addMessage('Sold out', 'ERROR', 'CHECKOUT')
  addMessage('Sold out', 'ERROR', 'CHECKOUT')
  addMessage('Elsewhere', 'ERROR', 'CART')
  render(<Messages category="CHECKOUT" />)
  expect(shown()).toEqual(['Sold out', 'Sold out', 'Closing soon'])
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' })[0] as Element)
  expect(shown()).toEqual(['Sold out', 'Closing soon'])
  const [first, second] = useMessageStore.getState().messages
  expect(Number(second?.ord)).toBe(Number(first?.ord) + 2)
})

test('clears some categories, or all', () => {
  setMessages([])
  addMessage('One', 'ERROR', 'CART')
  addMessage('Two', 'ERROR', 'CHECKOUT')
  clearMessages(['CART'])
  expect(useMessageStore.getState().messages).toHaveLength(1)
  clearMessages([])
  expect(useMessageStore.getState().messages).toEqual([])
})
