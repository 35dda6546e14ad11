/*
 * Reads and changes the sandbox's own state over HTTP: recorded requests, faults, toggles, changes
 * to configuration and content, and people. The handlers work directly on the lists and objects
 * that the world's functions return, so these have to be the live ones and not copies. Most
 * changes answer with the same empty 204.
 */
import { type Call, Refusal, type Service } from '../router.ts'
import { configurationChanges } from '../world/configuration.ts'
import { contentChanges } from '../world/contentChanges.ts'
import { type Fault, faults } from '../world/faults.ts'
import { everyone } from '../world/people.ts'
import { requests } from '../world/requests.ts'
import { toggles } from '../world/toggles.ts'
import { expectFields, expectPerson } from './expect.ts'

/**
 * One object shared by several answers, so nothing may write to it.
 */
const done = { status: 204 }

/** Steers the sandbox from outside; README.md lists what can be done. */
export const controlService: Service = ({ world }) => ({
  'GET /control/requests'({ query }) {
    // Matches by prefix, so "/control" also finds "/control/faults". Without a path, "/" lets
    // through whatever begins with a slash.
    const path = query.get('path') ?? '/'
    return { json: requests(world).filter(request => request.path.startsWith(path)) }
  },
  'DELETE /control/requests'() {
    // Emptied in place, so whoever holds this list sees it empty as well.
    requests(world).length = 0
    return done
  },

  async 'POST /control/faults'(call) {
    faults(world).push(await readFault(call))
    return done
  },
  'DELETE /control/faults'() {
    faults(world).length = 0
    return done
  },

  'GET /control/toggles': () => ({ json: toggles(world) }),
  async 'POST /control/toggles'(call) {
    const changes = await call.json()
    // Any name will do, but each value must be a flag. The check is done before Object.assign
    // starts, so one wrong value leaves all toggles alone.
    const names = Object.keys(changes).map(name => [name, 'flag'] as const)
    Object.assign(toggles(world), expectFields(changes, Object.fromEntries(names)))
    return done
  },

  async 'POST /control/configuration'(call) {
    const change = await call.json()
    const { map, values } = expectFields(change, { map: 'text', values: 'record' })
    const country = optional(change, 'country')
    configurationChanges(world).push({ map, country, values })
    return done
  },

  async 'POST /control/content'(call) {
    const change = await call.json()
    const { type } = expectFields(change, { type: 'text' })
    // An entry of null is passed on as null; otherwise it has to be a record.
    const entry = change.entry === null ? null : expectFields(change, { entry: 'record' }).entry
    contentChanges(world).push({ type, locale: optional(change, 'locale'), entry })
    return done
  },

  'GET /control/people': () => ({ json: everyone(world) }),
  async 'PATCH /control/people/:username'(call) {
    const person = expectPerson(world, { username: call.params.username })
    Object.assign(person, await call.json())
    return { json: person }
  },

  'POST /control/reset'() {
    world.reset()
    return done
  },
})

/**
 * Only undefined counts as left out; a null goes on to the check for text.
 */
const optional = (record: Record<string, unknown>, field: string): string | undefined =>
  record[field] === undefined ? undefined : expectFields(record, { [field]: 'text' })[field]

/**
 * A new field of Fault has to be added here too, or readFault will refuse it as unknown.
 */
const faultFields = [
  'path',
  'method',
  'contains',
  'status',
  'drop',
  'body',
  'delay',
  'after',
  'later',
  'times',
]

async function readFault(call: Call): Promise<Fault> {
  const fault = await call.json()
  const unknown = Object.keys(fault).find(name => !faultFields.includes(name))
  if (unknown) throw new Refusal(400, { error: `A fault has no "${unknown}"` })
  expectFields(fault, { path: 'text' })
  // Status and body count as soon as they are present, drop and delay only when truthy. A fault
  // with an empty text as body is therefore accepted, while one with nothing but a delay of 0 is
  // refused.
  if (fault.status === undefined && !fault.drop && fault.body === undefined && !fault.delay)
    throw new Refusal(400, { error: 'A fault needs a status, drop, body or delay' })
  return fault as Fault
}
