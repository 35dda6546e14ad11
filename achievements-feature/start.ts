import { expireResults } from '@qv/device-records/runs/runResults'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { Logger } from '@qv/services/logging/Logger'
import { emptyAtStart } from '@qv/services/signIn/emptyForNewcomer'
import { readBack } from '@qv/services/storedStore'
import { useAchievementsStore } from './achievementsStore'

/** Setting a list marks it as fresh, so all expire afterwards: the next screen asks the service. */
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

const knowOwner = () => emptyAtStart('achievements-owner', empty)

const readStored = () =>
  readBack(useAchievementsStore, error =>
    Logger.error('Achievements:: failed to hydrate useAchievementsStore}', 'index', error),
  )

/** Shows the achievements as they lie on the phone, if they are the signed-in person's. */
export async function init(): Promise<void> {
  await readStored()
  await knowOwner()
}

/**
 * Another person has signed in. The store is read first, since a later read would bring the former
 * person's data back.
 */
export async function reset(): Promise<void> {
  await readStored()
  empty()
  await knowOwner()
}
