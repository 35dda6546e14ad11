import { expireWithRuns } from '@qv/device-records/runs/runResults'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { localDay } from '@qv/services/localDay'
import { forgetWithPerson } from '@qv/services/signIn/session'
import { createStoredStore } from '@qv/services/storedStore'
import { create } from 'zustand'

/** How long what the service computed counts as fresh, in milliseconds. */
const scoreFreshFor = 600_000
const headUsageFreshFor = 120_000

/** Scores from before midnight are of another day, and maybe of another week. */
export const areScoresFresh = (expiry: number, today = localDay()) =>
  expiry >= Date.now() && localDay(expiry - scoreFreshFor) === today

export type KexiScoreHistory = {
  dailyData: {
    /** As the service writes it */
    formattedDate: string
    /** Of each treatment of the day; 0 for one without a score */
    kexiScores: number[]
  }[]
  lastTreatment?: TreatmentLog
}

type KexiScoreHistoryStore = {
  historyData: KexiScoreHistory | undefined
  /** Milliseconds since 1970; 0 makes the next reader ask the service again */
  historyDataCacheExpiry: number
  setHistoryData: (data: KexiScoreHistory | undefined) => void
  setHistoryDataCacheExpiry: (expiry: number) => void
}

/** The facial treatments of the last days. */
export const useKexiScoreHistoryStore = createStoredStore<KexiScoreHistoryStore>(
  'kexi-score-history-storage',
  ['historyData', 'historyDataCacheExpiry'],
  set => ({
    historyData: undefined,
    historyDataCacheExpiry: 0,
    setHistoryData: historyData =>
      set({ historyData, historyDataCacheExpiry: Date.now() + scoreFreshFor }),
    setHistoryDataCacheExpiry: historyDataCacheExpiry => set({ historyDataCacheExpiry }),
  }),
)

export type CorvessaKexiScoreData = {
  /** Of the current week; 100 and more is complete */
  kexiScore: number
  /** Seconds */
  todayDuration: number
  dailyData: { formattedDate: string; duration: number }[]
}

type CorvessaKexiScoreStore = {
  data: CorvessaKexiScoreData | undefined
  /** When `data` came, as in "2024-05-01". The expiry does not tell it: each run sets that to 0. */
  dataDay: string
  dataCacheExpiry: number
  setData: (data: CorvessaKexiScoreData | undefined) => void
  setDataCacheExpiry: (expiry: number) => void
}

export const useCorvessaKexiScoreStore = create<CorvessaKexiScoreStore>()(set => ({
  data: undefined,
  dataDay: '',
  dataCacheExpiry: 0,
  setData: data => set({ data, dataDay: localDay(), dataCacheExpiry: Date.now() + scoreFreshFor }),
  setDataCacheExpiry: dataCacheExpiry => set({ dataCacheExpiry }),
}))

/** How long a head of a facial device has been used. */
export type HeadUsage = {
  headId: string
  /** Seconds */
  usage: number
  cacheExpiry: number
}

type HeadUsageStore = {
  headUsages: HeadUsage[]
  /** Sets the expiry anew, whatever the given one is. */
  updateHeadUsage: (usage: HeadUsage) => void
  removeHeadUsage: (headId: string) => void
  updateHeadUsageCacheExpiry: (headId: string, cacheExpiry: number) => void
}

export const useHeadUsageStore = create<HeadUsageStore>()(set => ({
  headUsages: [],
  updateHeadUsage: given =>
    set(({ headUsages }) => {
      const usage = { ...given, cacheExpiry: Date.now() + headUsageFreshFor }
      const isKnown = headUsages.some(it => it.headId === usage.headId)
      return {
        headUsages: isKnown
          ? headUsages.map(it => (it.headId === usage.headId ? usage : it))
          : [...headUsages, usage],
      }
    }),
  removeHeadUsage: headId =>
    set(({ headUsages }) => ({ headUsages: headUsages.filter(it => it.headId !== headId) })),
  updateHeadUsageCacheExpiry: (headId, cacheExpiry) =>
    set(({ headUsages }) => ({
      headUsages: headUsages.map(it => (it.headId === headId ? { ...it, cacheExpiry } : it)),
    })),
}))

expireWithRuns(type => {
  if (type === DeviceType.Corvessa)
    return useCorvessaKexiScoreStore.getState().setDataCacheExpiry(0)
  useKexiScoreHistoryStore.getState().setHistoryDataCacheExpiry(0)
  const { headUsages, updateHeadUsageCacheExpiry } = useHeadUsageStore.getState()
  for (const { headId } of headUsages) updateHeadUsageCacheExpiry(headId, 0)
})

// A head is known by its kind, so the next person's would show what this one has used.
forgetWithPerson(() => useHeadUsageStore.setState({ headUsages: [] }))
