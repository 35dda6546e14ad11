import { cmsClient } from '@pelto/services/cms/cmsClient'
import { loadCommonStrings } from '@pelto/services/cms/commonStrings'
import type { Configurations } from '@pelto/services/configuration/configurationStore'
import { getApiConfig } from '@pelto/services/configuration/getApiConfig'
import { marketFlagNames } from '@pelto/services/configuration/marketFlagNames'
import { loadMarketFlag } from '@pelto/services/configuration/marketFlags'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { Utils } from '@pelto/services/globalVariables/Utils'
import {
  getLocaleFromStorage,
  getLocalization,
  initializeLocalization,
  LocalizationFormat,
} from '@pelto/services/localization/localization'
import { describeError } from '@pelto/services/logging/describeError'
import { initSplunkLogger, Logger } from '@pelto/services/logging/Logger'
import { settings } from '@pelto/services/settings'
import type { AuthStoreConfig } from '@pelto/services/signIn/authStore'
import { queryErrorContent } from '@qv/mobile-ui/errorScreen/errorPageContent'
import { loadFonts } from '@qv/mobile-ui/fonts/loadFonts'
import { survey } from '@qv/platform/survey'
import { create } from 'zustand'
import { setUpPush } from './setUpPush'

const configMapNames = ['Pelto', 'Maralt_Markets', 'Cart']

const scopes = [
  'profile',
  'offline_access',
  'email',
  'account',
  'openid',
  'qjservice:lms:info:read',
  'user_profile',
  'self:device:treatment:write',
  'self:device:usagetracking:read',
  'self:maralt:storefront:write',
]

/** A new record for each configuration load: the auth store is initialised once with each. */
const authConfigFrom = (configuration: Configurations): AuthStoreConfig => ({
  oidcClientId: configuration.OIDC_CLIENT_ID ?? '',
  oidcRedirectUri: configuration.OIDC_REDIRECT_URI ?? '',
  oidcRedirectUriEndSession: configuration.OIDC_REDIRECT_URI_END_SESSION ?? '',
  oidcDiscoveryUri: configuration.OIDC_DISCOVERY_URI ?? '',
  orvantaUrl: configuration.ORVANTA_URL ?? '',
  orvantaCloudUrl: configuration.ORVANTA_CLOUD_URL ?? '',
  qjServiceUrlPath: configuration.QJ_SERVICE_URL_PATH ?? '',
  androidChromeTabColor: 'white',
  scopes,
})

type StartStore = {
  /** The country for which the configuration was last requested. */
  defaultCountry: string
  authConfig: AuthStoreConfig
  loading: boolean
  error: boolean
  loadApp: () => Promise<void>
  loadConfiguration: () => Promise<void>
  followLocale: () => void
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
      const stored = await getLocaleFromStorage()
      console.log('Checking localization from storage : ', stored)
      if (!stored) return
      const country = currentCountry()
      console.log('Country from localization: ', country)
      if (country) await followCountry(country)
    } catch (error) {
      console.log(describeError(error))
      trace('Failed to get locale from storage', error)
    }
  }

  return {
    defaultCountry: 'US',
    authConfig: authConfigFrom({}),
    loading: true,
    error: false,

    async loadApp() {
      const hadLocale = Boolean(currentCountry())
      set({ loading: true })
      const fonts = loadFonts()
      // Without an emptied cache old texts may show for a while; that is no reason to stop.
      await cmsClient
        .clearStore()
        .catch((error: unknown) =>
          Logger.error('Failed to reset the content cache.', 'App', error, { error }),
        )
      console.log('Loading App Configurations')
      await needed('Failed to load app on getting Application configuration data.', () =>
        get().loadConfiguration(),
      )
      if (!hadLocale) {
        await needed('Failed to load app on getting localization data.', initializeLocalization)
      }
      await reloadForStoredCountry()
      await Promise.all([
        needed('Failed to load app on getting common strings data.', loadCommonStrings),
        loadErrorTexts(),
        fonts,
      ])
      set({ loading: false })
    },

    async loadConfiguration() {
      try {
        const configuration = await getApiConfig({
          configMapNames,
          country: get().defaultCountry || 'US',
          environment: Utils.getEnvName(),
          clientId: settings.configurationClientId,
        })
        void loadMarketFlags()
        await startRum(Object.keys(configuration))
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
        try {
          await useFeatureFlagStore
            .getState()
            .initialize({ url: configuration.FEATURE_FLAG_URL ?? '', withPolling: true })
        } catch (error) {
          Logger.info('FeatureFlagStore::init:: Error', { error })
          trace('FeatureFlagStore::init:: Error', error)
        }
        startSurvey(
          configuration.BRAND_ID_QUALTRICS ?? '',
          configuration.PROJECT_ID_QUALTRICS ?? '',
        )
        set({ error: false })
      } catch (error) {
        set({ error: true })
        const configType = Utils.isTestEnv() ? 'Pelto Test' : 'Pelto Prod'
        Logger.error('Failed to load app on launch.', 'App', error, { error, configType })
        trace('Failed to load app on launch', error)
        throw error
      }
    },

    followLocale() {
      const country = currentCountry()
      if (!country) return
      void loadMarketFlags()
      void followCountry(country)
    },
  }
})
