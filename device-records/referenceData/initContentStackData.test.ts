/** @jest-environment ./testing/testEnvironment.cjs */
import { cmsClient } from '@qv/services/cms/cmsClient'
import { setLocalization } from '@qv/services/localization/localization'
import { readTestContent } from '@qv/testing/readTestContent'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { useOrvantaCorvessaRoutineStore } from '../routines/routineStores'
import { TreatmentZoneAreaType } from '../treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '../treatments/treatmentStores'
import { initContentStackData } from './initContentStackData'

/**
 * Each test gets its own sandbox, opened before it and closed after it, so content that one test
 * writes does not carry over.
 */
let sandbox: TestSandbox

const treatments = () => useOrvantaTreatmentStore.getState()
const routines = () => useOrvantaCorvessaRoutineStore.getState()
/**
 * Finds the area by its number, since the name is what changes with the language. It gives
 * undefined while no areas are stored.
 */
const chinName = () =>
  treatments().orvantaTreatmentZoneAreas.find(it => it.type === TreatmentZoneAreaType.chin)?.name
const write = (type: string, entry: unknown) => sandbox.control('content', { type, entry })

beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // The second argument replaces the whole state instead of merging into it. Without this, lists
  // from an earlier test could make a load that stored nothing look successful.
  useOrvantaTreatmentStore.setState(useOrvantaTreatmentStore.getInitialState(), true)
  useOrvantaCorvessaRoutineStore.setState(useOrvantaCorvessaRoutineStore.getInitialState(), true)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('every list of the editors reaches the screens, in the current language', async () => {
  await initContentStackData(cmsClient)
  const english = chinName()
  const { orvantaTreatments, ...treatmentFields } = treatments()
  const { orvantaRoutines, ...routineFields } = routines()
  // The treatments and routines themselves are taken out first because this load does not fill
  // them, and the array check drops the setters.
  const lists = Object.entries<unknown>({ ...treatmentFields, ...routineFields }).filter(
    ([, value]) => Array.isArray(value),
  )
  // Five lists come from the treatment store and seven from the routine store.
  expect(lists).toHaveLength(12)
  expect(lists.filter(([, list]) => (list as unknown[]).length === 0)).toEqual([])
  // The considerations query does not ask for show_cart, so the true comes from the conversion.
  expect(routines().orvantaRoutineConsiderationSets[0]?.products[0]?.showCart).toBe(true)

  await setLocalization('DE', 'de')
  await initContentStackData(cmsClient)
  expect(chinName()).not.toBe(english)
})

test('fields that the editors left empty harm nobody, and a record without its type goes', async () => {
  const __typename = 'GlisaneTreatmentZonesTreatmentZoneAreasTreatmentZoneArea'
  const area = (fields: object) => ({ __typename, treatment_zone_area: fields })
  await write('all_glisane_treatment_zones', { treatment_zone_areas: null })
  await initContentStackData(cmsClient)
  expect(treatments().orvantaTreatmentZoneAreas).toEqual([])
  // Only the first area survives: the second has no number and the third has one that the app does
  // not know. With no durations given, both limits fall back to 30.
  await write('all_glisane_treatment_zones', {
    treatment_zone_areas: [area({ type: 3 }), area({ name: 'Chin' }), area({ type: 99 })],
  })
  await initContentStackData(cmsClient)
  expect(treatments().orvantaTreatmentZoneAreas).toMatchObject([
    { type: 3, name: '', isFaceZone: false, subAreaTypes: [], minDuration: 30, maxDuration: 30 },
  ])
})

// Sounds belong to the second of three loads, so treatments are stored by then and the
// considerations are not reached.
test('a collection that is missing ends the load, and what came before it stays', async () => {
  await write('all_corvessa_sound', null)
  await expect(initContentStackData(cmsClient)).rejects.toThrow()
  expect(treatments().orvantaTreatmentImageUrls).not.toEqual([])
  expect(routines().orvantaRoutineConsiderationSets).toEqual([])
})
