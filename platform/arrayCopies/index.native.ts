/**
 * Spreads the list and changes only the spread copy, so the list itself stays as it was. The keys
 * are the names under which the installer adds what Array.prototype lacks.
 */
export const arrayCopies = {
  toReversed(this: unknown[]) {
    return [...this].reverse()
  },
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare)
  },
  toSpliced(this: unknown[], ...change: [start: number, count: number, ...added: unknown[]]) {
    const copy = [...this]
    copy.splice(...change)
    return copy
  },
  with(this: unknown[], index: number, value: unknown) {
    const copy = [...this]
    // A negative index counts from the end: with(-1, 5) on [3, 1, 2] writes at 3 - 1 = 2 and gives
    // [3, 1, 5].
    copy[index < 0 ? copy.length + index : index] = value
    return copy
  },
}

/** Changed copies of lists, which React Native does not promise to have */
export function installArrayCopies() {
  // Properties defined this way are not enumerable, so a for...in loop over a list does not meet
  // them.
  for (const [name, value] of Object.entries(arrayCopies))
    if (!(name in Array.prototype))
      Object.defineProperty(Array.prototype, name, { value, configurable: true, writable: true })
}
