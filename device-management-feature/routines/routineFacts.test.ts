/*
 * Checks the lookups of routineFacts against stores that each test fills itself.
 */
import { KEXI_SCORE_ROUTINE_ID, type Routine } from '@qv/device-records/routines/Routine'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import {
  getCorvessaRoutineSourceName,
  getCorvessaSound,
  isCorvessaRoutineFavourite,
} from './routineFacts'

/**
 * It has no sound, and its source of 2 is the one that is looked up as 0.
 */
const aRoutine: Routine = {
  id: KEXI_SCORE_ROUTINE_ID,
  source: 2,
  name: '',
  description: '',
  isActive: true,
  type: 0,
  createdAt: 0,
  steps: [],
}

test('a routine made from the goal counts as one of the maker’s', () => {
  useOrvantaCorvessaRoutineStore.getState().setOrvantaSources([{ type: 0, name: 'Orvanta' }])
  // Only type 0 has a name in the store: 1 finds nothing and gives an empty text, while 2 is shown
  // under the name of 0.
  expect([0, 1, 2].map(it => getCorvessaRoutineSourceName(it as 0 | 1 | 2))).toEqual([
    'Orvanta',
    '',
    'Orvanta',
  ])
})

test('a routine without a sound has none, even if a sound has no id', () => {
  const [nameless, rain] = [
    { id: '', name: 'Nameless' },
    { id: 'rain', name: 'Rain' },
  ]
  useOrvantaCorvessaRoutineStore.getState().setOrvantaSounds([nameless, rain])
  expect(getCorvessaSound(aRoutine)).toBeUndefined()
  // Without the check for an empty id, this would find the nameless sound, whose id is empty too.
  expect(getCorvessaSound({ ...aRoutine, soundId: '' })).toBeUndefined()
  expect(getCorvessaSound({ ...aRoutine, soundId: 'rain' })).toBe(rain)
})

test('a favourite is known by exactly its id', () => {
  useMyRoutineStore.getState().setMyRoutines([aRoutine])
  expect(isCorvessaRoutineFavourite(aRoutine)).toBe(true)
  // Ids are compared as they are, so a change of case makes another routine.
  expect(isCorvessaRoutineFavourite({ ...aRoutine, id: aRoutine.id.toUpperCase() })).toBe(false)
})
