import { loadStartFactsAhead } from '@pelto/screens/firstRun/splash/startFacts'
import { updateProductApiUrl } from '@qv/dralm-api/products/productClient'
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { queryErrorContent } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { loadFonts } from '@qv/mobile-ui/fonts/loadFonts'
import { appState } from '@qv/platform/appState'
import { untilInView } from '@qv/platform/appState/untilInView'
import { survey } from '@qv/platform/survey'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { loadCommonStrings } from '@qv/services/cms/commonStrings'
import { cmsFailure } from '@qv/services/cms/createCmsClient'
import { clearConfigCache } from '@qv/services/configuration/configurationCache'
import {
  type Configurations,
  setConfigurations,
} from '@qv/services/configuration/configurationStore'
import { getApiConfig } from '@qv/services/configuration/getApiConfig'
import { marketFlagNames } from '@qv/services/configuration/marketFlagNames'
import { loadMarketFlag } from '@qv/services/configuration/marketFlags'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { Utils } from '@qv/services/globalVariables/Utils'
import { isAnythingInHand, whenNothingInHand } from '@qv/services/inHand'
import { inTime } from '@qv/services/inTime'
import {
  getLocaleFromStorage,
  getLocalization,
  initializeLocalization,
  LocalizationFormat,
  readStoredLocale,
} from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { initSplunkLogger, Logger } from '@qv/services/logging/Logger'
import { firstPage } from '@qv/services/navigation/firstPage'
import { settings } from '@qv/services/settings'
import type { AuthStoreConfig } from '@qv/services/signIn/authStore'
import { create } from 'zustand'
import { authConfigFrom } from './authConfigFrom'
import { setUpPush } from './setUpPush'

const noConfiguration = 'Failed to load app on getting Application configuration data.'

const configMapNames = ['Pelto', 'Maralt_Markets', 'Cart']

type StartStore = {
  /** The country for which the configuration was last requested. */
  defaultCountry: string
  authConfig: AuthStoreConfig
  loading: boolean
  error: boolean
  loadApp: () => Promise<void>
  loadConfiguration: () => Promise<void>
  /** Ends once the configuration of the current country is there, or cannot be had. */
  followLocale: () => Promise<void>
}

/** Before a market is held, its country renders as the text "undefined". */
function currentCountry(): string | undefined {
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  return country === 'undefined' ? undefined : country
}

function trace(name: string, error: unknown) {
  const message = (error instanceof Error && error.message) || 'Unknown error'
  Logger.logStartOrStopView(name, { message, errorDetails: error })
}

async function loadMarketFlags() {
  if (!currentCountry()) return
  for (const flag of marketFlagNames) await loadMarketFlag(flag)
}

async function startRum(configurationKeys: string[]) {
  try {
    await initSplunkLogger(
      'us1',
      settings.rumAccessToken,
      'Pelto',
      'production',
      Utils.buildAppVersion(),
    )
    // The names only: values hold credentials.
    Logger.info('Recieved the following configs from CS', { keys: configurationKeys })
    Logger.logStartOrStopView('Load config', { message: 'Splunk Logger initialised' })
  } catch (error) {
    const described = JSON.stringify(describeError(error), null, 2)
    console.warn('Failed to initialize logger due to error', described)
    trace('Failed to initialize logger due to error', error)
  }
}

/** Not stored yet: the person may have moved to another market before the answer comes. */
const apiConfigFor = (country: string) =>
  getApiConfig(
    {
      configMapNames,
      country,
      environment: Utils.getEnvName(),
      clientId: settings.configurationClientId,
    },
    true,
  )

/** Asks again for whoever has left the app meanwhile: a phone may have held it up, and dropped its requests. */
async function apiConfigInView(country: string): Promise<Configurations> {
  let wasLeft = false
  const changes = appState.onChange(state => {
    wasLeft ||= state === 'background'
  })
  try {
    return await apiConfigFor(country)
  } catch (error) {
    if (!wasLeft) throw error
    await untilInView()
    return apiConfigInView(country)
  } finally {
    changes.remove()
  }
}

/** Loads the stored market's configuration at the same time as the default one, not after it. */
async function askAheadForStoredCountry(firstCountry: string) {
  const country = (await readStoredLocale())?.country.toUpperCase()
  // Who needs it asks again if this fails.
  if (country && country !== firstCountry) await apiConfigFor(country)
}

async function startToggles(url: string) {
  try {
    await useFeatureFlagStore.getState().initialize({ url, withPolling: true })
  } catch (error) {
    Logger.info('FeatureFlagStore::init:: Error', { error })
    trace('FeatureFlagStore::init:: Error', error)
  }
}

async function loadErrorTexts() {
  try {
    await queryErrorContent(cmsClient)
  } catch (error) {
    Logger.error('Failed to load app on getting error content data.', 'App', error, { error })
    trace('Failed to load app on getting error content data.', error)
  }
}

function startSurvey(brandId: string, projectId: string) {
  try {
    survey.initializeProject(brandId, projectId, '', result =>
      console.log('Qualtrics Initialization Done', result),
    )
  } catch (error) {
    console.warn('Qualtrics initialization error:', describeError(error))
  }
}

