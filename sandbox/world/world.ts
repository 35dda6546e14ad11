/**
 * The records of one running sandbox. Whoever owns some has a function that makes them as they are
 * at the start; `world.get(thatFunction)` calls it once and hands out the same records from then
 * on, so what a request changes, the next request sees.
 *
 *     const noCarts = () => new Map<string, Cart>()
 *     export const carts = (world: World) => world.get(noCarts)
 */
export class World {
  #records = new Map<(world: World) => unknown, unknown>()

  get<T>(start: (world: World) => T): T {
    if (!this.#records.has(start)) this.#records.set(start, start(this))
    return this.#records.get(start) as T
  }

  /** Everything as at the start. */
  reset() {
    this.#records.clear()
  }
}
