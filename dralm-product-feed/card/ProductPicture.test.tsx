/*
 * Checks when a picture that failed is tried again, with `bench` playing the changes of network
 * and app state.
 */
import { act, fireEvent, render, waitFor } from '@testing-library/react'
import { ProductPicture } from './ProductPicture'

test('a picture that has not come in a tunnel comes after it', () => {
  render(<ProductPicture uri="https://pictures.example/serum.png" />)
  // Looked up anew each time, because a retry puts another element in place of the old one.
  const picture = () => document.querySelector('img')
  act(() => bench.network(false))
  fireEvent.error(picture() as HTMLImageElement)
  expect(picture()).toBeNull()
  act(() => bench.network(true))
  expect(picture()?.src).toBe('https://pictures.example/serum.png')
})

test.each([
  ['before', true],
  ['after', false],
])(
  'a picture that a locked phone cut off comes, if it says so %s the return',
  async (_, isKnown) => {
    render(<ProductPicture uri="https://pictures.example/serum.png" />)
    const picture = () => document.querySelector('img')
    // The old element is held on to, so that its failure can be reported before or after the
    // return; either way it must be gone and a new picture must stay.
    const first = picture() as HTMLImageElement
    act(() => bench.appState('background'))
    if (isKnown) fireEvent.error(first)
    act(() => bench.appState('active'))
    await waitFor(() => expect(first.isConnected).toBe(false))
    fireEvent.error(first)
    await waitFor(() => expect(picture()?.src).toBe('https://pictures.example/serum.png'))
  },
)

test('a picture that is there stays through a return', async () => {
  render(<ProductPicture uri="https://pictures.example/serum.png" />)
  const picture = document.querySelector('img') as HTMLImageElement
  fireEvent.load(picture)
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  // Gives a delayed replacement time to happen; without the wait the check could pass too early.
  await act(() => new Promise(resolve => setTimeout(resolve)))
  expect(picture.isConnected).toBe(true)
})
