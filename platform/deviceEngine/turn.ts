import type {
  DeviceReference,
  EngineAnswer,
  EngineCommand,
  EngineEventName,
  EngineEvents,
} from './contract'
import type { Change, Device, DeviceEvent } from './device'
import type { Fault } from './faults'

/** The devices around the phone and what the engine has to do with them, as plain data. */
export type World = {
  bluetooth: boolean
  /** The app may use Bluetooth. */
  isPermitted: boolean
  devices: Device[]
  links: Record<string, Link>
  scan?: { names: readonly string[]; number: number }
  scans: number
  tasks: Task[]
}

type Link = {
  stage: 'away' | 'connecting' | 'connected' | 'ready'
  /** The engine brings the link back by itself. */
  kept: boolean
  /** Calls of the app that wait for the link. */
  calls: number[]
  /** Raised when the link breaks, so that nothing of the old one goes on in the new one. */
  attempt: number
}

export type Task = { at: number } & (
  | { kind: 'discover'; deviceId: string; scan: number }
  | { kind: 'endScan'; scan: number }
  | { kind: 'connect'; deviceId: string; attempt: number }
  | { kind: 'retry'; deviceId: string }
  | { kind: 'giveUp'; deviceId: string; call: number }
  | {
      kind: 'answer'
      deviceId: string
      attempt: number
      call: number
      command: EngineCommand
      fault?: Fault
    }
  | { kind: 'reply'; deviceId: string; attempt: number; call: number; answer: EngineAnswer }
  | { kind: 'lose'; call: number }
  | { kind: 'tell'; deviceId: string; events: DeviceEvent[] }
  | { kind: 'flash'; deviceId: string; call: number; step: number }
  | { kind: 'restarted'; deviceId: string; call: number }
)

/** `Omit` for each member of a union by itself. */
export type DistributiveOmit<T, K extends PropertyKey> = T extends unknown ? Omit<T, K> : never

export type Output =
  | { [E in EngineEventName]: { event: E; value: EngineEvents[E] } }[EngineEventName]
  | { call: number; value: unknown }
  | { call: number; error: string }

/** One step of the world: what it has become so far, and what has come out. */
export type Turn = { world: World; now: number; out: Output[] }

export const createWorld = (devices: Device[], bluetooth: boolean): World => ({
  bluetooth,
  isPermitted: true,
  devices,
  links: {},
  scans: 0,
  tasks: [],
})

export const findDevice = (turn: Turn, id: string) => turn.world.devices.find(it => it.id === id)

export function setWorld(turn: Turn, part: Partial<World>) {
  turn.world = { ...turn.world, ...part }
}

export function setDevice(turn: Turn, device: Device) {
  const devices = turn.world.devices.map(it => (it.id === device.id ? device : it))
  setWorld(turn, { devices })
}

export function setLink(turn: Turn, id: string, part: Partial<Link>) {
  const fresh: Link = { stage: 'away', kept: false, calls: [], attempt: 0 }
  const link = { ...(turn.world.links[id] ?? fresh), ...part }
  setWorld(turn, { links: { ...turn.world.links, [id]: link } })
}

export function removeLink(turn: Turn, id: string) {
  const { [id]: _, ...links } = turn.world.links
  setWorld(turn, { links })
}

export function later(turn: Turn, delay: number, task: DistributiveOmit<Task, 'at'>) {
  const due = { ...task, at: turn.now + delay } as Task
  setWorld(turn, { tasks: [...turn.world.tasks, due] })
}

export function emit<E extends EngineEventName>(turn: Turn, event: E, value: EngineEvents[E]) {
  turn.out.push({ event, value } as Output)
}

export const succeed = (turn: Turn, call: number, value?: unknown) =>
  void turn.out.push({ call, value })

export const fail = (turn: Turn, call: number, error: string) => void turn.out.push({ call, error })

export const reference = ({ id, name, address }: Device): DeviceReference => ({
  deviceId: id,
  deviceName: name,
  deviceAddress: address,
})

export const isReady = (turn: Turn, id: string) => turn.world.links[id]?.stage === 'ready'

/** Takes over what became of a device. What it tells is lost when nobody is connected. */
export function apply(turn: Turn, { device, events }: Change) {
  setDevice(turn, { ...device, sequence: device.sequence + events.length })
  if (!isReady(turn, device.id)) return
  events.forEach(({ name, payload }, index) => {
    emit(turn, 'onRealtimeDeviceEvent', {
      deviceId: device.id,
      eventType: 3,
      eventName: name,
      sequenceNumber: device.sequence + index + 1,
      payload,
    })
  })
}
