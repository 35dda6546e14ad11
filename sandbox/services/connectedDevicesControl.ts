/*
 * Answers a control request that gives a person a history of device use. The body is checked by
 * expectWanted, and it then decides whether a routine, a plain session or a treatment is run. For
 * each day asked for, the handler builds the logs of that run and stores them one by one, so the
 * use shows up through the same logs that a device would send.
 */
import { randomUUID } from 'node:crypto'
import { Refusal, type Service } from '../router.ts'
import { myBodyRoutines, predefinedRoutines } from '../world/bodyRoutines.ts'
import { daysAgo } from '../world/days.ts'
import { type DeviceLog, keepDeviceLog } from '../world/deviceLogs.ts'
import { routineLogs, sessionLog, treatmentLog } from '../world/deviceRuns.ts'
import { isSameId, keptBy } from '../world/libraries.ts'
import { factoryTreatments, myTreatments, predefinedTreatments } from '../world/treatments.ts'
import { expectFields, expectPerson } from './expect.ts'

/**
 * Both the type Wanted and the check at run time are derived from this table, so a new option is
 * declared here once.
 */
const kinds = {
  /** The last day, and on how many in a row up to it */
  daysAgo: 'number',
  days: 'number',
  /** Such as "07:30"; else the time that it is now */
  clock: 'text',
  /** An id; without any the device's own treatment runs */
  treatment: 'text',
  routine: 'text',
  /** Of a session of the body device without a routine */
  seconds: 'number',
  head: 'text',
  share: 'number',
  pressure: 'number',
  movement: 'number',
} as const

type Kinds = { text: string; number: number }
type Wanted = { [Name in keyof typeof kinds]?: Kinds[(typeof kinds)[Name]] }

function expectWanted(body: Record<string, unknown>): Wanted {
  const names = Object.keys(body)
  // Object.hasOwn keeps inherited names such as "toString" from passing as options.
  const unknown = names.find(name => !Object.hasOwn(kinds, name))
  if (unknown) throw new Refusal(400, { error: `A run has no "${unknown}"` })
  // Only the names present are checked, which makes every option optional.
  const given = names.map(name => [name, kinds[name as keyof typeof kinds]] as const)
  const wanted: Wanted = expectFields(body, Object.fromEntries(given))
  // The defaults serve the checks below only; the result still lacks what was not given. Within
  // this function daysAgo is the number, not the imported function.
  const { clock = '00:00', days = 1, daysAgo = 0 } = wanted
  if (!/^([01]\d|2[0-3]):[0-5]\d$/.test(clock))
    throw new Refusal(400, { error: `"${clock}" is no time such as "07:30"` })
  if (!(days >= 1 && days <= 400 && daysAgo >= 0 && daysAgo <= 4000))
    throw new Refusal(400, { error: 'There are 1 to 400 days, at most 4000 days ago' })
  return wanted
}

function expectIn<Item>(items: Item[], idOf: (item: Item) => unknown, id: string): Item {
  const found = items.find(item => isSameId(idOf(item), id))
  if (!found) throw new Refusal(404, { error: `This person has nothing with the id "${id}"` })
  return found
}

/** Adds runs to what a person's devices have stored, as if they had just sent them. */
export const connectedDevicesControl: Service = ({ world }) => ({
  async 'POST /control/device-runs/:username'(call) {
    const person = expectPerson(world, { username: call.params.username })
    const wanted = expectWanted(await call.json())
    const { treatment, routine, seconds, days = 1 } = wanted
    // Entries without a record are left out, since there is nothing in them to run.
    const own = <Item>(atStart: typeof myTreatments) =>
      keptBy(world, atStart, person).flatMap(it => (it.record ? [it.record as Item] : []))

    const treatments = [
      factoryTreatments.regular,
      factoryTreatments.accent,
      ...predefinedTreatments,
      ...own<(typeof predefinedTreatments)[number]>(myTreatments),
    ]
    const routines = [
      ...predefinedRoutines,
      ...own<(typeof predefinedRoutines)[number]>(myBodyRoutines),
    ]
    // A routine takes precedence over seconds, and seconds over a treatment. A length of 0 seconds
    // counts as not given.
    const logsAt = (time: number): DeviceLog[] => {
      if (routine)
        return routineLogs(
          time,
          expectIn(routines, it => it.identifier, routine),
          wanted,
        )
      if (seconds) return [sessionLog(time, seconds, wanted)]
      const id = treatment ?? factoryTreatments.regular.treatment_id
      return [
        treatmentLog(
          time,
          expectIn(treatments, it => it.treatment_id, id),
          wanted,
        ),
      ]
    }
    // From the oldest day to the latest: with days 3 and daysAgo 2 the runs lie 4, 3 and 2 days
    // back.
    for (let back = days - 1; back >= 0; back--) {
      const time = daysAgo((wanted.daysAgo ?? 0) + back, wanted.clock)
      // Each log gets a fresh id, so repeating a request adds runs instead of naming the same ones
      // again.
      for (const log of logsAt(time)) keepDeviceLog(world, person, { ...log, id: randomUUID() })
    }
    return { status: 204 }
  },
})
