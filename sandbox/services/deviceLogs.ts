/*
 * Accepts batches of device logs for the person of the access token and lists them again for the
 * control route. A batch passes through the token, the fields of the request, the owner's hash and
 * then the check of each log, before the world keeps the first one. The tables of field kinds
 * drive the checks, so a new kind of log starts with an entry there.
 */
import { createHash } from 'node:crypto'
import { Refusal, type Service } from '../router.ts'
import { type DeviceLog, deviceLogsOf, keepDeviceLog } from '../world/deviceLogs.ts'
import type { Person } from '../world/people.ts'
import { bearer, expectAccess } from './access.ts'
import { expectFields, expectPerson } from './expect.ts'

const zone = {
  areaBitField: 'number',
  programmedDuration: 'number',
  duration: 'number',
  pressureAlertCount: 'number',
  movementAlertCount: 'number',
} as const

/** What each kind of log must hold. */
const payloads = {
  1: { tcsHeadId: 'text', totalUsageDurationSeconds: 'number', totalTreatments: 'number' },
  2: {
    startTime: 'number',
    treatmentUuid: 'text',
    treatmentName: 'text',
    slotNumber: 'number',
    tcsHeadId: 'text',
    programmedDuration: 'number',
    completedDuration: 'number',
    zones: 'list',
  },
  18: {
    startTime: 'number',
    programmedDuration: 'number',
    completedDuration: 'number',
    notInContactDuration: 'number',
    averageCurrent: 'number',
    cccEventCount: 'number',
    scrubAlertCount: 'number',
    idleTimeoutEnd: 'flag',
  },
} as const

/**
 * Checks one log in two steps, since its eventName decides which fields the payload must have. An
 * eventName of 7 finds no entry in payloads and is refused with 400. relatedData is passed on as
 * it came.
 */
function expectLog(
  value: unknown,
): Pick<DeviceLog, 'id' | 'eventName' | 'payload' | 'relatedData'> {
  const log = expectFields(value, { id: 'text', eventName: 'number', payload: 'record' })
  const fields = payloads[log.eventName as keyof typeof payloads]
  if (!fields) throw new Refusal(400, { error: `No log has the name ${log.eventName}` })
  const { zones } = expectFields(log.payload, fields) as { zones?: unknown[] }
  // Only kind 2 must bring zones; for a log without them the loop has nothing to do.
  for (const each of zones ?? []) expectFields(each, zone)
  return { ...log, relatedData: (value as DeviceLog).relatedData }
}

/** A device keeps the hash of its owner's account number, or 64 "0" or "F" when it has none. */
function expectOwner(person: Person, hash: string) {
  // The digest is lower-case hex, so the hash from the device is put into lower case before the
  // two are compared.
  const own = createHash('sha256').update(person.accountNumber).digest('hex')
  if (/^(0{64}|f{64})$/i.test(hash) || hash.toLowerCase() === own) return
  throw new Refusal(403, { error: 'The device belongs to somebody else' })
}

/** Takes what the beauty devices have stored of their use, in their owner's name. */
export const deviceLogService: Service = ({ world }) => ({
  async 'POST /device-logs'(call) {
    const person = expectAccess(world, bearer(call.headers.authorization))
    const { serialNumber, firmwareVersion, ownerHash, logs } = expectFields(await call.json(), {
      serialNumber: 'text',
      firmwareVersion: 'text',
      ownerHash: 'text',
      logs: 'list',
    })
    // Comes before the logs are looked at, so a batch from another person's device gets 403 even
    // if its logs are malformed.
    expectOwner(person, ownerHash)
    // Taken once, so all logs of a batch carry the same time of receipt.
    const receivedAt = new Date().toISOString()
    // All or none: the device sends a refused request again as it was.
    for (const log of logs.map(expectLog))
      keepDeviceLog(world, person, { serialNumber, firmwareVersion, ...log, receivedAt })
    return { status: 204 }
  },

  'GET /control/device-logs/:username': ({ params }) => ({
    json: deviceLogsOf(world, expectPerson(world, { username: params.username })),
  }),
})
