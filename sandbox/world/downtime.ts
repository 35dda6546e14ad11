import type { World } from './world.ts'

/** When nothing can be ordered, in milliseconds since 1970 */
export type Downtime = { start: number; end: number; message?: string }

const none = () => new Map<string, Downtime>()
/** By country; "" stands for all of them. */
export const downtimes = (world: World) => world.get(none)

export const downtimeOf = (world: World, country: string) =>
  downtimes(world).get(country) ?? downtimes(world).get('')

export function isClosed(world: World, country: string): boolean {
  const { start = 0, end = 0 } = downtimeOf(world, country) ?? {}
  return start <= Date.now() && Date.now() < end
}
