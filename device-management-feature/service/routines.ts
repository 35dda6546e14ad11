/*
 * Sets up the person's routine library and loads the maker's routines. `createLibrary` gets the
 * names of the operations, the mappers, the merge and access to the store, and returns the
 * functions exported below under routine names.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import {
  useCorvessaCustomRoutineJustCreatedStore,
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { localIsoTime } from '@qv/services/localIsoTime'
import { createLibrary } from './createLibrary'
import { layFields, layParts } from './layParts'
import { mapRoutineDataToRoutine, mapRoutineToRoutineData, type RoutineData } from './routineData'

const store = () => useMyRoutineStore.getState()

/**
 * Steps are merged area by area, replacing what `layFields` chose for them. A merged list in which
 * no step lasts longer than 0 seconds is refused, and `layParts` then keeps the steps from here.
 */
const merge = (now: Routine, before: Routine, after: Routine): Routine => ({
  ...layFields(now, before, after),
  steps: layParts(now.steps, before.steps, after.steps, steps => steps.some(it => it.duration > 0)),
})

const library = createLibrary<Routine, RoutineData>({
  operations: {
    load: 'getMyRoutines',
    add: 'addRoutine',
    create: 'createRoutine',
    update: 'updateRoutine',
    remove: 'removeDeleteRoutine',
  },
  idName: 'identifier',
  toItem: mapRoutineDataToRoutine,
  toData: mapRoutineToRoutineData,
  // A new routine also carries its own id as transaction_id, so a repeated create of the same
  // routine sends the same one.
  toNewData: routine => ({
    ...mapRoutineToRoutineData(routine),
    transaction_id: routine.id,
    created_at: localIsoTime(routine.createdAt),
  }),
  merge,
  list: {
    // The store is read at each call, so the library works on the current list and not on an old
    // copy.
    items: () => store().myRoutines,
    set: routines => store().setMyRoutines(routines),
    add: routine => store().addMyRoutine(routine),
    update: routine => store().updateMyRoutine(routine),
    remove: routine => store().removeMyRoutine(routine),
  },
  onCreated: ({ id }) =>
    useCorvessaCustomRoutineJustCreatedStore.getState().setJustCreatedRoutineId(id),
})

export const {
  load: getMyRoutines,
  /** Makes one of the maker's routines a favourite. */
  add: addRoutine,
  create: createRoutine,
  update: updateRoutine,
  remove: removeDeleteRoutine,
  layOver: layOverRoutine,
} = library

/** The maker's routines, then the person's own. */
export async function initRoutineData(language: string): Promise<void> {
  const routines = await askConnectedDevices('getPredefinedRoutines', {
    language,
    read: (data: RoutineData[]) => data.map(mapRoutineDataToRoutine),
  })
  // Stored before the person's own are asked for, so the maker's routines stay available if that
  // second request fails.
  useOrvantaCorvessaRoutineStore.getState().setOrvantaRoutines(routines)
  await getMyRoutines(language)
}
