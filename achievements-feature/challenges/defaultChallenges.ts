import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { currentSession } from '@qv/services/signIn/session'
import { readBack } from '@qv/services/storedStore'
import { activeChallengeIdsOf, useAchievementsStore } from '../achievementsStore'
import { getUserSpecificStorageItem, StorageKeys, setUserSpecificStorageItem } from '../userStorage'

const key = StorageKeys.ACTIVE_CHELLENGES_INITIALIZED

/**
 * Gives a person the challenges that everybody begins with, once and for both kinds of device: who
 * has chosen their own, or has none any more, keeps it so. Each kind passes over the other's.
 */
export async function beginChallenges(ids: string[]): Promise<void> {
  if (ids.length === 0) return
  const { whileSignedIn } = currentSession()
  await readBack(useAchievementsStore)
  // Nothing while it is not known who is signed in
  const hasBegun = await whileSignedIn(getUserSpecificStorageItem(key, false))
  if (hasBegun !== false) return
  const state = useAchievementsStore.getState()
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa])
    if (activeChallengeIdsOf(type, state).length === 0) state.setActiveChallengeIds(type, ids)
  await setUserSpecificStorageItem(key, true)
}
