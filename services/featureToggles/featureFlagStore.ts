import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { Logger } from '../logging/datadogLogger'
import { useAuthStore } from '../signIn/authStore'
import { storedState } from '../storedState'
import {
  type FeatureToggle,
  isToggleOn,
  pollingPeriod,
  readToggles,
  requestToggles,
  type ToggleName,
} from './toggles'

export type IFeatureFLagStoreConfig = { url: string; withPolling: boolean }

type FeatureFlagStore = {
  url: string | undefined
  withPolling: boolean
  featureToggles: FeatureToggle[]
  initialize: (config: IFeatureFLagStoreConfig) => Promise<void>
  fetchFlags: () => Promise<void>
  isEnabled: (name: ToggleName) => boolean
}

let timer: ReturnType<typeof setInterval> | undefined

/** The next fetch comes a whole period after the last one that succeeded. */
function restartPolling(fetchFlags: () => Promise<void>) {
  clearInterval(timer)
  Logger.debug('Feature Flags:: setting interval')
  timer = setInterval(() => {
    fetchFlags().catch((error: unknown) =>
      Logger.debug('Feature Flags:: Failed to fetch feature flags due to error:', { error }),
    )
  }, pollingPeriod)
}

export const useFeatureFlagStore = create<FeatureFlagStore>()(
  persist(
    (set, get) => ({
      url: undefined,
      withPolling: true,
      featureToggles: [],

      async initialize({ url, withPolling }) {
        set({ url, withPolling })
        await get().fetchFlags()
      },

      async fetchFlags() {
        try {
          const { url } = get()
          if (!url) {
            throw new Error(
              'Feature flag url is undefined. Did you call init() on the useFeatureFlagStore?',
            )
          }
          const user = await useAuthStore.getState().getUser()
          const featureToggles = await requestToggles(url, user?.user_profile?.sapId)
          if (featureToggles) set({ featureToggles })
          if (get().withPolling) restartPolling(get().fetchFlags)
        } catch (error) {
          Logger.info('Feature Flags:: Failed to refresh flags due to error: ', { error })
          throw error
        }
      },

      isEnabled: name => isToggleOn(get().featureToggles, name),
    }),
    {
      name: 'feature-flags-store-db',
      storage: storedState(),
      partialize: ({ featureToggles }) => ({ featureToggles }),
      merge(stored, current) {
        const featureToggles = readToggles((stored as Partial<FeatureFlagStore>)?.featureToggles)
        // The stored list is older than one that was fetched before it could be read.
        const isOlder = current.featureToggles.length > 0
        return featureToggles && !isOlder ? { ...current, featureToggles } : current
      },
    },
  ),
)
