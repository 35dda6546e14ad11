import { expireWithRuns } from '@qv/device-records/runs/runResults'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { createStoredStore } from '@qv/services/storedStore'
import type { Award, AwardCategory } from './records/Award'
import type { CorvessaUsageSummary, UsageSummary } from './records/usage'

/** How long an answer of the service counts as fresh, in milliseconds. */
const freshFor = 600_000

type Family = DeviceType | undefined

/**
 * What the person has done with their devices and earned by it. The facial device has the plain
 * names. An expiry is in milliseconds since 1970; 0 makes the next reader ask the service again.
 */
type Achievements = {
  usageSummary: UsageSummary | undefined
  usageSummaryCacheExpiry: number
  awardCategories: AwardCategory[] | undefined
  awardCategoriesCacheExpiry: number
  /** The awards that the person has chosen to work on, in their order */
  activeChallengeIds: string[]
  corvessaUsageSummary: CorvessaUsageSummary | undefined
  corvessaUsageSummaryCacheExpiry: number
  corvessaAwardCategories: AwardCategory[] | undefined
  corvessaAwardCategoriesCacheExpiry: number
  corvessaActiveChallengeIds: string[]
}

/** A device type other than the body device's means the facial one. */
type AchievementsStore = Achievements & {
  setUsageSummary: (summary: UsageSummary | undefined) => void
  setCorvessaUsageSummary: (summary: CorvessaUsageSummary | undefined) => void
  setUsageSummaryCacheExpiry: (type: Family, expiry: number) => void
  setAwardCategories: (type: Family, categories: AwardCategory[]) => void
  setAwardCategoriesCacheExpiry: (type: Family, expiry: number) => void
  setActiveChallengeIds: (type: Family, ids: string[]) => void
  addActiveChallengeId: (type: Family, id: string) => void
  removeActiveChallengeId: (type: Family, id: string) => void
}

const nothing: Achievements = {
  usageSummary: undefined,
  usageSummaryCacheExpiry: 0,
  awardCategories: undefined,
  awardCategoriesCacheExpiry: 0,
  activeChallengeIds: [],
  corvessaUsageSummary: undefined,
  corvessaUsageSummaryCacheExpiry: 0,
  corvessaAwardCategories: undefined,
  corvessaAwardCategoriesCacheExpiry: 0,
  corvessaActiveChallengeIds: [],
}

const isBody = (type: Family) => type === DeviceType.Corvessa

export const useAchievementsStore = createStoredStore<AchievementsStore>(
  'achievements-storage',
  Object.keys(nothing) as (keyof Achievements)[],
  (set, get) => ({
    ...nothing,
    setUsageSummary: usageSummary =>
      set({ usageSummary, usageSummaryCacheExpiry: Date.now() + freshFor }),
    setCorvessaUsageSummary: corvessaUsageSummary =>
      set({ corvessaUsageSummary, corvessaUsageSummaryCacheExpiry: Date.now() + freshFor }),
    setUsageSummaryCacheExpiry: (type, expiry) =>
      set(
        isBody(type)
          ? { corvessaUsageSummaryCacheExpiry: expiry }
          : { usageSummaryCacheExpiry: expiry },
      ),
    setAwardCategories(type, categories) {
      set(isBody(type) ? { corvessaAwardCategories: categories } : { awardCategories: categories })
      get().setAwardCategoriesCacheExpiry(type, Date.now() + freshFor)
    },
    setAwardCategoriesCacheExpiry: (type, expiry) =>
      set(
        isBody(type)
          ? { corvessaAwardCategoriesCacheExpiry: expiry }
          : { awardCategoriesCacheExpiry: expiry },
      ),
    setActiveChallengeIds: (type, ids) =>
      set(isBody(type) ? { corvessaActiveChallengeIds: ids } : { activeChallengeIds: ids }),
    addActiveChallengeId: (type, id) =>
      get().setActiveChallengeIds(type, [...activeChallengeIdsOf(type, get()), id]),
    removeActiveChallengeId: (type, id) =>
      get().setActiveChallengeIds(
        type,
        activeChallengeIdsOf(type, get()).filter(it => it !== id),
      ),
  }),
)

expireWithRuns(type => {
  const { setUsageSummaryCacheExpiry, setAwardCategoriesCacheExpiry } =
    useAchievementsStore.getState()
  setUsageSummaryCacheExpiry(type, 0)
  setAwardCategoriesCacheExpiry(type, 0)
})

/** For a kind of device, as in `useAchievementsStore(s => activeChallengeIdsOf(deviceType, s))` */
export const activeChallengeIdsOf = (type: Family, state: Achievements) =>
  isBody(type) ? state.corvessaActiveChallengeIds : state.activeChallengeIds

export const awardCategoriesOf = (type: Family, state: Achievements) =>
  isBody(type) ? state.corvessaAwardCategories : state.awardCategories

export const awardsExpiryOf = (type: Family, state: Achievements) =>
  isBody(type) ? state.corvessaAwardCategoriesCacheExpiry : state.awardCategoriesCacheExpiry

/** Whether none have ever come, as after a lost connection: the person may have some. */
export const areAwardsMissing = (type: Family, state: Achievements) =>
  !awardCategoriesOf(type, state)?.length && awardsExpiryOf(type, state) === 0

/** Among the awards of both kinds of devices. */
export function getAwardWithId(id: string): Award | undefined {
  const { awardCategories = [], corvessaAwardCategories = [] } = useAchievementsStore.getState()
  return [...awardCategories, ...corvessaAwardCategories]
    .flatMap(category => category.groups)
    .flatMap(group => group.awards)
    .find(award => award.id === id)
}
