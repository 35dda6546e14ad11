import { randomUUID } from 'node:crypto'
import type { World } from '../world.ts'

type Queue = {
  name: string
  /** Anything but "open" and "waitList" lets everybody in. */
  status: string
  /** How many can order at once */
  places: number
  /** In milliseconds; null leaves it to the app. */
  pollingPeriod: number | null
}

const start = () => ({
  queue: { name: 'checkout', status: 'open', places: 1000, pollingPeriod: 5000 } as Queue,
  /** Ids, whoever came first before the others */
  tickets: [] as string[],
})
export const waitingRoom = (world: World) => world.get(start)

export function takeTicket(world: World): string {
  const id = randomUUID()
  waitingRoom(world).tickets.push(id)
  return id
}

/** False when nobody has this ticket, or no longer. */
export function returnTicket(world: World, id: string): boolean {
  const { tickets } = waitingRoom(world)
  const place = tickets.indexOf(id)
  if (place >= 0) tickets.splice(place, 1)
  return place >= 0
}

/** How a ticket stands: it is served as soon as enough of those before it have been given back. */
export function readTicket(world: World, id: string) {
  const { queue, tickets } = waitingRoom(world)
  const place = tickets.indexOf(id)
  if (place < 0) return undefined
  const ahead = place - queue.places + 1
  return {
    id,
    queueName: queue.name,
    queueStatus: queue.status,
    ticketStatus: ahead > 0 ? 'waiting' : 'served',
    /** In minutes */
    waitTime: Math.max(0, ahead) * 2,
    pollingPeriod: queue.pollingPeriod,
  }
}
