/*
 * Describes to the shared library loader how routines are loaded: when the stored ones still count
 * as fresh, how to expire them, and which call to make.
 */
import type { Device } from '@qv/device-records/devices/Device'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { useLoadLibrary } from '../../page/useLoadLibrary'
import { getMyRoutines, initRoutineData } from '../../service/routines'
import type { LibraryTexts } from './routineLibraryPage'

/**
 * This is the getter itself, so each `mine()` reads the store as it is then.
 */
const mine = useMyRoutineStore.getState
const hasMakers = () => useOrvantaCorvessaRoutineStore.getState().orvantaRoutines.length > 0

const routines = {
  names: {
    screen: 'BodyRoutineManagementScreen',
    action: 'syncRoutineData',
    call: 'getBodyRoutines',
  },
  succeeded: 'Routines Update Succeeded',
  // The moment of expiry still counts as fresh: an expiry of 1000 is fresh at 1000 and stale at
  // 1001.
  isFresh: () => mine().myRoutinesCacheExpiry >= Date.now(),
  // Zero lies before the present time, so `isFresh` is false from then on.
  expire: () => mine().setMyRoutinesCacheExpiry(0),
  // Chosen at each call: while the store holds no maker's routines, `initRoutineData` is called
  // instead of `getMyRoutines`.
  ask: (language: string) => (hasMakers() ? getMyRoutines : initRoutineData)(language),
}

export const useLoadRoutines = (device: Device, texts: LibraryTexts) =>
  useLoadLibrary(routines, device, texts)
