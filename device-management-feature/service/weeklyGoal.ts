import { useCorvessaGoalStore } from '../goals/goalStores'
import type { WeeklyGoal } from '../goals/WeeklyGoal'
import { askConnectedDevices } from './connectedDevices'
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

export async function setCorvessaWeeklyGoal(language: string, goal: WeeklyGoal): Promise<void> {
  const saved = await askConnectedDevices('setCorvessaWeeklyGoal', {
    language,
    body: mapCorvessaWeeklyGoalToWeeklyGoalData(goal),
    read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
  })
  useCorvessaGoalStore.getState().setWeeklyGoal(saved)
}
