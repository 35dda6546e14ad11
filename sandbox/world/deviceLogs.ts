import type { Person } from './people.ts'
import type { World } from './world.ts'

/** What a device has stored of its use, as it was sent. */
export type DeviceLog = {
  serialNumber: string
  firmwareVersion: string
  /** Unique on its device. */
  id: string
  /** 1: use of a head, 2: a treatment, 18: a session. */
  eventName: number
  payload: Record<string, unknown>
  /** What the app says about the run. */
  relatedData?: unknown
  receivedAt: string
}

const noLogs = () => new Map<string, DeviceLog[]>()

/** A person's logs, in the order in which they came. */
export const deviceLogsOf = (world: World, { accountNumber }: Person): DeviceLog[] =>
  world.get(noLogs).get(accountNumber) ?? []

/** A log may come again, after a lost answer or with more in it: it takes its earlier place. */
export function keepDeviceLog(world: World, person: Person, log: DeviceLog) {
  const logs = [...deviceLogsOf(world, person)]
  const place = logs.findIndex(it => it.serialNumber === log.serialNumber && it.id === log.id)
  logs.splice(place < 0 ? logs.length : place, place < 0 ? 0 : 1, log)
  world.get(noLogs).set(person.accountNumber, logs)
}
