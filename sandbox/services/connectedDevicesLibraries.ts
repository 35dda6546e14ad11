/*
 * Serves two libraries, treatments and routines, through one set of routes that libraryRoutes
 * builds from a Library description. What a person keeps is a list of Kept items from keptBy,
 * changed in place. An item without a record of its own stands for a predefined one, which toData
 * looks up at the time of the answer. Each handler makes all its checks before it pushes, assigns
 * or splices, so a refused request changes no item.
 */
import type { Fields } from '../cms/fields.ts'
import type { Service } from '../router.ts'
import { goalRoutineId, myBodyRoutines, predefinedRoutines } from '../world/bodyRoutines.ts'
import { isKeptByAnybody, isSameId, type Kept, keptBy } from '../world/libraries.ts'
import { defaultTreatments, myTreatments, predefinedTreatments } from '../world/treatments.ts'
import type { World } from '../world/world.ts'
import { expectHeader, needFields, operation, refusal } from './connectedDevicesAnswer.ts'

/**
 * Both ends belong to the range. A text such as "5" fails, because Number.isInteger does not
 * convert; Number() only serves the comparison.
 */
const isWholeNumber = (value: unknown, from: number, to: number) =>
  Number.isInteger(value) && Number(value) >= from && Number(value) <= to

/**
 * Throws unless the part has a whole duration from `shortest` to 3600 and an area that the
 * caller's `isArea` accepts.
 */
function expectPart(part: unknown, isArea: (area: unknown) => boolean, shortest = 1) {
  const { duration, area_type } = needFields(part, { duration: 'number', area_type: 'number' })
  const isRight = isWholeNumber(duration, shortest, 3600) && isArea(area_type)
  if (!isRight) throw refusal('qv018', { message: 'Invalid Type: duration or area_type' })
}

/** Only what the service knows of a record is kept. */
const pick = (record: Fields, names: string[]): Fields =>
  Object.fromEntries(names.filter(name => name in record).map(name => [name, record[name]]))

const treatmentFields = [
  ...['name', 'description', 'active', 'image_url', 'head_set_id', 'product_id', 'type'],
  ...['treatment_created_at', 'treatment_created_by', 'zones'],
]
/**
 * needFields insists on the required fields, while pick copies from the body itself. Optional
 * fields such as image_url are therefore kept when sent, and names outside treatmentFields are
 * dropped.
 */
function readTreatment(body: Fields): Fields {
  const { type, zones } = needFields(body, {
    name: 'text',
    description: 'text',
    active: 'flag',
    head_set_id: 'text',
    product_id: 'text',
    type: 'number',
    zones: 'list',
  })
  if (!isWholeNumber(type, 0, 2)) throw refusal('qv018')
  for (const zone of zones)
    expectPart(needFields(zone, { treatment_zone: 'record' }).treatment_zone, it =>
      isWholeNumber(it, 0, 11),
    )
  return pick(body, treatmentFields)
}

const routineFields = [
  ...['source', 'name', 'description', 'active', 'sound_id', 'image_url', 'type'],
  ...['routine_created_at', 'routine_created_by', 'steps'],
]
/**
 * The highest area of each kind, whose lowest is its index times 100. The ranges are thus 0 to 19,
 * 100 to 104 and 200 to 224: 104 is an area, while 20 and 105 are none.
 */
const lastAreas = [19, 104, 224]
function readRoutine(body: Fields): Fields {
  const { type, source, steps } = needFields(body, {
    source: 'number',
    name: 'text',
    description: 'text',
    active: 'flag',
    type: 'number',
    steps: 'list',
  })
  if (!isWholeNumber(type, 0, 2) || !isWholeNumber(source, 0, 2)) throw refusal('qv018')
  const isArea = (area: unknown) =>
    lastAreas.some((last, kind) => isWholeNumber(area, kind * 100, last))
  // A step of no time is kept, and left out of the run.
  for (const step of steps) expectPart(step, isArea, 0)
  return pick(body, routineFields)
}

/**
 * All that sets one library apart from the other; libraryRoutes itself never asks which one it
 * serves.
 */
type Library = {
  path: string
  /** How ids are called in headers, bodies and records */
  idName: string
  /**
   * A kept item with one of these ids needs no record of its own.
   */
  predefined: Fields[]
  /** Everybody may keep these, but nobody may change them. */
  makersIds: string[]
  /** What the app makes by itself, each time anew under the same id */
  sharedId?: string
  atStart: Parameters<typeof keptBy>[1]
  /** The record of a body, without its id */
  read(body: Fields): Fields
  /** Whether the person has made what they send, or only likes it */
  isNew(body: Fields): boolean
}

