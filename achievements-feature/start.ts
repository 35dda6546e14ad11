import { describeError } from '@pelto/services/logging/describeError'
import { emptyForNewcomer } from '@pelto/services/signIn/emptyForNewcomer'
import { readBack } from '@pelto/services/storedStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAchievementsStore } from './achievementsStore'

/** An emptied list is not a fresh one: the next screen asks the service. */
function empty() {
  const store = useAchievementsStore.getState()
  store.setUsageSummary(undefined)
  store.setCorvessaUsageSummary(undefined)
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa]) {
    store.setAwardCategories(type, [])
    store.setActiveChallengeIds(type, [])
    store.setUsageSummaryCacheExpiry(type, 0)
    store.setAwardCategoriesCacheExpiry(type, 0)
  }
}

const knowOwner = () =>
  emptyForNewcomer('achievements-owner', empty).catch((error: unknown) =>
    console.warn('The owner of the achievements is not known', describeError(error)),
  )

/** Shows the achievements as they lie on the phone, if they are the signed-in person's. */
export async function init(): Promise<void> {
  await readBack(useAchievementsStore)
  await knowOwner()
}

/** Another person has signed in. What lies on the phone is read first, else it would come back. */
export async function reset(): Promise<void> {
  await readBack(useAchievementsStore)
  empty()
  await knowOwner()
}
