import { useNewestName } from '@pelto/screens/account/information/followName'
import { useAccountSettingsStore } from '@pelto/screens/account/settings/useAccountSettingsStore'
import { appState } from '@qv/platform/appState'
import { deepLinks } from '@qv/platform/deepLinks'
import { identity } from '@qv/platform/identity'
import type { Removable } from '@qv/platform/removable'
import { useIsOnPlatform } from '@qv/services/configuration/commercePlatform'
import { preloadContent } from '@qv/services/content/loadContent'
import {
  loadGlobalVariablesFromStorage,
  setBranchUrl,
  setSponsorId,
} from '@qv/services/globalVariables/globalStore'
import { useLocalization } from '@qv/services/localization/localization'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { Logger } from '@qv/services/logging/Logger'
import { firstPage } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { proveAtStart } from '@qv/services/signIn/biometrics/proof'
import { useEffect, useRef, useState } from 'react'
import { useStartStore } from './startStore'

/** Keeps what the whole app relies on in step, for as long as the app runs. */
export function useStartReactions() {
  const [globalVariables] = useState(loadGlobalVariablesFromStorage)
  useReferrals(globalVariables)
  useStart()
  useFirstPageAhead(globalVariables)
  useCountryConfiguration()
  useResumedSignIn()
  useSignInSettings()
  useAccountData()
  useNewestName()
}

function useStart() {
  const loadApp = useStartStore(s => s.loadApp)
  useEffect(() => void loadApp(), [loadApp])
}

/** The first page's code comes at once, and its texts as soon as the language is known. */
function useFirstPageAhead(globalVariables: Promise<void>) {
  const isLocated = useLocalizationStore(s => s.locale.country !== undefined)
  const [queries] = useState(() =>
    globalVariables
      .then(() => import('../navigation/AppNavigator'))
      .then(it => it.preloadFirstPage())
      // What does not come now is asked for when the page opens.
      .catch(() => []),
  )
  useEffect(() => {
    if (isLocated) void queries.then(list => list.forEach(preloadContent))
  }, [isLocated, queries])
}

function useReferrals(globalVariables: Promise<void>) {
  useEffect(() => {
    let gone = false
    let subscription: Removable | undefined
    void globalVariables.then(() => {
      if (gone) return
      subscription = deepLinks.subscribe(({ error, params }) => {
        // The names only: a link tells who has sent it.
        Logger.info('Recieved the following params from BranchIO', {
          keys: Object.keys(params ?? {}),
        })
        setBranchUrl(params?.['~referring_link'])
        if (params?.sponsorID) setSponsorId(params.sponsorID)
        if (error) console.error('Error from Branch: ', error)
      })
    })
    return () => {
      gone = true
      subscription?.remove()
    }
  }, [globalVariables])
}

function useCountryConfiguration() {
  const { locale } = useLocalization()
  const followLocale = useStartStore(s => s.followLocale)
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again whenever the locale is set
  useEffect(() => void followLocale(), [locale, followLocale])
}

/**
 * The app may have ended while somebody was on the provider's page. Once it has its settings, it ends
 * their sign-in, and the first page waits for that.
 */
function useResumedSignIn() {
  useEffect(() => {
    const tell = async () => {
      await firstPage
      const { tellSignInFailed } = await import('@pelto/screens/welcome/tellSignInFailed')
      tellSignInFailed()
    }
    const successes = identity.on('signInSuccess', ({ isResumed }) => {
      if (isResumed) void proveAtStart()
    })
    const failures = identity.on('onError', ({ isResumed }) => {
      if (isResumed) tell().catch(() => {})
    })
    return () => {
      successes.remove()
      failures.remove()
    }
  }, [])
}

/** Each configuration load brings new settings; they are handed over once, in the foreground. */
function useSignInSettings() {
  const authConfig = useStartStore(s => s.authConfig)
  const initialize = useAuthStore(s => s.initialize)
  const handedOver = useRef(authConfig)
  useEffect(() => {
    const handOver = () => {
      if (appState.current !== 'active' || !authConfig.oidcClientId) return
      if (handedOver.current === authConfig) return
      handedOver.current = authConfig
      initialize({ ...authConfig }).catch((error: unknown) =>
        Logger.error('Failed to initialize authStore', 'App', error, { tokenConfig: authConfig }),
      )
    }
    handOver()
    const subscription = appState.onChange(handOver)
    return () => subscription.remove()
  }, [authConfig, initialize])
}

/** Attaches the account data to whoever is signed in. */
function useAccountData() {
  const person = useAuthStore(({ user }) => user && (user.qjData ? 'complete' : 'incomplete'))
  const { accountData, requestAccountData, setAccountData } = useAccountSettingsStore()
  // A name is asked for where the market keeps it, which may be learnt while that is under way.
  const isOnPlatform = useIsOnPlatform()
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks anew each time that isOnPlatform changes
  useEffect(() => {
    if (!person) setAccountData(undefined)
    if (person !== 'incomplete') return
    const { user, overwriteUser } = useAuthStore.getState()
    if (accountData) return overwriteUser({ ...user, qjData: { ...accountData } })
    let current = true
    void firstPage.then(() => (current ? requestAccountData() : undefined))
    return () => {
      current = false
    }
  }, [person, accountData, isOnPlatform, requestAccountData, setAccountData])
}
