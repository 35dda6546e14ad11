import type { Payload } from './contract'
import type { Device } from './device'
import { type SessionRun, sessionSummary } from './sessionRun'
import type { TreatmentRun } from './treatmentRun'

/** What a device remembers of a run until the service has it. */
export type DeviceLog = {
  /** Unique on its device. */
  id: string
  /** 1: use of a head, 2: a treatment, 18: a session. */
  eventName: number
  payload: Payload
  relatedData?: unknown
  /** The service has it. It stays for a while, as the app may still say more about the run. */
  sent: boolean
}

export const waitingLogs = ({ logs }: Device) => logs.filter(it => !it.sent)

function log(run: TreatmentRun | SessionRun, eventName: number, payload: Payload): DeviceLog {
  const id = `${Math.round(run.dueAt).toString(36)}-${eventName}`
  return { id, eventName, payload, sent: false }
}

/** Seconds run in each zone: whole ones before the current zone, none after it. */
const zoneDuration = (run: TreatmentRun, zone: number, programmed: number) => {
  if (zone === run.zone) return run.zoneTime
  return zone < run.zone ? programmed : 0
}

function rememberTreatment(device: Device, run: TreatmentRun): Partial<Device> {
  const { treatment, head } = run
  const used = device.headUse[head] ?? { seconds: 0, treatments: 0 }
  const use = { seconds: used.seconds + run.time, treatments: used.treatments + 1 }
  const ofHead = log(run, 1, {
    tcsHeadId: head,
    totalUsageDurationSeconds: use.seconds,
    totalTreatments: use.treatments,
  })
  const ofRun = log(run, 2, {
    startTime: run.startTime,
    treatmentUuid: treatment.treatmentUuid ?? '',
    treatmentName: treatment.treatmentName ?? '',
    slotNumber: treatment.slotNumber,
    tcsHeadId: head,
    programmedDuration: treatment.zones.reduce((sum, it) => sum + it.duration, 0),
    completedDuration: run.time,
    zones: treatment.zones.map(({ areaBitField = 0, duration }, zone) => ({
      areaBitField,
      programmedDuration: duration,
      duration: zoneDuration(run, zone, duration),
      pressureAlertCount: run.alerts[zone]?.pressure ?? 0,
      movementAlertCount: run.alerts[zone]?.movement ?? 0,
    })),
  })
  return {
    headUse: { ...device.headUse, [head]: use },
    logs: [...device.logs, ofHead, ofRun],
  }
}

/** The device without its run, which it remembers. */
export function endRun(device: Device): Device {
  const { run } = device
  if (!run) return device
  const memory =
    run.kind === 'treatment'
      ? rememberTreatment(device, run)
      : {
          logs: [
            ...device.logs,
            { ...log(run, 18, sessionSummary(run)), relatedData: run.relatedData },
          ],
        }
  return { ...device, ...memory, run: undefined }
}

/**
 * The service has taken these, unless more was added to one meanwhile. The latest stays for a
 * while, as the app may still say more about its run.
 */
export function markSent(device: Device, sent: DeviceLog[]): Device {
  const logs = device.logs.map(it => (sent.includes(it) ? { ...it, sent: true } : it))
  return { ...device, logs: logs.filter((it, index) => !it.sent || index === logs.length - 1) }
}

/** Adds the app's data to the session that began at that second; a log already sent goes again. */
export function relate(device: Device, startTime: number, relatedData: unknown): Device {
  const { run, logs } = device
  if (run?.kind === 'session' && run.startTime === startTime) {
    return { ...device, run: { ...run, relatedData } }
  }
  const known = logs.find(it => it.eventName === 18 && it.payload.startTime === startTime)
  if (!known) return device
  const told = { ...known, relatedData, sent: false }
  return { ...device, logs: logs.map(it => (it === known ? told : it)) }
}
