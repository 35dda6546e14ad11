/*
 * Tells the general library loader how treatments are loaded: when the cached ones are fresh, how
 * to expire them and which service call to make. The stores are read when these functions run, not
 * during render.
 */
import type { Device } from '@qv/device-records/devices/Device'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { useLoadLibrary } from '../../page/useLoadLibrary'
import { getMyTreatments, initTreatmentData } from '../../service/treatments'
import type { LibraryTexts } from './treatmentLibraryPage'

const mine = useMyTreatmentStore.getState
const hasMakers = () => useOrvantaTreatmentStore.getState().orvantaTreatments.length > 0

const treatments = {
  succeeded: 'My Treatments Update Succeeded',
  // An expiry of 0 lies in the past, so after expire the treatments count as stale.
  isFresh: () => mine().myTreatmentsCacheExpiry >= Date.now(),
  expire: () => mine().setMyTreatmentsCacheExpiry(0),
  ask: (language: string) => (hasMakers() ? getMyTreatments : initTreatmentData)(language),
}

export const useLoadTreatments = (
  screen: string,
  device: Device | undefined,
  texts: LibraryTexts,
) =>
  useLoadLibrary(
    { ...treatments, names: { screen, action: 'syncTreatmentData', call: 'getMyTreatments' } },
    device,
    texts,
  )
