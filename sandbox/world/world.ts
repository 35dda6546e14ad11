/**
 * The records of one running sandbox. Each file beside this one exports a function that makes its
 * records as they are at the start (`people`); `world.get(people)` makes them once and hands out
 * the same ones from then on, so what a request changes, the next request sees.
 */
export class World {
  #records = new Map<() => unknown, unknown>()

  get<T>(start: () => T): T {
    if (!this.#records.has(start)) this.#records.set(start, start())
    return this.#records.get(start) as T
  }

  /** Everything as at the start. */
  reset() {
    this.#records.clear()
  }
}
