import { sameId } from '@qv/device-records/sameId'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { DEFAULT_TREATMENT_ID } from '@qv/device-records/treatments/defaultTreatmentIds'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { changeTreatments } from '../devices/heldTreatments'
import { markDeletedPresets } from '../treatments/presets/deletedPresets'
import { createLibrary } from './createLibrary'
import {
  mapTreatmentDataToDefaultTreatments,
  mapTreatmentDataToTreatment,
  mapTreatmentToTreatmentData,
  type PredefinedTreatmentsData,
  type TreatmentData,
} from './treatmentData'

const store = () => useMyTreatmentStore.getState()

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
  toNewData(treatment) {
    const { treatment_id: transaction_id, ...data } = mapTreatmentToTreatmentData(treatment)
    return { ...data, transaction_id }
  },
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
  for (const treatment of defaults)
    if (sameId(treatment.id, DEFAULT_TREATMENT_ID)) setOrvantaDefaultTreatment(treatment)
    else setOrvantaDefaultAccentTreatment(treatment)
  await getMyTreatments(language)
}
