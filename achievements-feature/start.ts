import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { describeError } from '@qv/services/logging/describeError'
import { emptyForNewcomer } from '@qv/services/signIn/emptyForNewcomer'
import { readBack } from '@qv/services/storedStore'
import { useAchievementsStore } from './achievementsStore'

function expire(type: DeviceType) {
  const store = useAchievementsStore.getState()
  store.setUsageSummaryCacheExpiry(type, 0)
  store.setAwardCategoriesCacheExpiry(type, 0)
}

/** An emptied list is not a fresh one: the next screen asks the service. */
function empty() {
  const store = useAchievementsStore.getState()
  store.setUsageSummary(undefined)
  store.setCorvessaUsageSummary(undefined)
  for (const type of [DeviceType.Glisane, DeviceType.Corvessa]) {
    store.setAwardCategories(type, [])
    store.setActiveChallengeIds(type, [])
    expire(type)
  }
}

const knowOwner = () =>
  emptyForNewcomer('achievements-owner', empty).catch((error: unknown) =>
    console.warn('The owner of the achievements is not known', describeError(error)),
  )

/** Until the service has the log of a run from the device */
const handOverMs = 10_000

function expireAfterRun(type: DeviceType) {
  expire(type)
  setTimeout(() => expire(type), handOverMs)
}

let isWatching = false

/** A run that somebody begins and ends on the device itself makes the last answers old, too. */
function watchRuns() {
  if (isWatching) return
  isWatching = true
  useActiveSessionsStateStore.subscribe((now, before) => {
    if (before.hasActiveSession && !now.hasActiveSession) expireAfterRun(DeviceType.Corvessa)
  })
  useActiveTreatmentsStateStore.subscribe((now, before) => {
    if (before.hasActiveTreatment && !now.hasActiveTreatment) expireAfterRun(DeviceType.Glisane)
  })
}

/** Shows the achievements as they lie on the phone, if they are the signed-in person's. */
export async function init(): Promise<void> {
  watchRuns()
  await readBack(useAchievementsStore)
  await knowOwner()
}

/** Another person has signed in. What lies on the phone is read first, else it would come back. */
export async function reset(): Promise<void> {
  await readBack(useAchievementsStore)
  empty()
  await knowOwner()
}
