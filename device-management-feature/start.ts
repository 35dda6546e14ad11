import type { ApolloClient } from '@apollo/client'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { initContentStackData } from '@qv/device-records/referenceData/initContentStackData'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { emptyAtStart, emptyForNewcomer } from '@qv/services/signIn/emptyForNewcomer'
import { readBack } from '@qv/services/storedStore'
import { useDemoModeStore } from './demoModeStore'
import { useDeviceTreatmentSlotStore } from './devices/treatmentSlotStore'
import { useCorvessaGoalStore } from './goals/goalStores'
import { useCorvessaKexiScoreStore, useKexiScoreHistoryStore } from './scores/scoreStores'
import { initCloudData } from './service/initCloudData'
import { getMyRoutines } from './service/routines'
import { getMyTreatments } from './service/treatments'
import { sendWishes } from './service/weeklyGoal'

/** The paired devices stay: each knows its owner. */
function emptyOwnData() {
  useDemoModeStore.getState().setEnabled(false)
  const treatments = useMyTreatmentStore.getState()
  treatments.setMyTreatments([])
  useOrvantaTreatmentStore.getState().setOrvantaTreatments([])
  const history = useKexiScoreHistoryStore.getState()
  history.setHistoryData(undefined)
  const routines = useMyRoutineStore.getState()
  routines.setMyRoutines([])
  useOrvantaCorvessaRoutineStore.getState().setOrvantaRoutines([])
  const score = useCorvessaKexiScoreStore.getState()
  score.setData(undefined)
  useCorvessaGoalStore.getState().resetWeeklyGoal()
  // Setting a list marks it as fresh. Expired, it is asked for again by the next screen if the
  // service is down now.
  treatments.setMyTreatmentsCacheExpiry(0)
  history.setHistoryDataCacheExpiry(0)
  routines.setMyRoutinesCacheExpiry(0)
  score.setDataCacheExpiry(0)
}

const ownerKey = 'device-data-owner'
const knowOwner = () => emptyAtStart(ownerKey, emptyOwnData)

async function readStores() {
  for (const store of [
    useDeviceStore,
    useDeviceTreatmentSlotStore,
    useMyTreatmentStore,
    useOrvantaTreatmentStore,
    useKexiScoreHistoryStore,
    useMyRoutineStore,
    useOrvantaCorvessaRoutineStore,
    useCorvessaGoalStore,
  ])
    await readBack(store, error =>
      Logger.error(`"${store.persist.getOptions().name}" could not be read`, 'start', error),
    )
}

let latest = 0

/** Fills the stores of the device area, for the person who is signed in and a content locale. */
export async function init(content: ApolloClient, language: string): Promise<void> {
  const turn = ++latest
  await readStores()
  await knowOwner()
  try {
    await initContentStackData(content)
  } catch (error) {
    console.warn('init:: initContentStackData failed: ', describeError(error))
  }
  // The CMS may have taken so long that the language has changed, which began another load.
  if (turn === latest) await initCloudData(language)
}

/** Not before they are known to be this person's, who may have signed in only just now. */
async function sendOwnWishes(language: string) {
  if (!useCorvessaGoalStore.getState().unsentWishes) return
  await emptyForNewcomer(ownerKey, emptyOwnData)
  await sendWishes(language)
}

/**
 * Another phone may have changed what the person has. Nothing is asked for who has neither a device nor
 * something for one, and what does not come stays as it was. What could not be sent is tried again.
 */
export async function readAgain(language: string): Promise<void> {
  const lists = [
    { load: getMyTreatments, known: useMyTreatmentStore.getState().myTreatments },
    { load: getMyRoutines, known: useMyRoutineStore.getState().myRoutines },
  ]
    .filter(({ known }) => known.length > 0 || useDeviceStore.getState().devices.length > 0)
    .map(({ load }) => load)
  await Promise.all(
    [...lists, sendOwnWishes].map(ask =>
      ask(language).catch((error: unknown) =>
        console.warn('readAgain failed: ', describeError(error)),
      ),
    ),
  )
}

/**
 * Another person has signed in. The stores are read first, since a later read would bring the
 * former person's data back.
 */
export async function reset(language: string): Promise<void> {
  await readStores()
  emptyOwnData()
  await knowOwner()
  await initCloudData(language)
}
