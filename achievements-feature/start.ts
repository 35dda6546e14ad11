import { expireResults } from '@qv/device-records/runs/runResults'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { emptyForNewcomer } from '@qv/services/signIn/emptyForNewcomer'
import { readBack } from '@qv/services/storedStore'
import { useAchievementsStore } from './achievementsStore'

/** An emptied list is not a fresh one: the next screen asks the service. */
function empty() {
  const store = useAchievementsStore.getState()
  store.setUsageSummary(undefined)
  store.setCorvessaUsageSummary(undefined)
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa]) {
    store.setAwardCategories(type, [])
    store.setActiveChallengeIds(type, [])
    expireResults(type)
  }
}

const knowOwner = () =>
  emptyForNewcomer('achievements-owner', empty).catch((error: unknown) =>
    console.warn('The owner of the achievements is not known', describeError(error)),
  )

const readStored = () =>
  readBack(useAchievementsStore, error =>
    Logger.error('Achievements:: failed to hydrate useAchievementsStore}', 'index', error),
  )

/** Shows the achievements as they lie on the phone, if they are the signed-in person's. */
export async function init(): Promise<void> {
  await readStored()
  await knowOwner()
}

/** Another person has signed in. What lies on the phone is read first, else it would come back. */
export async function reset(): Promise<void> {
  await readStored()
  empty()
  await knowOwner()
}
