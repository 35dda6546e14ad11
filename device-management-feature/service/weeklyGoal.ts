import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { isFailure } from '@qv/services/http/ServiceError'
import { useCorvessaGoalStore } from '../goals/goalStores'
import { isEmptyGoalSet, type WeeklyGoal } from '../goals/WeeklyGoal'
import {
  mapCorvessaWeeklyGoalDataToWeeklyGoal,
  mapCorvessaWeeklyGoalToWeeklyGoalData,
} from './weeklyGoalData'

/** Fails also for a person who has set no goal yet. */
export async function getCorvessaWeeklyGoal(language: string): Promise<void> {
  const goal = await askConnectedDevices('getCorvessaWeeklyGoal', {
    language,
    read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
  })
  useCorvessaGoalStore.getState().setWeeklyGoal(goal)
}

const isWithoutGoal = (error: unknown) =>
  isFailure(error, 'rejected') &&
  (error.code === ResponseCode.NoRecordsFound || error.code === ResponseCode.UserGoalNotDefined)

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
