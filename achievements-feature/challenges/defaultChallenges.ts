import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { currentSession } from '@qv/services/signIn/session'
import { activeChallengeIdsOf, useAchievementsStore } from '../achievementsStore'
import { init } from '../start'
import { getUserSpecificStorageItem, StorageKeys, setUserSpecificStorageItem } from '../userStorage'

const key = StorageKeys.ACTIVE_CHELLENGES_INITIALIZED

/**
 * Gives a person the default challenges, once for both kinds of device. A kind for which they have
 * chosen some keeps those. Ids of awards for the other kind do no harm: screens skip them.
 */
export async function beginChallenges(ids: string[]): Promise<void> {
  if (ids.length === 0) return
  const { whileSignedIn } = currentSession()
  // Somebody who has just signed in would have the former person's for their own.
  await init()
  // `undefined` while it is not known who is signed in
  const hasBegun = await whileSignedIn(getUserSpecificStorageItem(key, false))
  if (hasBegun !== false) return
  const state = useAchievementsStore.getState()
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa])
    if (activeChallengeIdsOf(type, state).length === 0) state.setActiveChallengeIds(type, ids)
  await setUserSpecificStorageItem(key, true)
}
