import type { World } from './world.ts'

export type Fault = {
  /** Hits every request whose path begins so. */
  path: string
  method?: string
  /** Only requests whose body contains this text, such as the name of a CMS content type. */
  contains?: string
  status?: number
  body?: unknown
  /** Hangs up without an answer. */
  drop?: boolean
  /** Milliseconds; alone it makes the real answer late. */
  delay?: number
  /** The service does what it is asked, and only its answer breaks. */
  after?: boolean
  /** It does so only that many milliseconds after its answer has broken. */
  later?: number
  /** How often; until the faults are deleted when absent. */
  times?: number
}

const none = (): Fault[] => []
export const faults = (world: World) => world.get(none)

/** The fault that hits a request, with one of its times used up. */
export async function takeFault(
  world: World,
  request: { method: string; path: string; text: () => Promise<string> },
): Promise<Fault | undefined> {
  for (const fault of faults(world)) {
    if (fault.times === 0 || !request.path.startsWith(fault.path)) continue
    if (fault.method && fault.method.toUpperCase() !== request.method) continue
    if (fault.contains && !(await request.text()).includes(fault.contains)) continue
    if (fault.times) fault.times -= 1
    return fault
  }
  return undefined
}
