/*
 * Asks the service for scores, history and head usage, turns the answers into the app's own shapes
 * and puts them into the score stores. `getKexiScore` is the exception: it hands the scored log
 * back to its caller. The stores are set only after an answer has been read, so a failed request
 * or an unreadable answer leaves the former value in place. `initKexiScoreData` runs the history,
 * the goal and the week's score one after another.
 */
import {
  mapTreatmentLogDataToTreatmentLog,
  type TreatmentLogData,
} from '@qv/achievements-feature/records/treatmentLogData'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import { askForResults } from '@qv/device-records/runs/runResults'
import { sameId } from '@qv/device-records/sameId'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { invalidResponse, ResponseCode } from '@qv/device-records/service/responseCodes'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ServiceError } from '@qv/services/http/ServiceError'
import { localDay } from '@qv/services/localDay'
import dayjs from 'dayjs'
import {
  type CorvessaKexiScoreData,
  type KexiScoreHistory,
  useCorvessaKexiScoreStore,
  useHeadUsageStore,
  useKexiScoreHistoryStore,
} from '../scores/scoreStores'
import { toRunData } from './runData'
import { getCorvessaWeeklyGoal } from './weeklyGoal'

type ScoreData = { has_kexi_score?: boolean; total_score?: number; message?: string }

/** The log of a facial treatment with the score that the service gives it. */
export const getKexiScore = (
  headId: string,
  log: TreatmentLog,
  language: string,
): Promise<TreatmentLog> =>
  askConnectedDevices('getKexiScore', {
    language,
    body: {
      programmed_treatment_duration_seconds: log.programmedDuration,
      head_id: headId,
      zones: log.zones.map(zone => ({
        zone_subarea: zone.areaBitField,
        duration_secs: zone.duration,
        accelerometer_alert_count: zone.movementAlertCount,
        pressure_alert_count: zone.pressureAlertCount,
      })),
    },
    // Without data the log comes back as it was. An absent has_kexi_score counts as true and an
    // absent total_score as 0, but null or text as total_score is a broken answer. A message that
    // is not text becomes an empty string.
    read(score?: ScoreData) {
      if (!score) return log
      const { has_kexi_score: hasKexiScore = true, total_score = 0, message } = score
      if (typeof total_score !== 'number') throw new ServiceError('broken', invalidResponse)
      const kexiScoreMessage = typeof message === 'string' ? message : ''
      return { ...log, hasKexiScore, kexiScore: total_score, kexiScoreMessage }
    },
  })

type HistoryData = {
  kexi_score_history?: { date: string; kexi_scores: number[] }[]
  recent_treatmentlogs?: TreatmentLogData
}

/** The default treatments are shown under the names that the service has in the person's language. */
function withTranslatedName(log: TreatmentLog): TreatmentLog {
  const { orvantaDefaultTreatment, orvantaDefaultAccentTreatment } =
    useOrvantaTreatmentStore.getState()
  // Matched by id, so a log of any other treatment, or one whose default is not found, keeps the
  // name it came with.
  const known = [orvantaDefaultTreatment, orvantaDefaultAccentTreatment]
  return { ...log, name: known.find(it => sameId(it.id, log.id))?.name ?? log.name }
}

function mapKexiScoreHistoryData(data: HistoryData): KexiScoreHistory {
  const log =
    data.recent_treatmentlogs && mapTreatmentLogDataToTreatmentLog(data.recent_treatmentlogs)
  // Without a history the list of days is empty, not undefined, and `lastTreatment` is undefined
  // if the service sends no recent log.
  return {
    dailyData: (data.kexi_score_history ?? []).map(({ date, kexi_scores }) => ({
      formattedDate: date,
      kexiScores: kexi_scores,
    })),
    lastTreatment: log && withTranslatedName(log),
  }
}

/** The facial treatments of some days, both ends included. */
export async function getKexiScoreHistory(
  language: string,
  startDate: Date,
  endDate: Date,
): Promise<void> {
  // The request is passed as a function, so it is not sent here but when `askForResults` calls it.
  const history = await askForResults(DeviceType.Glisane, () =>
    askConnectedDevices('getKexiScoreHistory', {
      language,
      body: { start_date: localDay(startDate), end_date: localDay(endDate) },
      // Both the code for no records and an answer without data give undefined, which then
      // replaces the former history in the store.
      read: (data: HistoryData | undefined, code) =>
        code === ResponseCode.NoRecordsFound ? undefined : data && mapKexiScoreHistoryData(data),
    }),
  )
  useKexiScoreHistoryStore.getState().setHistoryData(history)
}

export async function getHeadUsage(language: string, headId: string): Promise<void> {
  const usage = await askForResults(DeviceType.Glisane, () =>
    askConnectedDevices('getHeadUsage', {
      language,
      body: { head_id: headId },
      // The code is checked first, because an answer without records need not have a head_summary
      // to read from.
      read: (data: { head_summary: { duration_seconds: number } }, code) =>
        code === ResponseCode.NoRecordsFound ? undefined : data.head_summary.duration_seconds,
    }),
  )
  const { updateHeadUsage, removeHeadUsage } = useHeadUsageStore.getState()
  // Compared with undefined and not by truth, since 0 seconds is a valid usage that has to be
  // stored. Only a head without records is taken out.
  if (usage === undefined) removeHeadUsage(headId)
  else updateHeadUsage({ headId, usage, cacheExpiry: 0 })
}

type WeekData = {
  kexi_score: number
  today_duration: number
  daily_data: { formatted_date: string; duration: number }[]
}

/**
 * A score of 0 passes. Anything but a number throws here, before `setData` is reached, so the last
 * good score stays.
 */
function mapWeekData(data: WeekData): CorvessaKexiScoreData {
  if (typeof data.kexi_score !== 'number') throw new ServiceError('broken', invalidResponse)
  return {
    kexiScore: data.kexi_score,
    todayDuration: data.today_duration,
    dailyData: data.daily_data.map(({ formatted_date, duration }) => ({
      formattedDate: formatted_date,
      duration,
    })),
  }
}

/** The body device's score of this week, which a run that has just ended may have raised. */
export async function getCorvessaKexiScore(
  language: string,
  runUuid?: string,
  routineLog?: RoutineLog,
  sessionLog?: SessionLog,
): Promise<void> {
  // There is a body only for a run that has a log. With a runUuid but neither log, `toRunData`
  // gives undefined and the plain score of the week is asked for.
  const body = runUuid ? toRunData(runUuid, routineLog, sessionLog) : undefined
  const score = await (body
    ? askConnectedDevices('getCorvessaKexiScoreOfRun', { language, body, read: mapWeekData })
    : askForResults(DeviceType.Corvessa, () =>
        askConnectedDevices('getCorvessaKexiScore', { language, read: mapWeekData }),
      ))
  // Both ways end here, so the score after a run replaces the week's score in the same store.
  useCorvessaKexiScoreStore.getState().setData(score)
}

/** The last seven days, the goal, and how far the person has come this week. */
export async function initKexiScoreData(language: string): Promise<void> {
  const today = dayjs()
  try {
    // Both ends count, so 6 days back makes seven: on 3 April it starts at 28 March. If this
    // fails, the body device's requests still run before the error reaches the caller.
    await getKexiScoreHistory(language, today.subtract(6, 'day').toDate(), today.toDate())
  } finally {
    // The body device's week does not depend on the face.
    await getCorvessaWeeklyGoal(language)
    await getCorvessaKexiScore(language)
  }
}
