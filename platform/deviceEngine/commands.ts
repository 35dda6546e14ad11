/*
 * Answers the packets that an app sends to a modelled device. `answerCommand` finds the operation
 * by the device's line and the packet's two numbers, then runs it. No state is kept here: an
 * operation gets the device and the time, and the caller must carry on with the device in the
 * answer. What cannot be done is refused with a status.
 */
import type { EngineCommand, Payload } from './contract'
import { batteryLevel, type Change, type Device, type Line, silently } from './device'
import { waitingLogs } from './logs'
import { beginSession, beginTreatment, canStart, pauseRun, resumeRun, stopRun } from './run'
import { findInSlot, putIntoSlot } from './slots'
import type { StoredTreatment } from './treatmentRun'

export const Status = { success: 0, unknownPacket: 1, invalidPayload: 2, invalidState: 3 } as const

export type Answer = Change & { status: number; payload: Payload }

type Operation = (device: Device, payload: Payload, now: number) => Answer

/**
 * The status is success whatever the change did, so an operation has to refuse before it calls
 * this.
 */
const answer = (change: Change, payload: Payload = {}): Answer => ({
  ...change,
  status: Status.success,
  payload,
})
const tell = (device: Device, payload: Payload) => answer(silently(device), payload)
const store = (device: Device, part: Partial<Device>) => answer(silently(device, part))
export const refuse = (device: Device, status: number): Answer => ({
  ...silently(device),
  status,
  payload: {},
})

const isTreatment = (value: unknown): value is StoredTreatment => {
  // Optional access lets a missing treatment fail the check instead of throwing. The length is
  // tested by itself because `every` is true for an empty list.
  const zones = (value as StoredTreatment | undefined)?.zones
  return Array.isArray(zones) && zones.length > 0 && zones.every(zone => zone.duration > 0)
}

const deviceClass = { facial: 0, body: 2 }

const deviceInfo: Operation = device =>
  tell(device, {
    rwmVersion: 3,
    deviceClass: deviceClass[device.line],
    odmCode: device.odmCode,
    orvantaDeviceFirmwareVersion: device.firmware.version,
    orvantaDeviceBootloaderVersion: '1.0.3',
    orvantaDeviceModelNumber: device.line === 'body' ? 'BK-2' : 'GA-1',
    orvantaDeviceSerialNumber: device.serialNumber,
    orvantaDeviceBatchNumber: '2026-03',
    orvantaDeviceName: device.name,
    bluetoothChipManufacturerId: 89,
    bluetoothChipModelNumber: 52832,
  })

const startedTreatment: Operation = (device, { definedTreatment }, now) => {
  // The payload is judged before the state, so a bad treatment sent to a device that cannot start
  // gets 2, not 3.
  if (!isTreatment(definedTreatment)) return refuse(device, Status.invalidPayload)
  if (!canStart(device)) return refuse(device, Status.invalidState)
  return answer(beginTreatment(device, definedTreatment, now))
}

const startedSession: Operation = (device, { duration, pauseDelay, relatedData }, now) => {
  if (typeof duration !== 'number' || duration <= 0) return refuse(device, Status.invalidPayload)
  if (!canStart(device)) return refuse(device, Status.invalidState)
  // A missing delay counts as 0, whereas a missing duration is refused.
  const delay = typeof pauseDelay === 'number' ? pauseDelay : 0
  return answer(beginSession(device, { duration, pauseDelay: delay, relatedData }, now))
}

/**
 * Both directions share this body. `commandName` has already chosen between them by the same
 * `pauseResumeState`, which is sent back in the answer.
 */
const pauseOrResume =
  (change: typeof pauseRun): Operation =>
  (device, { pauseResumeState }, now) =>
    device.run
      ? answer(change(device, now), { pauseResumeState })
      : refuse(device, Status.invalidState)

/**
 * `satisfies` checks each entry yet keeps the exact keys, from which `CommandName` is made.
 */
