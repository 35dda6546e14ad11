import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { isFailure } from '@qv/services/http/ServiceError'
import { hasGoal, useCorvessaGoalStore } from '../goals/goalStores'
import type { WeeklyGoal } from '../goals/WeeklyGoal'
import {
  mapCorvessaWeeklyGoalDataToWeeklyGoal,
  mapCorvessaWeeklyGoalToWeeklyGoalData,
} from './weeklyGoalData'

const isWithoutGoal = (error: unknown) =>
  isFailure(error, 'rejected') &&
  (error.code === ResponseCode.NoRecordsFound || error.code === ResponseCode.UserGoalNotDefined)

/** Fails also for a person who has set no goal yet. */
export async function getCorvessaWeeklyGoal(language: string): Promise<void> {
  const store = useCorvessaGoalStore.getState
  const before = store().weeklyGoal
  try {
    const goal = await askConnectedDevices('getCorvessaWeeklyGoal', {
      language,
      read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
    })
    // One that was saved meanwhile is newer than the answer.
    if (store().weeklyGoal === before) store().setWeeklyGoal(goal)
  } catch (error) {
    if (isWithoutGoal(error)) store().setWithoutGoal()
    throw error
  }
}

/**
 * The person's goal as it is now, since it may have been set or changed on another phone. Without
 * an answer it is the one that is known; only where none is does this fail.
 */
export async function readWeeklyGoal(language: string): Promise<WeeklyGoal> {
  const store = useCorvessaGoalStore.getState
  await getCorvessaWeeklyGoal(language).catch(error => {
    if (hasGoal(store()) === undefined) throw error
  })
  return store().weeklyGoal
}

export async function setCorvessaWeeklyGoal(language: string, goal: WeeklyGoal): Promise<void> {
  const saved = await askConnectedDevices('setCorvessaWeeklyGoal', {
    language,
    body: mapCorvessaWeeklyGoalToWeeklyGoalData(goal),
    read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
  })
  useCorvessaGoalStore.getState().setWeeklyGoal(saved)
}
