import { act, fireEvent, render } from '@testing-library/react'
import { ProductPicture } from './ProductPicture'

test('a picture that has not come in a tunnel comes after it', () => {
  render(<ProductPicture uri="https://pictures.example/serum.png" />)
  const picture = () => document.querySelector('img')
  act(() => bench.network(false))
  fireEvent.error(picture() as HTMLImageElement)
  expect(picture()).toBeNull()
  act(() => bench.network(true))
  expect(picture()?.src).toBe('https://pictures.example/serum.png')
})