const operations = {
  readInfo: deviceInfo,
  readOwner: device => tell(device, { userIdShaHash: device.owner }),
  // Takes exactly 64 hexadecimal digits of either case and stores them as sent. A missing value
  // becomes the text "undefined" and fails the pattern.
  writeOwner: (device, { userIdShaHash }) =>
    /^[0-9a-f]{64}$/i.test(String(userIdShaHash))
      ? store(device, { owner: String(userIdShaHash) })
      : refuse(device, Status.invalidPayload),
  // The level is worked out for this moment and rounded down, so 57.9 is told as 57.
  readBattery: (device, _, now) =>
    tell(device, { batteryLevel: Math.floor(batteryLevel(device, now)) }),
  readWakeStatus: device => tell(device, { wakeStatus: device.wakeStatus }),
  flushLogs: device => tell(device, { queuedItemCount: waitingLogs(device).length }),
  pause: pauseOrResume(pauseRun),
  resume: pauseOrResume(resumeRun),
  // Not refused when nothing runs, unlike pause and resume.
  stop: (device, _, now) => answer(stopRun(device, now)),

  readHead: device => tell(device, { tcsHeadId: device.head }),
  writeSlot: (device, { treatmentSlot }) =>
    isTreatment(treatmentSlot)
      ? store(device, { slots: putIntoSlot(device.slots, treatmentSlot) })
      : refuse(device, Status.invalidPayload),
  // The attached head counts too, since one slot can hold treatments for different heads. Finding
  // none is answered as an invalid state.
  readSlot: (device, { slotNumber }) => {
    const treatmentSlot = findInSlot(device.slots, Number(slotNumber), device.head)
    return treatmentSlot ? tell(device, { treatmentSlot }) : refuse(device, Status.invalidState)
  },
  startTreatment: startedTreatment,

  readVolume: device => tell(device, { playbackVolume: device.volume }),
  writeVolume: (device, { playbackVolume }) =>
    typeof playbackVolume === 'number'
      ? store(device, { volume: playbackVolume })
      : refuse(device, Status.invalidPayload),
  startSession: startedSession,
} satisfies Record<string, Operation>

export type CommandName = keyof typeof operations

/** By packet type and operation. */
const ownNames: Record<Line, Record<string, CommandName>> = {
  facial: { '1/1': 'startTreatment', '0/133': 'readHead', '0/130': 'readSlot', '0/2': 'writeSlot' },
  body: { '1/17': 'startSession', '0/39': 'readVolume', '0/38': 'writeVolume' },
}
const commonNames: Record<string, CommandName> = {
  '1/2': 'pause',
  '1/3': 'stop',
  '0/128': 'readInfo',
  '0/131': 'readBattery',
  '0/135': 'readWakeStatus',
  '0/134': 'readOwner',
  '0/6': 'writeOwner',
  '0/146': 'flushLogs',
}

/** What devices of this line obey. */
export const commandsOf = (line: Line): CommandName[] =>
  [ownNames[line], commonNames]
    .flatMap(names => Object.values(names))
    .flatMap(name => (name === 'pause' ? [name, 'resume'] : name))

/** Nothing for a command that the device does not know. */
export function commandName(line: Line, command: EngineCommand): CommandName | undefined {
  // Both numbers are needed, as a name's number repeats between types: `1/2` is pause, `0/2`
  // writes a slot.
  const code = `${command.packetTypeId}/${command.packetNameId}`
  // Only the device's own line is searched besides the common names, so `0/39` means nothing to a
  // facial device and is answered with `unknownPacket`.
  const name = commonNames[code] ?? ownNames[line][code]
  // Pause and resume share the packet `1/2`. A `pauseResumeState` of 1 makes it a resume; 0 or
  // none leaves it a pause.
  return name === 'pause' && command.payload.pauseResumeState ? 'resume' : name
}

/** What the device answers to a packet, and what it does because of it. */
export function answerCommand(device: Device, command: EngineCommand, now: number): Answer {
  const name = commandName(device.line, command)
  if (!name) return refuse(device, Status.unknownPacket)
  return operations[name](device, command.payload, now)
}
