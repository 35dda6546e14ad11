import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCheckout } from '@qv/checkout-native/services/start/useCheckout'
import * as deviceManagement from '@qv/device-management-feature/init'
import { forgetOtherMarkets } from '@qv/device-management-feature/quickStart/forgetOtherMarkets'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { appState } from '@qv/platform/appState'
import { phone } from '@qv/platform/phone'
import { readOwnAgreementsAgain } from '@qv/services/agreements/loadOwnAgreements'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import { getDowntimeConfig } from '@qv/services/downtime/getDowntimeConfig'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { getHostedOktaSignInActive } from '@qv/services/globalVariables/globalStore'
import { isAnythingNearAtHand, whenNothingInHand } from '@qv/services/inHand'
import { inTime } from '@qv/services/inTime'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { firstPage, pastFirstRun } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useReturns } from '@qv/services/useReturns'
import type { NavigationContainerRef } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { drawAnew, useKeptPlaces } from './drawAnew'
import { followPerson } from './followPerson'
import type { RootRoutes } from './rootRoutes'
import {
  keepOpenedLinks,
  startSignedInServices,
  stopSignedInServices,
} from './startSignedInServices'

type Container = NavigationContainerRef<RootRoutes>

/** The client of the device engine is large, so it loads behind the first page. */
async function loadEngine() {
  await firstPage
  const { RwmGattClientService } = await import('@qv/qde-engine')
  return RwmGattClientService.getInstance()
}

/** Nobody waits for it, so it comes behind the first page as well. */
async function clearPictures() {
  await firstPage
  const selfies = await import('@qv/selfie-timeline/selfies/clearPictures')
  await selfies.clearPictures()
}

/** What the app does, whatever screen is open, when its market, its user or its state changes. */
export function useNavigatorReactions(container: Container) {
  const content = useApolloClient()
  useEffect(() => useOverlayStore.getState().clearOverlays(), [])
  useEffect(() => {
    clearPictures().catch((error: unknown) =>
      console.error('Pictures were not cleared away', describeError(error)),
    )
  }, [])
  const engineReady = useEngineForMarket()
  useSignedInServices()
  useEngineToken(engineReady)
  useFeatureAreas(content)
  usePersonChange()
  useAccountChange()
  useMaintenanceCheck(container, content)
  useKeptPlaces(container)
  useScreenReaderStart()
  useCheckout()
}

/**
 * What was drawn without a screen reader has test identifiers in the place of names, or is nothing to
 * stop at.
 */
function useScreenReaderStart() {
  useEffect(() => {
    let stopWaiting = () => {}
    const starts = phone.onScreenReader(() => {
      stopWaiting()
      stopWaiting = whenNothingInHand(drawAnew)
    })
    return () => {
      starts.remove()
      stopWaiting()
    }
  }, [])
}

function useEngineForMarket() {
  const { locale } = useLocalization()
  const [ready, setReady] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again whenever the locale is set
  useEffect(() => {
    let current = true
    const start = async () => {
      try {
        const engine = await loadEngine()
        // The market was changed before the first page came: its own start follows.
        if (!current) return
        const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
        const started = engine.init2('production', country)
        forgetOtherMarkets(country)
        await started
        if (current) setReady(true)
        console.log('QDE: Engine version: ', await engine.getEngineVersion())
      } catch (error) {
        if (current) setReady(false)
        Logger.error('QDE: Rwm Gatt Client Init Failed: ', 'AppNavigator', error)
      }
    }
    void start()
    return () => {
      current = false
    }
  }, [locale])
  return ready
}

function useSignedInServices() {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  useEffect(() => {
    const links = keepOpenedLinks()
    return () => links.remove()
  }, [])
  useEffect(() => {
    if (!isAuthenticated) return
    void startSignedInServices()
    return () => void stopSignedInServices()
  }, [isAuthenticated])
  useReturns(() => void readOwnAgreementsAgain())
}

function useEngineToken(engineReady: boolean) {
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  useEffect(() => {
    if (!isAuthenticated || !engineReady) return
    const handOver = async () => {
      try {
        const access = await useAuthStore.getState().getAccessToken()
        if (access?.token) (await loadEngine()).setAuthToken(access.token)
      } catch (error) {
        const message = (error instanceof Error && error.message) || 'Unknown Error'
        Logger.error(
          `Failed to set token for QDE engine due to error ${message}`,
          'AppNavigator',
          error,
        )
      }
    }
    void handOver()
  }, [isAuthenticated, engineReady])
}

