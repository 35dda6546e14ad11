import { act } from '@testing-library/react'

const soon = setTimeout

/** For tests with a made-up clock: lets it fly until something is there, but for what a sandbox needs to answer. */
export async function runUntil<Found>(find: () => Found): Promise<NonNullable<Found>> {
  for (let tenths = 0; tenths < 600; tenths++) {
    const found = find()
    if (found) return found
    await act(async () => {
      await jest.advanceTimersByTimeAsync(100)
      await new Promise(resolve => soon(resolve, 5))
    })
  }
  throw new Error(`Nothing for a minute: ${find}`)
}
