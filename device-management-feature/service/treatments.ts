/*
 * Keeps the app's treatment lists in step with the connected devices' service. createLibrary is
 * given the operation names, the mappings, the access to the store and merge, and returns the
 * functions for the person's own treatments that are exported here. initTreatmentData fills the
 * store of the maker's treatments and defaults first, and then has getMyTreatments load the
 * person's own.
 */
import { sameId } from '@qv/device-records/sameId'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { DEFAULT_TREATMENT_ID } from '@qv/device-records/treatments/defaultTreatmentIds'
import type {
  GlisaneTreatment,
  TreatmentZone,
} from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { changeTreatments } from '../devices/heldTreatments'
import { checkDuration, maxZones } from '../treatments/editing/zoneEditing'
import { markDeletedPresets } from '../treatments/presets/deletedPresets'
import { createLibrary } from './createLibrary'
import { layFields, layParts } from './layParts'
import {
  mapTreatmentDataToDefaultTreatments,
  mapTreatmentDataToTreatment,
  mapTreatmentToTreatmentData,
  type PredefinedTreatmentsData,
  type TreatmentData,
} from './treatmentData'

/**
 * Looks the state up at each call, so the library's callbacks work on the present list and not on
 * one from when the module was loaded.
 */
const store = () => useMyTreatmentStore.getState()

function merge(
  now: GlisaneTreatment,
  before: GlisaneTreatment,
  after: GlisaneTreatment,
): GlisaneTreatment {
  const changed = layFields(now, before, after)
  const check = (zones: TreatmentZone[]) => checkDuration({ ...changed, zones })
  // More than is gentle needs the person's word, which they have given for either list.
  const accepted = ['fits', check(now.zones), check(after.zones)]
  // A laid list passes with at most maxZones zones and a duration result that is 'fits' or one
  // that now or after already gives, so the mixture cannot bring in a result that neither list
  // had.
  const zones = layParts(
    now.zones,
    before.zones,
    after.zones,
    zones => zones.length <= maxZones && accepted.includes(check(zones)),
  )
  const isSameHead = [now, after].every(it => it.headSetId === before.headSetId)
  if (isSameHead) return { ...changed, zones }
  // Not every area suits every head, so both come from one phone.
  const isOnlyThere = after.headSetId === before.headSetId && zones === now.zones
  // If after keeps the head and layParts returned the very array of now, now gives both head and
  // zones; otherwise after gives both. So when now has another head and after only a new name,
  // now's head and zones stay beside the fields in changed.
  const { headSetId, zones: fitting } = isOnlyThere ? now : after
  return { ...changed, headSetId, zones: fitting }
}

const library = createLibrary<GlisaneTreatment, TreatmentData>({
  operations: {
    load: 'getMyTreatments',
    add: 'addTreatment',
    create: 'createTreatment',
    update: 'updateTreatment',
    remove: 'removeDeleteTreatment',
  },
  idName: 'treatment_id',
  toItem: mapTreatmentDataToTreatment,
  toData: mapTreatmentToTreatmentData,
  // A new treatment sends its id as transaction_id, and the data carries no treatment_id.
  toNewData(treatment) {
    const { treatment_id: transaction_id, ...data } = mapTreatmentToTreatmentData(treatment)
    return { ...data, transaction_id }
  },
  merge,
  list: {
    items: () => store().myTreatments,
    set(treatments) {
      changeTreatments(() => store().setMyTreatments(treatments))
      markDeletedPresets()
    },
    add: treatment => store().addMyTreatment(treatment),
    update: treatment => changeTreatments(() => store().updateMyTreatment(treatment)),
    remove: treatment => store().removeMyTreatment(treatment),
  },
})

export const {
  load: getMyTreatments,
  /** Makes one of the maker's treatments a favourite. */
  add: addTreatment,
  create: createTreatment,
  update: updateTreatment,
  remove: removeDeleteTreatment,
  layOver: layOverTreatment,
} = library

/** The maker's treatments, then the person's own. */
export async function initTreatmentData(language: string): Promise<void> {
  const { treatments, defaults } = await askConnectedDevices('getPredefinedTreatments', {
    language,
    read: (data: PredefinedTreatmentsData) => ({
      treatments: data.treatments.map(mapTreatmentDataToTreatment),
      defaults: mapTreatmentDataToDefaultTreatments(data.default_treatments),
    }),
  })
  const { setOrvantaTreatments, setOrvantaDefaultTreatment, setOrvantaDefaultAccentTreatment } =
    useOrvantaTreatmentStore.getState()
  changeTreatments(() => setOrvantaTreatments(treatments))
  // The default with DEFAULT_TREATMENT_ID goes to one setter and whatever else is in the list to
  // the accent setter, where a later one is set after an earlier one.
  for (const treatment of defaults)
    if (sameId(treatment.id, DEFAULT_TREATMENT_ID)) setOrvantaDefaultTreatment(treatment)
    else setOrvantaDefaultAccentTreatment(treatment)
  await getMyTreatments(language)
}