/** No first page shows them. */
const loadAchievements = () => import('@qv/achievements-feature/start')

function useFeatureAreas(content: ApolloClient) {
  const { locale } = useLocalization()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  // biome-ignore lint/correctness/useExhaustiveDependencies: both start anew for the market and person
  useEffect(() => {
    let isCurrent = true
    const start = async () => {
      await pastFirstRun
      if (!isCurrent) return
      try {
        await deviceManagement.init(content, getLocalization(LocalizationFormat.CONTENT_STACK))
        console.log('DM: Initialized')
      } catch (error) {
        Logger.error('DM: Initialized Failed: ', 'AppNavigator', error)
      }
      try {
        await (await loadAchievements()).init()
        console.log('Achievements: Initialized')
      } catch (error) {
        Logger.error('Achievements: Initialized Failed: ', 'AppNavigator', error)
      }
    }
    void start()
    return () => {
      isCurrent = false
    }
  }, [locale, content, isAuthenticated])
  useReturns(() => {
    if (isAuthenticated)
      void deviceManagement.readAgain(getLocalization(LocalizationFormat.CONTENT_STACK))
  })
}

/** The former person's devices and awards go when somebody else signs in, not at sign-out. */
function usePersonChange() {
  const user = useAuthStore(s => s.user)
  useEffect(() => {
    if (!user) return
    const failed = (error: unknown) =>
      Logger.error('Reset (user change) failed: ', 'AppNavigator', error)
    const reset = async () => {
      await loadAchievements()
        .then(achievements => achievements.reset())
        .catch(failed)
      try {
        await deviceManagement.reset(getLocalization(LocalizationFormat.CONTENT_STACK))
      } catch (error) {
        failed(error)
      }
    }
    followPerson(user.person_id, reset).catch(failed)
  }, [user])
}

function useAccountChange() {
  const user = useAuthStore(s => s.user)
  const lastSapId = useRef<string>(undefined)
  useEffect(() => {
    const sapId = user?.user_profile?.sapId
    if (sapId === lastSapId.current) return
    lastSapId.current = sapId
    const failed = (error: unknown) =>
      console.error('Failed to get user due to error', describeError(error))
    const refresh = async () => {
      await loadEngine()
        .then(engine => engine.updateDeviceConnections())
        .catch(failed)
      await useFeatureFlagStore.getState().fetchFlags().catch(failed)
    }
    void refresh()
  }, [user])
}

let stopWaiting = () => {}

async function checkMaintenance(container: Container, content: ApolloClient) {
  const isHeld = () => container.getCurrentRoute()?.name === 'Maintenance'
  if (!container.getCurrentRoute()) return
  await getDowntimeConfig(content)
  const isInMaintenance = useDowntimeConfigStore.getState().isAppInMaintenance
  if (isHeld()) {
    // A phone may keep the app for days, and the page has no way out.
    if (!isInMaintenance()) container.resetRoot({ index: 0, routes: [{ name: 'SplashScreen' }] })
    return
  }
  const store = useFeatureFlagStore.getState()
  try {
    await inTime(useAuthStore.getState().getUser().then(store.fetchFlags))
  } catch (error) {
    // In maintenance these services may be down as well: the toggles known last decide.
    Logger.error(
      `App maintenance state check handler failed due to error ${error}`,
      'AppNavigator',
      error,
    )
  }
  // Another return may have led there meanwhile.
  if (!isInMaintenance() || isHeld() || store.isEnabled(toggles.commercePlatform)) return
  stopWaiting()
  if (isAnythingNearAtHand()) {
    // It would be lost with its page. What is left in another tab then holds it until the next return.
    stopWaiting = whenNothingInHand(() => void checkMaintenance(container, content))
    return
  }
  // What was asked on the pages that go would lie over the maintenance page.
  useOverlayStore.getState().clearOverlays()
  container.resetRoot({ index: 0, routes: [{ name: 'Maintenance' }] })
}

function useMaintenanceCheck(container: Container, content: ApolloClient) {
  useEffect(() => {
    let previous = appState.current
    const subscription = appState.onChange(next => {
      const returned = previous !== 'active' && next === 'active'
      previous = next
      // A return from the hosted sign-in page is no return to the app.
      if (returned && !getHostedOktaSignInActive()) void checkMaintenance(container, content)
    })
    return () => subscription.remove()
  }, [container, content])
}
