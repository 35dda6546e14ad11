import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { createTurns } from '@qv/services/createTurns'
import { isFailure } from '@qv/services/http/ServiceError'
import { currentSession } from '@qv/services/signIn/session'
import { useCorvessaGoalStore } from '../goals/goalStores'
import { withWishes } from '../goals/layChanges'
import { deepCopyGoal, type WeeklyGoal } from '../goals/WeeklyGoal'
import {
  mapCorvessaWeeklyGoalDataToWeeklyGoal,
  mapCorvessaWeeklyGoalToWeeklyGoalData,
} from './weeklyGoalData'

const isWithoutGoal = (error: unknown) =>
  isFailure(error, 'rejected') &&
  (error.code === ResponseCode.NoRecordsFound || error.code === ResponseCode.UserGoalNotDefined)

/** The goals that a question has brought, with its place among all questions */
const brought = new WeakMap<WeeklyGoal, number>()
let questions = 0

/** Fails also for a person who has set no goal yet. */
export async function getCorvessaWeeklyGoal(language: string): Promise<void> {
  const store = useCorvessaGoalStore.getState
  const before = store().weeklyGoal
  const question = ++questions
  try {
    const goal = await askConnectedDevices('getCorvessaWeeklyGoal', {
      language,
      read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
    })
    // One that was saved meanwhile is newer than the answer, as is that of a later question.
    const held = store().weeklyGoal
    if (held !== before && (brought.get(held) ?? question) >= question) return
    brought.set(goal, question)
    store().setWeeklyGoal(goal)
  } catch (error) {
    if (isWithoutGoal(error)) store().setWithoutGoal()
    throw error
  }
}

/**
 * The person's goal as it is now, since it may have been set or changed on another phone. Whoever
 * changes a part of it begins with this one: without an answer it fails, as an older one would undo
 * what was done there.
 */
export async function readWeeklyGoal(language: string): Promise<WeeklyGoal> {
  await getCorvessaWeeklyGoal(language).catch(error => {
    if (!isWithoutGoal(error)) throw error
  })
  return useCorvessaGoalStore.getState().weeklyGoal
}

export async function setCorvessaWeeklyGoal(language: string, goal: WeeklyGoal): Promise<void> {
  const saved = await askConnectedDevices('setCorvessaWeeklyGoal', {
    language,
    body: mapCorvessaWeeklyGoalToWeeklyGoalData(goal),
    read: mapCorvessaWeeklyGoalDataToWeeklyGoal,
  })
  useCorvessaGoalStore.getState().setWeeklyGoal(saved)
}

const inTurn = createTurns()

/**
 * Saves what `change` makes of the goal as it is by then, which another phone may have changed. One
 * change comes after another. Wishes that could not be sent before go along.
 */
export function changeWeeklyGoal(language: string, change: (saved: WeeklyGoal) => WeeklyGoal) {
  const { whileSignedIn } = currentSession()
  const { getState, setState } = useCorvessaGoalStore
  return inTurn(async () => {
    const before = await whileSignedIn(readWeeklyGoal(language))
    const { unsentWishes } = getState()
    const goal = change(withWishes(before, unsentWishes))
    await setCorvessaWeeklyGoal(language, goal)
    if (getState().unsentWishes === unsentWishes) setState({ unsentWishes: undefined })
    return { before, goal }
  })
}

/** Adds the wishes of the introduction to a device to the goal, whose days and minutes stay. */
export async function sendWishes(language: string): Promise<void> {
  if (useCorvessaGoalStore.getState().unsentWishes) await changeWeeklyGoal(language, deepCopyGoal)
}
