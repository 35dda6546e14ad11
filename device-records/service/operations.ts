/*
 * Lists, by name, the requests that `askConnectedDevices` can make. That function looks up an
 * entry, appends its path to the service's base address and hands the method and time limit to
 * `callService`. A code listed under `accepts` reaches the caller's `read` just as success does,
 * while others end in a "rejected" `ServiceError`. Several names share a path, so a name stands
 * for a way of asking, with its own time limit, accepted codes and log label, and not for an
 * address.
 */
import type { ServiceCall } from '@qv/services/http/callService'
import { ResponseCode } from './responseCodes'

/**
 * `askConnectedDevices` fills in what an entry leaves out: `isQuestion` becomes `!method` and
 * `accepts` an empty list. So `getDevices` is a question and `setMyDevices` is not, though neither
 * says so.
 */
type Operation = {
  /**
   * An operation that changes something has to name its method, or it would count as a question
   * and be sent a second time when the language changes before the answer comes.
   */
  method?: ServiceCall<unknown, unknown>['method']
  /** Changes nothing, so that it can be asked twice; true of each without a method */
  isQuestion?: boolean
  /**
   * Joined to the base address as it stands, with nothing put in between, so it begins with a
   * slash.
   */
  path: string
  /** In milliseconds; any service's usual time unless given */
  timeout?: number
  /** The codes that are no failure, besides success */
  accepts?: ResponseCode[]
  /** Names it in the log */
  label: string
}

/**
 * Routines share the treatment codes: `addRoutine` accepts `TreatmentIdExists`, and
 * `updateRoutine` accepts `InvalidTreatmentId`.
 */
const { NoRecordsFound, InvalidTreatmentId, TreatmentIdExists, UserGoalNotDefined } = ResponseCode

/** For answers that the service has to compute or collect */
const timeout = 20_000

/**
 * What an entry accepts decides whether its caller sees a result or an error. `getDevices` and
 * `getMyDevices` ask the same path, but on `NoRecordsFound` the first runs `read` with that code
 * and the second throws. `getKexiScoreHistory` posts its question, so it has to set `isQuestion`
 * itself: `!method` would give false, and an answer in the former language would be kept.
 * `satisfies` checks the entries against `Operation` and still keeps their names as literal types.
 */