export const useStartStore = create<StartStore>()((set, get) => {
  /** A step whose failure ends on the error page. */
  async function needed(name: string, step: () => Promise<unknown>) {
    try {
      await step()
    } catch (error) {
      set({ error: true })
      Logger.error(name, 'App', error, { error })
      trace(name, error)
    }
  }

  let countryLoad = Promise.resolve()
  /** Toggles are a person's, and whoever is signed in is asked for by market. */
  let marketKnown = Promise.resolve()
  /** Their newest load, for which the start waits */
  let toggles: Promise<void> | undefined

  /** One load for each change of country, whoever sees the change first. */
  function followCountry(country: string): Promise<void> {
    if (country !== get().defaultCountry) {
      set({ defaultCountry: country })
      // A failure has already been reported and has raised the error page.
      countryLoad = get()
        .loadConfiguration()
        .catch(() => {})
    }
    return countryLoad
  }

  async function reloadForStoredCountry() {
    try {
      const stored = await inTime(getLocaleFromStorage())
      console.log('Checking localization from storage : ', stored)
      if (!stored) return
      const country = currentCountry()
      console.log('Country from localization: ', country)
      if (country) await needed(noConfiguration, () => inTime(followCountry(country)))
    } catch (error) {
      console.log(describeError(error))
      trace('Failed to get locale from storage', error)
    }
  }

  async function findMarket() {
    const hadLocale = Boolean(currentCountry())
    askAheadForStoredCountry(get().defaultCountry).catch(() => {})
    await needed(noConfiguration, () => inTime(get().loadConfiguration()))
    if (!hadLocale) {
      const name = 'Failed to load app on getting localization data.'
      await needed(name, () => inTime(initializeLocalization()))
    }
    if (currentCountry()) await reloadForStoredCountry()
  }

  return {
    defaultCountry: 'US',
    authConfig: authConfigFrom({}),
    loading: true,
    error: false,

    async loadApp() {
      set({ loading: true })
      const fonts = loadFonts()
      // A spoilt configuration in this cache may be why the last start failed.
      clearConfigCache()
      // Without an emptied cache old texts may show for a while; that is no reason to stop.
      await cmsClient
        .clearStore()
        .catch((error: unknown) =>
          Logger.error('Failed to reset the content cache.', 'App', error, { error }),
        )
      console.log('Loading App Configurations')
      toggles = undefined
      marketKnown = findMarket()
      await marketKnown
      if (!get().error) loadStartFactsAhead()
      const answers: Promise<unknown>[] = [
        needed('Failed to load app on getting common strings data.', loadCommonStrings),
        fonts,
      ]
      if (toggles) answers.push(toggles)
      const isFailing = get().error
      if (isFailing) answers.push(loadErrorTexts())
      // A later failure finds them at hand, and mostly that of the first page's own texts too. Those
      // that are there already are not asked for again.
      else for (const moment of [cmsFailure, firstPage]) void moment.then(loadErrorTexts)
      // The app goes on without what does not come in time.
      await Promise.allSettled(answers.map(answer => inTime(answer)))
      set({ loading: false })
    },

    async loadConfiguration() {
      const { defaultCountry } = get()
      const country = defaultCountry || 'US'
      const hasMovedOn = () => get().defaultCountry !== defaultCountry
      try {
        const configuration = await apiConfigInView(country)
        if (hasMovedOn()) return
        setConfigurations(configuration)
        void loadMarketFlags()
        updateProductApiUrl(configuration.DRALM_API_URL)
        salesEvents.init({
          country,
          environment: Utils.getEnvName(),
          clientId: configuration.CUSTOMER_API_CLIENT_ID ?? '',
        })
        await startRum(Object.keys(configuration))
        if (hasMovedOn()) return
        void setUpPush(
          configuration.UA_PELTO_APP_SECRET ?? '',
          configuration.UA_PELTO_APP_KEY ?? '',
        )
        Logger.logStartOrStopView('Load config', { message: 'Urban Airship setup complete' })
        const authConfig = authConfigFrom(configuration)
        if (!authConfig.oidcClientId) {
          throw new Error('The configuration has no OIDC_CLIENT_ID, so nobody could sign in')
        }
        set({ authConfig })
        const togglesUrl = configuration.FEATURE_FLAG_URL ?? ''
        // Whoever turns out to be in another market gets that one's alone.
        toggles = marketKnown.then(() => (hasMovedOn() ? undefined : startToggles(togglesUrl)))
        startSurvey(
          configuration.BRAND_ID_QUALTRICS ?? '',
          configuration.PROJECT_ID_QUALTRICS ?? '',
        )
        set({ error: false })
      } catch (error) {
        if (hasMovedOn()) return
        // The error page takes the place of all that is open.
        if (isAnythingInHand()) whenNothingInHand(() => hasMovedOn() || set({ error: true }))
        else set({ error: true })
        const configType = Utils.isTestEnv() ? 'Pelto Test' : 'Pelto Prod'
        Logger.error('Failed to load app on launch.', 'App', error, { error, configType })
        trace('Failed to load app on launch', error)
        throw error
      }
    },

    async followLocale() {
      const country = currentCountry()
      if (!country) return
      void loadMarketFlags()
      await followCountry(country)
    },
  }
})
