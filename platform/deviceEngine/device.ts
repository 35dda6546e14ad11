import { builtInTreatments } from './builtInTreatments'
import type { Payload } from './contract'
import type { Fault } from './faults'
import type { SerumReading } from './liveSamples'
import type { DeviceLog } from './logs'
import type { SessionRun } from './sessionRun'
import type { StoredTreatment, TreatmentRun } from './treatmentRun'

export type Line = 'facial' | 'body'

export const WakeStatus = { asleep: 0, awake: 1, onCharger: 2 } as const

/** One beauty device with its own memory. `now` is always the device's clock in milliseconds. */
export type Device = {
  id: string
  address: string
  /** As advertised; the app tells the line by its beginning. */
  name: string
  line: Line
  serialNumber: string
  odmCode: number
  /** The hash of the owner's account number; 64 "0" or 64 "F" when nobody owns the device. */
  owner: string
  firmware: Firmware
  /** Waits for new firmware and can do nothing else. */
  isDFUMode: boolean
  /** Starts anew and cannot be reached for a moment. */
  isRestarting: boolean
  battery: number
  wakeStatus: number
  dockedAt?: number
  /** "" when no head is attached. */
  head: string
  volume: number
  slots: StoredTreatment[]
  run?: TreatmentRun | SessionRun
  serum: SerumReading[]
  /** By the id of each head that was ever used. */
  headUse: Record<string, { seconds: number; treatments: number }>
  logs: DeviceLog[]
  sequence: number
  inReach: boolean
  foundAfter: number
  connectDelay: number
  /** How many of the next connections are refused. */
  refuses: number
  /** What goes wrong with the next commands. */
  faults: Fault[]
}

export type Firmware = {
  version: string
  /** There is a newer one. */
  available: boolean
  /**
   * What fails, until it is set otherwise: the question whether there is newer firmware, writing it
   * half way through, with a word or in silence, or the device's own check of what was written.
   */
  fails: 'never' | 'question' | 'writing' | 'silently' | 'check'
  /** The progress that an update reports, each from 0 to 1; it may repeat and fall. */
  progress: number[]
}

export type DeviceEvent = { name: number; payload: Payload }

/** What became of a device, and what it tells about it. */
export type Change = { device: Device; events: DeviceEvent[] }

/** A change that the device keeps to itself. */
export const silently = (device: Device, part: Partial<Device> = {}): Change => ({
  device: { ...device, ...part },
  events: [],
})

export type DeviceSetup = {
  line?: Line
  name?: string
  /** 'nobody', 'factory' (nobody either, but written as 64 "F") or the owner's hash. */
  owner?: string
} & Partial<Omit<Device, 'line' | 'name' | 'owner' | 'firmware' | 'run' | 'sequence'>> & {
    firmware?: Partial<Firmware>
  }

const ownerHashes: Record<string, string> = { nobody: '0'.repeat(64), factory: 'F'.repeat(64) }

const isBodyName = (name: string) => /^(OrvantaBodrix|QVBodrix)/.test(name)

/** `place` is the device's place in the list; whatever the setup leaves open follows from it. */
export function createDevice(setup: DeviceSetup, place: number): Device {
  const { line: givenLine, name: givenName, owner = 'nobody', firmware, ...rest } = setup
  const line = givenLine ?? (givenName && isBodyName(givenName) ? 'body' : 'facial')
  const name = givenName ?? (line === 'body' ? `QVBodrix B${place}` : `Glisane A${place}`)
  const number = String(place).padStart(4, '0')
  return {
    id: `5E1F0000-7C21-4B0A-9D10-00000000${number}`,
    address: `C4:7C:8D:00:${number.slice(0, 2)}:${number.slice(2)}`,
    name,
    line,
    // Body devices send a stray vertical tab in front of their serial number.
    serialNumber: line === 'body' ? `\u000bBK26${number}` : `GA26${number}`,
    odmCode: line === 'body' ? 0 : 1,
    owner: ownerHashes[owner] ?? owner,
    firmware: {
      version: '1.4.2',
      available: false,
      fails: 'never',
      progress: [0.1, 0.25, 0.4, 0.5, 0.65, 0.8, 0.92, 0.986, 0.992, 1],
      ...firmware,
    },
    isDFUMode: false,
    isRestarting: false,
    battery: 82,
    wakeStatus: WakeStatus.awake,
    head: line === 'facial' ? '0102' : '',
    volume: 15,
    slots: line === 'facial' ? builtInTreatments : [],
    serum: [{ from: 0, microampere: 420 }],
    headUse: {},
    logs: [],
    sequence: 0,
    inReach: true,
    foundAfter: 300 + place * 500,
    connectDelay: 600,
    refuses: 0,
    faults: [],
    ...rest,
  }
}

const msPerChargedPercent = 30_000

export function batteryLevel(device: Device, now: number) {
  if (device.dockedAt === undefined) return device.battery
  const charged = Math.floor((now - device.dockedAt) / msPerChargedPercent)
  return Math.min(100, device.battery + charged)
}