const table = {
  getDevices: {
    path: '/v1/mydevices',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET DEVICES',
  },
  getMyDevices: { path: '/v1/mydevices', timeout, label: 'GET DEVICES' },
  setMyDevices: { method: 'post', path: '/v1/mydevices', label: 'SET DEVICES' },
  getDeviceTreatmentSlots: {
    path: '/v1/device-treatments',
    timeout,
    label: 'GET DEVICE TREARMENT SLOTS',
  },
  setDeviceTreatmentSlots: {
    method: 'post',
    path: '/v1/device-treatments',
    label: 'SET DEVICE TREARMENT SLOTS',
  },

  getPredefinedTreatments: {
    path: '/v1/treatments/predefined',
    timeout,
    label: 'PREDEFINED TREATMENTS',
  },
  getMyTreatments: {
    path: '/v1/treatments',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET MY TREATMENTS',
  },
  addTreatment: {
    method: 'post',
    path: '/v1/treatments',
    accepts: [TreatmentIdExists],
    label: 'ADD TREATMENT',
  },
  createTreatment: {
    method: 'post',
    path: '/v1/treatments',
    accepts: [TreatmentIdExists],
    label: 'CREATE TREATMENT',
  },
  updateTreatment: {
    method: 'put',
    path: '/v1/treatments',
    accepts: [InvalidTreatmentId],
    label: 'UPDATE TREATMENT',
  },
  removeDeleteTreatment: {
    method: 'delete',
    path: '/v1/treatments',
    accepts: [InvalidTreatmentId],
    label: 'REMOVE/DELETE TREATMENT',
  },

  getPredefinedRoutines: {
    path: '/v1/routines/predefined',
    timeout,
    label: 'PREDEFINED ROUTINES',
  },
  getMyRoutines: {
    path: '/v1/routines',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET MY ROUTINES',
  },
  addRoutine: {
    method: 'post',
    path: '/v1/routines',
    accepts: [TreatmentIdExists],
    label: 'ADD ROUTINE',
  },
  createRoutine: {
    method: 'post',
    path: '/v1/routines',
    accepts: [TreatmentIdExists],
    label: 'CREATE ROUTINE',
  },
  updateRoutine: {
    method: 'put',
    path: '/v1/routines',
    accepts: [InvalidTreatmentId],
    label: 'UPDATE ROUTINE',
  },
  removeDeleteRoutine: {
    method: 'delete',
    path: '/v1/routines',
    accepts: [InvalidTreatmentId],
    label: 'REMOVE/DELETE ROUTINE',
  },

  getKexiScore: { method: 'post', path: '/v1/kexi-score', timeout, label: 'GET KEXI SCORE' },
  getKexiScoreHistory: {
    method: 'post',
    isQuestion: true,
    path: '/v1/kexi-score-history',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET KEXI SCORE',
  },
  getHeadUsage: {
    method: 'post',
    path: '/v1/tcs-head-summary',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET HEAD USAGE',
  },
  getCorvessaKexiScore: {
    path: '/v1/corvessa-kexi-score',
    timeout,
    accepts: [NoRecordsFound, UserGoalNotDefined],
    label: 'GET CORVESSA KEXI SCORE',
  },
  getCorvessaKexiScoreOfRun: {
    method: 'post',
    path: '/v1/corvessa-kexi-score',
    timeout,
    accepts: [NoRecordsFound, UserGoalNotDefined],
    label: 'GET CORVESSA KEXI SCORE',
  },
  getCorvessaWeeklyGoal: {
    path: '/v1/corvessa-weekly-goal',
    timeout,
    label: 'GET CORVESSA WEEKLY GOAL',
  },
  setCorvessaWeeklyGoal: {
    method: 'post',
    path: '/v1/corvessa-weekly-goal',
    label: 'SET CORVESSA WEEKLY GOAL',
  },

  getJustAchievedAward: {
    method: 'post',
    path: '/v1/just-achieved-award',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET JUST ACHIEVED AWARD',
  },
  getCorvessaJustAchievedAward: {
    method: 'post',
    path: '/v1/corvessa-just-achieved-award',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET CORVESSA JUST ACHIEVED AWARD',
  },
  getAwards: {
    path: '/v1/badges-awards',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET AWARDS',
  },
  getCorvessaAwards: {
    path: '/v1/corvessa-badges-awards',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET AWARDS',
  },

  getUsageTracking: {
    path: '/v2/usage-tracking',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET USAGE TRACKING',
  },
  getCorvessaUsageTracking: {
    path: '/v1/usage-tracking-corvessa',
    timeout,
    accepts: [NoRecordsFound],
    label: 'GET CORVESSA USAGE TRACKING',
  },
  // These only add names to the logs of use, so they have the usual, shorter time.
  getNamesOfPredefinedTreatments: {
    path: '/v1/treatments/predefined',
    label: 'PREDEFINED TREATMENTS',
  },
  getNamesOfMyTreatments: { path: '/v1/treatments', label: 'USAGE TRACKING: MY TREATMENTS' },
  sendAppEvent: { method: 'post', path: '/v2/app-events', label: 'SEND APP EVENT' },
} satisfies Record<string, Operation>

/**
 * The union of the names in the table, so a misspelt operation fails to compile. Annotating the
 * table as a `Record<string, Operation>` would widen this to any string.
 */
export type OperationName = keyof typeof table

/**
 * The same object under a wider type. `askConnectedDevices` reads optional fields such as
 * `isQuestion` from whichever entry it gets, which the exact type of the table forbids where an
 * entry lacks the field.
 */
export const operations: Record<OperationName, Operation> = table
