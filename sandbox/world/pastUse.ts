/*
 * Makes up the device logs that some people already have when a world starts, so that histories,
 * scores and awards have something to show. The tables hold one use per row, as days ago, time of
 * day, what was done and how; atStart turns the rows into logs with the builders from deviceRuns
 * and files them by account number. pastUseOf reads that map through the world, and facialRunsOf
 * joins its logs with those that come in later.
 */
import { ownRoutine, predefinedRoutines, routineIds } from './bodyRoutines.ts'
import { daysAgo } from './days.ts'
import type { DeviceLog } from './deviceLogs.ts'
import { routineLogs, sessionLog, treatmentLog } from './deviceRuns.ts'
import type { Person } from './people.ts'
import {
  factoryTreatments,
  ownTreatment,
  predefinedTreatments,
  treatmentIds,
} from './treatments.ts'
import type { World } from './world.ts'

/**
 * Looks up a predefined treatment by its readable name. If no predefined one carries that id, the
 * row silently becomes ownTreatment instead of failing, so a changed id shows up only as a
 * different history.
 */
const treatment = (name: keyof typeof treatmentIds) =>
  predefinedTreatments.find(it => it.treatment_id === treatmentIds[name]) ?? ownTreatment
/**
 * The same lookup for the body, with ownRoutine as the fallback.
 */
const routine = (name: keyof typeof routineIds) =>
  predefinedRoutines.find(it => it.identifier === routineIds[name]) ?? ownRoutine

/**
 * Variants that several rows share; a row can widen one by spreading it, as { ...firm, pressure: 5
 * } does.
 */
const { regular: daily, accent: dailyEyes } = factoryTreatments
const gentle = { head: '0101' }
const firm = { head: '0103' }
const hasty = { share: 0.55, movement: 4 }

/** Days ago, the time of the day, what, and how. */
const face: [
  number,
  string,
  Parameters<typeof treatmentLog>[1],
  Parameters<typeof treatmentLog>[2]?,
][] = [
  [1, '07:10', daily],
  [2, '07:05', treatment('morning'), { movement: 1 }],
  [2, '21:40', treatment('evening'), firm],
  [3, '07:20', daily, { pressure: 3 }],
  [4, '21:15', treatment('eyes')],
  [5, '07:40', daily, hasty],
  [6, '10:05', ownTreatment, { pressure: 1, movement: 1 }],
  [8, '07:15', daily, { movement: 2 }],
  [9, '22:10', treatment('evening'), { ...firm, pressure: 5, movement: 2 }],
  [11, '07:30', daily],
  [12, '07:12', dailyEyes, { movement: 2 }],
  [12, '07:16', daily],
  [14, '20:45', treatment('calm'), gentle],
  [15, '07:25', daily, { share: 0.3 }],
  [16, '21:30', treatment('neck')],
  [18, '07:05', daily],
  [19, '07:10', daily, { pressure: 2 }],
  [20, '11:20', treatment('radiance'), { pressure: 1 }],
  [21, '07:20', daily],
  [22, '21:50', treatment('eyes'), { pressure: 2 }],
  [23, '07:15', daily, { movement: 1 }],
  [24, '07:08', treatment('morning')],
  [26, '21:20', treatment('evening'), { ...firm, pressure: 8, movement: 3 }],
  [28, '07:35', daily, hasty],
  [29, '07:10', daily],
]

/**
 * Same columns as the face table, but routineLogs gives a list of logs for each row, which is why
 * these rows go through flatMap and those of the face through map.
 */
const body: [
  number,
  string,
  Parameters<typeof routineLogs>[1],
  Parameters<typeof routineLogs>[2]?,
][] = [
  [1, '19:30', routine('lightLegs')],
  [2, '06:40', ownRoutine, { movement: 1 }],
  [5, '20:10', routine('weekend'), { movement: 2 }],
  [6, '18:45', routine('afterRun')],
  [9, '20:30', routine('shoulders')],
  [13, '19:05', routine('lightLegs'), { share: 0.5 }],
  [15, '12:40', routine('desk'), { movement: 3 }],
  [17, '21:10', routine('eveningUnwind')],
  [20, '17:50', routine('firmThighs')],
  [24, '06:45', ownRoutine],
  [27, '20:20', routine('travel'), { share: 0.2 }],
]

/** Without the app, as on a journey. */
const offline: [number, string, number][] = [
  [3, '22:05', 180],
  [10, '21:30', 300],
  [10, '21:36', 240],
]

/** The month before that: every third day the face, and the body once a week. */
const monthBefore = () => [
  ...[30, 33, 36, 39, 42, 45, 48, 51, 54, 57].map(day =>
    treatmentLog(daysAgo(day, '07:15'), daily, { movement: day % 4 }),
  ),
  ...[35, 42, 49].flatMap(day => routineLogs(daysAgo(day, '19:15'), routine('lightLegs'))),
]

/**
 * A function and not a constant, so that daysAgo is worked out when the map is built and not when
 * the module loads. The keys must be account numbers from people.ts; anybody else gets an empty
 * list from pastUseOf. The logs are not in order of time: the older month comes first, then the
 * face table from yesterday backwards, then body and offline use. Readers that need an order have
 * to sort, as facialRunsOf does. In the older month, day % 4 varies the movement value from 0 to
 * 3: day 30 gives 2, day 36 gives 0.
 */
const atStart = () =>
  new Map<string, DeviceLog[]>([
    [
      'US01004711',
      [
        ...monthBefore(),
        ...face.map(([day, clock, what, how]) => treatmentLog(daysAgo(day, clock), what, how)),
        ...body.flatMap(([day, clock, what, how]) => routineLogs(daysAgo(day, clock), what, how)),
        ...offline.map(([day, clock, duration]) => sessionLog(daysAgo(day, clock), duration)),
      ],
    ],
    [
      'US01008800',
      [
        treatmentLog(daysAgo(4, '08:05'), daily),
        treatmentLog(daysAgo(12, '08:10'), daily, { pressure: 2 }),
        ...routineLogs(daysAgo(8, '18:00'), routine('shoulders')),
      ],
    ],
    ['CA02003300', [treatmentLog(daysAgo(2, '20:15'), treatment('calm'), gentle)]],
  ])

/** What people's devices have stored before the sandbox began. */
export const pastUseOf = (world: World, { accountNumber }: Person): DeviceLog[] =>
  world.get(atStart).get(accountNumber) ?? []
