/*
 * Checks which events are told, and in which order, for a first goal, unchanged wishes, other
 * wishes and no wishes.
 */
import { EmptyConcernSet, EmptyGoalSet, type WeeklyGoal } from '../WeeklyGoal'
import { goalEvents } from './goalEvents'

const goalFor = (...names: (keyof typeof EmptyConcernSet)[]): WeeklyGoal => ({
  daysPerWeek: 5,
  dailyCategoryGoals: [{ categoryType: 0, duration: 8 }],
  concerns: { ...EmptyConcernSet, ...Object.fromEntries(names.map(it => [it, true])) },
})

/**
 * Named out of order on purpose of the check: the events below list the Restore wish first, since
 * they follow the order of `concerns`.
 */
const chosen = goalFor('revitilizeConcern2', 'restoreConcern1')

test.each([
  [
    'a first goal',
    EmptyGoalSet,
    chosen,
    [
      'DM_Goal_Restore_Benefit_1_Selected',
      'DM_Goal_Revitalize_Benefit_2_Selected',
      'Device_Management_Goal_Set',
      'DM_Recommended_Routine_Revitalize',
    ],
  ],
  [
    'the same wishes',
    chosen,
    { ...chosen, daysPerWeek: 2 },
    ['Device_Management_Goal_Updated', 'DM_Recommended_Routine_Revitalize'],
  ],
  [
    'other wishes',
    chosen,
    goalFor('recoveryConcern3'),
    [
      'DM_Goal_Recovery_Benefit_3_Selected',
      'Device_Management_Goal_Updated',
      'DM_Recommended_Routine_Recover',
    ],
  ],
  ['a goal without wishes', chosen, goalFor(), ['Device_Management_Goal_Updated']],
])('what is told of %s', (_, before, goal, names) => {
  // The first argument is the goal that was replaced. Only the event for the goal itself carries
  // it as a parameter.
  const events = goalEvents(before, goal)
  expect(events.map(([name]) => name)).toEqual(names)
  expect(events.find(([name]) => name.startsWith('Device'))?.[1]).toEqual({ goal })
})
