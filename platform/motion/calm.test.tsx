/*
 * Renders the browser's moving view with three motions at once and reads the computed durations,
 * which tell which motions were kept, shortened or left out.
 */
import { render, screen } from '@testing-library/react'
import { MovingView } from '.'

const fades = { from: { opacity: 0 }, to: { opacity: 1 }, ms: 250 }
/**
 * It moves but comes to an end, so less motion keeps it at 1 ms. The endless turn is dropped,
 * which leaves "250ms, 1ms".
 */
const slides = { from: { transform: 'translateY(60px)' }, to: {}, ms: 300, delayMs: 4000 }
const turns = { from: { transform: 'rotate(0deg)' }, to: {}, ms: 1000, repeats: true }

afterEach(() => Reflect.deleteProperty(window, 'matchMedia'))

test.each([
  ['as usual', { isReduced: false }, '250ms, 300ms, 1000ms'],
  ['for people who want less motion', { isReduced: true }, '250ms, 1ms'],
  ['where it is essential to them', { isReduced: true, isEssential: true }, '250ms, 300ms, 1000ms'],
])('a view moves %s', (_, { isReduced, ...props }, times) => {
  window.matchMedia = jest.fn(() => ({ matches: isReduced }) as MediaQueryList)
  render(<MovingView testID="moving" motions={[fades, slides, turns]} {...props} />)
  expect(getComputedStyle(screen.getByTestId('moving')).animationDuration).toBe(times)
})