function libraryRoutes(world: World, library: Library) {
  const { path, idName, predefined, makersIds, sharedId, atStart, read, isNew } = library
  // The shared id counts as being for all but not as the maker's, so a PUT may change a kept item
  // under it.
  const isMakers = (id: unknown) => makersIds.some(it => isSameId(it, id))
  const isForAll = (id: unknown) => isMakers(id) || isSameId(sharedId, id)
  const find = (list: Kept[], id: unknown) => list.findIndex(it => isSameId(it.id, id))
  const toData = ({ id, record }: Kept) => record ?? predefined.find(it => isSameId(it[idName], id))

  return {
    [`GET ${path}`]: operation(world, ({ person }) => {
      const kept = keptBy(world, atStart, person)
      if (!kept.length) throw refusal('qv006')
      return kept.map(toData)
    }),

    [`POST ${path}`]: operation(world, ({ person, body }) => {
      // Asked for even when the person only likes a record, though it becomes the id of new ones
      // alone.
      const { transaction_id } = needFields(body, { transaction_id: 'text' })
      const record = read(body)
      const id = isNew(body) ? transaction_id : needFields(body, { [idName]: 'text' })[idName]
      const kept = keptBy(world, atStart, person)
      // A new record may not take an id that is for all or that anybody keeps. A liked one is
      // checked only against the person's own list, so two people can like the same routine, but
      // one person liking it twice gets qv016.
      const isTaken = isNew(body) && (isForAll(id) || isKeptByAnybody(world, atStart, id))
      if (isTaken || find(kept, id) >= 0) throw refusal('qv016')
      const isOffered = predefined.some(it => isSameId(it[idName], id))
      if (!isNew(body) && !isForAll(id)) throw refusal('qv009')
      // A predefined id is kept without a record, so later answers show the maker's. Other ids
      // that are for all, such as the shared one, keep what the body said.
      const item = { id: String(id), record: isOffered ? undefined : { [idName]: id, ...record } }
      kept.push(item)
      return toData(item)
    }),

    [`PUT ${path}`]: operation(world, ({ person, headers, body }) => {
      const id = expectHeader({ headers }, idName)
      if (isMakers(id)) throw refusal('qv014')
      const item = keptBy(world, atStart, person).find(it => isSameId(it.id, id))
      if (!item) throw refusal('qv009')
      // The record is replaced as a whole, so an optional field that the body leaves out is gone.
      // The id stays that of the kept item, as neither reader passes one on.
      item.record = { [idName]: item.id, ...read(body) }
      return item.record
    }),

    [`DELETE ${path}`]: operation(world, ({ person, body }) => {
      const id = needFields(body, { [idName]: 'text' })[idName]
      const kept = keptBy(world, atStart, person)
      // An id that only others keep gives qv011. An id that is for all gives qv009 when this
      // person does not keep it, whoever else does, and so does an unknown id.
      const place = find(kept, id)
      if (place >= 0) kept.splice(place, 1)
      else throw refusal(!isForAll(id) && isKeptByAnybody(world, atStart, id) ? 'qv011' : 'qv009')
    }),
  }
}

const root = '/connected-devices/api/v1'

/** The maker's treatments and routines, and those that a person likes or has made. */
export const connectedDevicesLibraries: Service = ({ world }) => ({
  [`GET ${root}/treatments/predefined`]: operation(world, () => ({
    treatments: predefinedTreatments,
    default_treatments: defaultTreatments,
  })),
  ...libraryRoutes(world, {
    path: `${root}/treatments`,
    idName: 'treatment_id',
    predefined: predefinedTreatments,
    makersIds: [
      ...predefinedTreatments.map(it => it.treatment_id),
      ...defaultTreatments.map(it => it.default_treatment_id),
    ],
    atStart: myTreatments,
    read: readTreatment,
    // Sending an id means liking that treatment; a new one gets its id from transaction_id.
    isNew: body => !('treatment_id' in body),
  }),

  [`GET ${root}/routines/predefined`]: operation(world, () => predefinedRoutines),
  ...libraryRoutes(world, {
    path: `${root}/routines`,
    idName: 'identifier',
    predefined: predefinedRoutines,
    makersIds: predefinedRoutines.map(it => it.identifier),
    sharedId: goalRoutineId,
    atStart: myBodyRoutines,
    read: readRoutine,
    // Here created_at decides, not the identifier: with it the routine is new and its id comes
    // from transaction_id, without it the identifier is needed.
    isNew: body => 'created_at' in body,
  }),
})
