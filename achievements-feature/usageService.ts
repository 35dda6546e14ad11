/*
 * Loads usage and awards from the service into the achievements store, and reports events that may
 * earn an award. Each loading function asks within askForResults, maps the raw answer to records,
 * and writes to the store once everything has succeeded. Callers therefore await a promise without
 * a value and read the result from the store; a failure rejects and leaves the store unwritten.
 * The code for no records counts as an empty result for usage and awards, so a new person sees
 * zeros instead of an error.
 */
import { askForResults } from '@qv/device-records/runs/runResults'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { isFailure } from '@qv/services/http/ServiceError'
import { localIsoTime } from '@qv/services/localIsoTime'
import { getAccessToken } from './accessToken'
import { useAchievementsStore } from './achievementsStore'
import type { AwardInputType } from './records/AwardInputType'
import {
  type AwardCategoryData,
  mapAwardCategoriesDataToAwardCategories,
} from './records/awardData'
import type { CorvessaUsageSummary, UsageSummary } from './records/usage'
import {
  type CorvessaUsageSummaryData,
  getAllTreatmentNameMapFromTreatmentData,
  getAllTreatmentZoneDurationsMapFromTreatmentData,
  getDefaultTreatmentNameMapFromTreatmentData,
  mapCorvessaUsageSummaryDataToCorvessaUsageSummary,
  mapUsageSummaryDataToUsageSummary,
  type PredefinedTreatmentsData,
  type TreatmentData,
  type UsageSummaryData,
} from './records/usageData'

const noUsage: UsageSummary = {
  totalTreatmentCount: 0,
  regularTreatmentCount: 0,
  accentTreatmentCount: 0,
  change: 0,
  weekStreak: 0,
  dailyTreatmentSummaries: [],
}
const noCorvessaUsage: CorvessaUsageSummary = { activeDays: 0, change: 0, dailyUsageSummaries: [] }

/**
 * Puts this feature's own token getter into each request. Requests here go through it, so a
 * visitor without a token is met by the same error everywhere.
 */
const ask: typeof askConnectedDevices = (name, request) =>
  askConnectedDevices(name, { ...request, getToken: getAccessToken })

const store = () => useAchievementsStore.getState()

/** The names of treatments and the lengths of their zones, by id: the logs of use lack them. */
async function loadTreatmentTables(language: string) {
  // Awaited before the own list is asked for, and not caught: without the predefined treatments no
  // table can be built.
  const predefined = await ask('getNamesOfPredefinedTreatments', {
    language,
    // Kept raw, because the same answer goes into all three tables.
    read: (data: PredefinedTreatmentsData) => data,
  })
  const own = await ask('getNamesOfMyTreatments', {
    language,
    read: (data: TreatmentData[]) => data,
  }).catch((error: unknown) => {
    // Refused by code, as for a person without own treatments: the logs keep their own names.
    if (isFailure(error, 'rejected') && error.status === undefined) return undefined
    // Other failures, such as a refusal with an HTTP status, fail the whole load, so that an
    // outage does not put a summary without names into the store.
    throw error
  })
  // The order is that of the mapper's last three parameters, into which the tuple is spread.
  // Without the own list the first table still names the predefined treatments, while the zone
  // durations stay unknown.
  return [
    getDefaultTreatmentNameMapFromTreatmentData(predefined),
    own ? getAllTreatmentNameMapFromTreatmentData(predefined, own) : {},
    own ? getAllTreatmentZoneDurationsMapFromTreatmentData(predefined, own) : {},
  ] as const
}

/** How the person has used their facial devices. */
export async function getUsageTracking(language: string): Promise<void> {
  // The tables are loaded inside the callback, so their failure ends the run just as one of the
  // usage itself would.
  const summary = await askForResults(DeviceType.Glisane, async () => {
    const tables = await loadTreatmentTables(language)
    return ask('getUsageTracking', {
      language,
      // The code is looked at before the data, since an answer without records may carry no data
      // to map.
      read: (data: UsageSummaryData, code) =>
        code === ResponseCode.NoRecordsFound
          ? noUsage
          : mapUsageSummaryDataToUsageSummary(data, ...tables),
    })
  })
  store().setUsageSummary(summary)
}

/** How the person has used their body devices. */
export async function getCorvessaUsageTracking(language: string): Promise<void> {
  const summary = await askForResults(DeviceType.Corvessa, () =>
    ask('getCorvessaUsageTracking', {
      language,
      read: (data: CorvessaUsageSummaryData, code) =>
        code === ResponseCode.NoRecordsFound
          ? noCorvessaUsage
          : mapCorvessaUsageSummaryDataToCorvessaUsageSummary(data),
    }),
  )
  store().setCorvessaUsageSummary(summary)
}

/** What a kind of device lets a person earn, and what they have earned. */
export async function getAwardCategories(deviceType: DeviceType, language: string): Promise<void> {
  // Every type but Corvessa takes the facial awards, DeviceType.Unknown included.
  const isBody = deviceType === DeviceType.Corvessa
  const categories = await askForResults(deviceType, () =>
    ask(isBody ? 'getCorvessaAwards' : 'getAwards', {
      language,
      read: (data: AwardCategoryData[], code) =>
        code === ResponseCode.NoRecordsFound ? [] : mapAwardCategoriesDataToAwardCategories(data),
    }),
  )
  // The type is handed on as it came, not as the choice made above, so the store itself decides
  // where the awards of an unknown type belong.
  store().setAwardCategories(deviceType, categories)
}

/** Tells the service of something that may earn an award. */
export const sendAppEvent = (
  language: string,
  type: AwardInputType,
  data: unknown,
): Promise<void> =>
  ask('sendAppEvent', { language, body: { type, date: localIsoTime(Date.now()), data } })
