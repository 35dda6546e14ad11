import type { EngineCommand, Payload } from './contract'
import { batteryLevel, type Change, type Device, silently, WakeStatus } from './device'
import { beginSession, beginTreatment, pauseRun, resumeRun, stopRun } from './run'
import type { StoredTreatment } from './treatmentRun'

export const Status = { success: 0, unknownPacket: 1, invalidPayload: 2, invalidState: 3 } as const

export type Answer = Change & { status: number; payload: Payload }

type Operation = (device: Device, payload: Payload, now: number) => Answer

const answer = (change: Change, payload: Payload = {}): Answer => ({
  ...change,
  status: Status.success,
  payload,
})
const tell = (device: Device, payload: Payload) => answer(silently(device), payload)
const store = (device: Device, part: Partial<Device>) => answer(silently(device, part))
const refuse = (device: Device, status: number): Answer => ({
  ...silently(device),
  status,
  payload: {},
})

const isTreatment = (value: unknown): value is StoredTreatment => {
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
  if (!isTreatment(definedTreatment)) return refuse(device, Status.invalidPayload)
  const ready = !device.run && device.head !== '' && device.wakeStatus !== WakeStatus.onCharger
  if (!ready) return refuse(device, Status.invalidState)
  return answer(beginTreatment(device, definedTreatment, now))
}

const startedSession: Operation = (device, { duration, pauseDelay }, now) => {
  if (typeof duration !== 'number' || duration <= 0) return refuse(device, Status.invalidPayload)
  const ready = !device.run && device.wakeStatus !== WakeStatus.onCharger
  if (!ready) return refuse(device, Status.invalidState)
  const session = { duration, pauseDelay: typeof pauseDelay === 'number' ? pauseDelay : 0 }
  return answer(beginSession(device, session, now))
}

/** Packet type and operation. */
const operations: Record<string, Operation> = {
  '0/128': deviceInfo,
  '0/134': device => tell(device, { userIdShaHash: device.owner }),
  '0/6': (device, { userIdShaHash }) =>
    /^[0-9a-f]{64}$/i.test(String(userIdShaHash))
      ? store(device, { owner: String(userIdShaHash) })
      : refuse(device, Status.invalidPayload),
  '0/131': (device, _, now) =>
    tell(device, { batteryLevel: Math.floor(batteryLevel(device, now)) }),
  '0/135': device => tell(device, { wakeStatus: device.wakeStatus }),
  '0/146': device => tell(device, { queuedItemCount: device.logs.length }),
  '1/2': (device, { pauseResumeState }, now) => {
    if (!device.run) return refuse(device, Status.invalidState)
    const change = pauseResumeState ? resumeRun(device, now) : pauseRun(device, now)
    return answer(change, { pauseResumeState })
  },
  '1/3': (device, _, now) => answer(stopRun(device, now)),
}

const facialOperations: Record<string, Operation> = {
  '0/133': device => tell(device, { tcsHeadId: device.head }),
  '0/2': (device, { treatmentSlot }) => {
    if (!isTreatment(treatmentSlot)) return refuse(device, Status.invalidPayload)
    const others = device.slots.filter(it => it.slotNumber !== treatmentSlot.slotNumber)
    return store(device, { slots: [...others, treatmentSlot] })
  },
  '0/130': (device, { slotNumber }) => {
    const treatmentSlot = device.slots.find(it => it.slotNumber === slotNumber)
    return treatmentSlot ? tell(device, { treatmentSlot }) : refuse(device, Status.invalidState)
  },
  '1/1': startedTreatment,
}

const bodyOperations: Record<string, Operation> = {
  '0/39': device => tell(device, { playbackVolume: device.volume }),
  '0/38': (device, { playbackVolume }) =>
    typeof playbackVolume === 'number'
      ? store(device, { volume: playbackVolume })
      : refuse(device, Status.invalidPayload),
  '1/17': startedSession,
}

/** What the device answers to a packet, and what it does because of it. */
export function answerCommand(device: Device, command: EngineCommand, now: number): Answer {
  const name = `${command.packetTypeId}/${command.packetNameId}`
  const own = device.line === 'body' ? bodyOperations : facialOperations
  const operation = operations[name] ?? own[name]
  if (!operation) return refuse(device, Status.unknownPacket)
  return operation(device, command.payload, now)
}
