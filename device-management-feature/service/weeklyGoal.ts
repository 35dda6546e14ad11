import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { isFailure } from '@qv/services/http/ServiceError'
import { useCorvessaGoalStore } from '../goals/goalStores'
import { isEmptyGoalSet, type WeeklyGoal } from '../goals/WeeklyGoal'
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

/** The person's goal, from the service where the phone does not have it, as on a new phone. */
export async function readWeeklyGoal(language: string): Promise<WeeklyGoal> {
  const known = () => useCorvessaGoalStore.getState().weeklyGoal
  if (isEmptyGoalSet(known()))
    await getCorvessaWeeklyGoal(language).catch(error => {
      if (!isWithoutGoal(error)) throw error
    })
  return known()
}

export async function setCorvessaWeeklyGoal(language: string, goal: WeeklyGoal): Promise<void> {
  const saved = await askConnectedDevices('setCorvessaWeeklyGoal', {
    language,
    body: mapCorvessaWeeklyGoalToWeeklyGoalData(goal),
    read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
  })
  useCorvessaGoalStore.getState().setWeeklyGoal(saved)
}
