/*
 * Runs the same calls with the engine's own methods and then with the replacements, and compares
 * the results.
 */
import { arrayCopies, installArrayCopies } from './index.native'

test('a phone without them gets the copies of lists that browsers have', () => {
  const list = [3, 1, 2]
  const copy = () => [
    list.toReversed(),
    list.toSorted(),
    list.toSorted((one, other) => other - one),
    list.toSpliced(1, 1),
    list.toSpliced(1, 0, 7, 8),
    list.with(0, 5),
    list.with(-1, 5),
  ]
  const browsers = copy()
  const names = Object.keys(arrayCopies)
  // Kept so that the engine's methods can be put back for whatever runs later.
  const own = names.map(name => Object.getOwnPropertyDescriptor(Array.prototype, name))
  for (const name of names) Reflect.deleteProperty(Array.prototype, name)
  try {
    // Shows that the methods are really gone, so the next results come from the replacements.
    expect(copy).toThrow(TypeError)
    installArrayCopies()
    expect(copy()).toEqual(browsers)
    expect(list).toEqual([3, 1, 2])
  } finally {
    names.forEach((name, index) => {
      Object.defineProperty(Array.prototype, name, own[index] ?? {})
    })
  }
})
