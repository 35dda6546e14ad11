import { Logger } from '@qv/services/logging/Logger'
import { readBack } from '@qv/services/storedStore'
import { useAchievementsStore } from './achievementsStore'
import { handOver } from './handOver'

const readStored = () =>
  readBack(useAchievementsStore, error =>
    Logger.error('Achievements:: failed to hydrate useAchievementsStore}', 'index', error),
  )

/** Shows the achievements as they lie on the phone, if they are the signed-in person's. */
export async function init(): Promise<void> {
  await readStored()
  await handOver()
}

/**
 * Another person has signed in. The store is read first, since a later read would bring the former
 * person's data back.
 */
export async function reset(): Promise<void> {
  await readStored()
  await handOver(true)
}
