import { expireResults } from '@qv/device-records/runs/runResults'
import { storage } from '@qv/platform/storage'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { createTurns } from '@qv/services/createTurns'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { lastWrite } from '@qv/services/storedState'
import { useAchievementsStore } from './achievementsStore'

const ownerKey = 'achievements-owner'

/** The service knows no chosen challenges, so those of each person wait for them on the phone. */
const challengesKey = (person: string) => `${person}_ACTIVE_CHALLENGES`

type Challenges = { facial: string[]; body: string[] }
const none: Challenges = { facial: [], body: [] }

function chosen(): Challenges {
  const { activeChallengeIds, corvessaActiveChallengeIds } = useAchievementsStore.getState()
  return { facial: activeChallengeIds, body: corvessaActiveChallengeIds }
}

/** Setting a list marks it as fresh, so all expire afterwards: the next screen asks the service. */
function beginWith({ facial, body }: Challenges) {
  const store = useAchievementsStore.getState()
  store.setUsageSummary(undefined)
  store.setCorvessaUsageSummary(undefined)
  store.setActiveChallengeIds(DeviceType.Glisane, facial)
  store.setActiveChallengeIds(DeviceType.Corvessa, body)
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa]) {
    store.setAwardCategories(type, [])
    expireResults(type)
  }
}

const logFailure = (error: unknown) =>
  Logger.error('Achievements:: failed to change their owner', 'handOver', error)

const readChallenges = (person: string) =>
  readJsonItem(challengesKey(person), none).catch((error: unknown) => {
    logFailure(error)
    return none
  })

const inTurn = createTurns()

async function changeOwner(isNewcomer: boolean) {
  const { isCurrent, whileSignedIn } = currentSession()
  const { user: known, getUser } = useAuthStore.getState()
  const user = known ?? (await whileSignedIn(getUser()))
  const person = user?.person_id ?? ''
  await inTurn(async () => {
    if (!isCurrent()) return
    const owner = await storage.getItem(ownerKey)
    if (person === owner || (!user && owner !== null)) return
    // Earlier versions of the app stored no owner: what they left belongs to whoever is signed in at
    // the first start of this one.
    if (owner !== null || isNewcomer) {
      // What could not be read is not known to be empty. A phone without room loses them: the next
      // person's would otherwise pass for theirs.
      if (owner && useAchievementsStore.persist.hasHydrated())
        await writeJsonItem(challengesKey(owner), chosen()).catch(logFailure)
      // If the app ends before all is done, these lists must not pass for the former owner's.
      await storage.setItem(ownerKey, '')
      beginWith(person ? await readChallenges(person) : none)
      await lastWrite('achievements-storage')
    }
    await storage.setItem(ownerKey, person)
  })
}

/**
 * Makes the store, which must have been read, the signed-in person's. At a sign-out it stays as it
 * is, since its owner may come back. `isNewcomer` says that another person was here before.
 */
export async function handOver(isNewcomer = false): Promise<void> {
  const { isCurrent } = currentSession()
  try {
    await changeOwner(isNewcomer)
  } catch (error) {
    // It also rejects when the person has left meanwhile, which is no failure.
    if (!isCurrent()) return
    logFailure(error)
    if (isNewcomer) beginWith(none)
  }
}
