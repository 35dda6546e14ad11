/*
 * Keeps a list of toggles in React state and hands it to the components below through a context,
 * which useFeatureFlags reads. The list is loaded on mount and again when the url changes, and
 * with polling also once every period. A list that has come is stored, and the stored one is used
 * when a later request fails.
 */
import { storage } from '@qv/platform/storage'
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react'
import { Logger } from '../logging/datadogLogger'
import { useAuthStore } from '../signIn/authStore'
import {
  type FeatureToggle,
  isToggleOn,
  pollingPeriod,
  readToggles,
  requestToggles,
} from './toggles'

export type FeatureFlagConfig = {
  featureToggles: FeatureToggle[]
  isEnabled: (name: string) => boolean
  fetchFlags: () => Promise<void>
  isLoading: boolean
}

const storageKey = 'feature_flag_storage_pelto'
const FeatureFlagContext = createContext<FeatureFlagConfig | undefined>(undefined)

/**
 * Nothing stored is parsed as 'null', which readToggles turns into undefined. Damaged JSON ends in
 * the same result by way of the warning.
 */
async function storedToggles(): Promise<FeatureToggle[] | undefined> {
  try {
    return readToggles(JSON.parse((await storage.getItem(storageKey)) ?? 'null'))
  } catch (error) {
    Logger.warn('FeatureFlags:: Failed to get feature flags from either remote or cache', { error })
  }
}

/** The service's toggles, else those that were stored last. */
async function loadToggles(url: string): Promise<FeatureToggle[] | undefined> {
  let toggles: FeatureToggle[] | undefined
  try {
    toggles = await requestToggles(url, useAuthStore.getState().user?.sapid)
  } catch (error) {
    Logger.info(
      'FeatureFlags:: Failed to fetch feature flags will attempt to use cached flags instead',
      { error },
    )
    return storedToggles()
  }
  // An answer without a list is no failure: it gives undefined, and the stored list is neither
  // read nor replaced.
  if (toggles) {
    // A failed write is only logged, so the fetched toggles still reach the caller.
    await storage.setItem(storageKey, JSON.stringify(toggles)).catch((error: unknown) => {
      Logger.warn('FeatureFlags:: Failed to persist feature flags in cache due to error:', {
        error,
      })
    })
  }
  return toggles
}

type Props = { children: ReactNode; url?: string; withPolling?: boolean }

/** Toggles of a part of the app that has a toggle service of its own. */
export function FeatureFlagProvider({ children, url = '', withPolling = false }: Props) {
  const [featureToggles, setFeatureToggles] = useState<FeatureToggle[]>([])
  const [isLoading, setLoading] = useState(false)

  const fetchFlags = useCallback(async () => {
    const toggles = await loadToggles(url)
    // With neither a fetched nor a stored list, the toggles shown so far stay.
    if (toggles) setFeatureToggles(toggles)
  }, [url])

  // A new url makes a new fetchFlags, which runs this effect again: the cleanup clears the old
  // timer before another starts. Only these refreshes set isLoading; a component that calls
  // fetchFlags itself does not change it.
  useEffect(() => {
    const refresh = async () => {
      setLoading(true)
      await fetchFlags()
      setLoading(false)
    }
    void refresh()
    if (!withPolling) return
    Logger.debug('Feature Flags:: setting interval')
    const timer = setInterval(refresh, pollingPeriod)
    return () => clearInterval(timer)
  }, [fetchFlags, withPolling])

  // The same object is kept until the list, the fetch function or the loading mark changes, so
  // that other renders of the provider do not make every reader of the context render again.
  const value = useMemo(
    () => ({
      featureToggles,
      isEnabled(name: string) {
        if (featureToggles.length === 0) {
          Logger.warn(
            'FeatureFlags:: No feature flags found. Call to isEnabled will always return false!',
          )
        }
        return isToggleOn(featureToggles, name)
      },
      fetchFlags,
      isLoading,
    }),
    [featureToggles, fetchFlags, isLoading],
  )
  return <FeatureFlagContext.Provider value={value}>{children}</FeatureFlagContext.Provider>
}

export function useFeatureFlags(): FeatureFlagConfig {
  const value = useContext(FeatureFlagContext)
  if (!value) {
    throw new Error('FeatureFlags:: useFeatureFlags must be used within a FeatureFlagProvider')
  }
  return value
}
