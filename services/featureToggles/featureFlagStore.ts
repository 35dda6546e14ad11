import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import { createRetry } from '../createRetry'
import { getEnableBiometricLogin } from '../globalVariables/globalStore'
import { guardedRecord } from '../guardedRecord'
import { Logger } from '../logging/datadogLogger'
import { AuthClient } from '../signIn/AuthClient'
import { knownAccountNumber } from '../signIn/accountNumber'
import { useAuthStore } from '../signIn/authStore'
import { stateStorage } from '../storedState'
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

const storageKey = 'feature-flags-store-db'
const record = guardedRecord(storageKey, { write: () => useFeatureFlagStore.setState({}) })

/** Whose toggles to ask for: somebody whose session could not be read is no visitor. */
async function getAccountNumber(): Promise<string | undefined> {
  const user = await useAuthStore.getState().getUser()
  if (!user && (await new AuthClient().holdsTokens())) {
    throw new Error('Whoever is signed in is not known yet')
  }
  return user?.user_profile?.sapId
}

/** No list of this market has come yet: another market's holds meanwhile, or none. */
let isMissing = false
const retry = createRetry(() => {
  useFeatureFlagStore
    .getState()
    .fetchFlags()
    .catch(() => {})
})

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
        isMissing = true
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
          const accountNumber = await getAccountNumber()
          const featureToggles = await requestToggles(url, accountNumber)
          // Another market's, or somebody else's: those that count now are asked for on their own.
          if (url !== get().url || (accountNumber ?? '') !== knownAccountNumber()) return
          if (!featureToggles) throw new Error('The service has sent no list')
          set({ featureToggles })
          isMissing = false
          retry.end()
          // Else a damaged list waits for the face: it may have said that one is asked for.
          if (!getEnableBiometricLogin()) record.renew()
          if (get().withPolling) restartPolling(get().fetchFlags)
        } catch (error) {
          Logger.info('Feature Flags:: Failed to refresh flags due to error: ', { error })
          if (isMissing && get().url && get().withPolling) retry.wait()
          throw error
        }
      },

      isEnabled: name => isToggleOn(get().featureToggles, name),
    }),
    {
      name: storageKey,
      storage: createJSONStorage(() => ({
        ...stateStorage,
        getItem: record.read,
        setItem: (key, text) => (record.mayWrite() ? stateStorage.setItem(key, text) : undefined),
      })),
      onRehydrateStorage: () => (_, error) => (error ? record.notReadable() : record.taken()),
      partialize: ({ featureToggles }) => ({ featureToggles }),
      merge(stored, current) {
        if (stored === undefined) return current
        const featureToggles = readToggles((stored as Partial<FeatureFlagStore>)?.featureToggles)
        if (!featureToggles) throw new Error('The stored toggles are no list')
        // The stored list is older than one that was fetched before it could be read.
        const isOlder = current.featureToggles.length > 0
        return isOlder ? current : { ...current, featureToggles }
      },
    },
  ),
)

/** For what must not be taken for off: also true before there is any list, or one that can be read. */
export const mayBeOn = (name: ToggleName) => {
  const { featureToggles, isEnabled } = useFeatureFlagStore.getState()
  return !record.isKnown() || featureToggles.length === 0 || isEnabled(name)
}
