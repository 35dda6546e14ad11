/*
 * Builds the named configuration maps that the app asks for, each as one country sees it. A table
 * holds a maker for each name, including those from checkoutMaps.ts. configurationMap calls the
 * maker with country and origin, then lays the world's changes over the result in the order of
 * their list. A change can also bring a map into being that has no maker.
 */
import { settings } from '../settings.ts'
import { shopOf } from './catalogue/shops.ts'
import { checkoutMaps } from './checkoutMaps.ts'
import { findMarket, markets } from './markets.ts'
import type { World } from './world.ts'

/**
 * Values stay unknown because maps mix texts, flags, numbers and lists.
 */
export type ConfigurationMap = Record<string, unknown>

/** Values that `/control/configuration` lays over a map, for one country or for all. */
type ConfigurationChange = {
  /**
   * Must equal the map's name exactly, capitals included; a name without a maker creates a map of
   * its own.
   */
  map: string
  /**
   * When absent, the change holds for every country.
   */
  country?: string
  /**
   * Replaces values key by key; keys that are not named here keep what the maker gave them.
   */
  values: ConfigurationMap
}

/**
 * A function, so that a new list can be made where one is needed instead of one list shared by the
 * whole module.
 */
const noChanges = (): ConfigurationChange[] => []
export const configurationChanges = (world: World) => world.get(noChanges)

/** Markets for which each of the app's market flags holds. */
const marketFlags = {
  hidePeltoFeaturesByMarket: ['ID'],
  hideSignUpFeatureByMarket: ['ID'],
  selfieShareRestrictedMarkets: ['JP'],
  enabledDevicesMarkets: ['US', 'CA', 'MX', 'JP', 'GB', 'AU', 'DE', 'KR'],
  hideRetailPriceMarkets: ['JP'],
  disableSortByMarket: ['JP'],
  enableProductUpsellWidgetMarkets: ['US', 'CA'],
  forceExternalLinkSignUpByMarket: ['AU'],
  enableDeviceManagementBodyKexiMarkets: ['US', 'CA', 'MX', 'JP', 'GB', 'AU', 'DE', 'KR'],
  enableSearchComponentProducts: ['US', 'CA'],
  forceHeadersAuthentication: [],
  enableSkinVersion2Markets: ['US', 'CA', 'JP'],
}

/** Where the shop opens with its categories; elsewhere it opens with the products themselves. */
const marketsWithCategories = ['CA', 'JP', 'AU', 'ID']

/**
 * The origin goes in front of the service addresses, so that they lead back to the server that was
 * asked.
 */
type Maker = (country: string, origin: string) => ConfigurationMap

/**
 * These are functions and not finished maps because the values depend on country and origin, and
 * because configurationMap writes changes straight into what they return. A shared object would
 * carry one country's changes over into the next answer.
 */
const maps: Record<string, Maker> = {
  // The market flags are lists that are the same for every country, while some other values are
  // worked out for the country asked about. The sign-up link exists only for countries in
  // forceExternalLinkSignUpByMarket: AU gets the key AU_SIGN_UP_EXTERNAL_LINK, and elsewhere the
  // spread of false adds no key at all. Locales join country and language for each language of
  // each market, as in "US-en".
  Pelto: (country, origin) => ({
    ORVANTA_URL: `${origin}/site`,
    ORVANTA_CLOUD_URL: `${origin}/cloud`,
    ORVANTA_API_URL: `${origin}/api`,
    QJ_SERVICE_URL_PATH: '/qj-gateway',
    FEATURE_FLAG_URL: `${origin}/toggles${country === 'KR' ? '/KR' : ''}`,
    DRALM_API_URL: `${origin}/products/graphql`,
    SEARCH_API_URL: `${origin}/search/graphql`,
    WEBVIEW_INTERNAL_URLS: [`${origin}/site`, `${origin}/shop`, `${origin}/korea`],
    CUSTOMER_API_CLIENT_ID: settings.customerClientId,
    CUSTOMER_API_CLIENT_SECRET: settings.customerClientSecret,
    KR_CART_API_URL: `${origin}/korea/api`,
    KR_CART_URL: `${origin}/korea/cart`,
    KR_API_CLIENT: settings.koreanClient,
    KR_API_KEY: settings.koreanKey,

    PELTO_OIDC_CLIENT_ID: settings.oidcClientId,
    OIDC_REDIRECT_URI: settings.oidcRedirectUri,
    OIDC_REDIRECT_URI_END_SESSION: settings.oidcRedirectUriEndSession,
    OIDC_DISCOVERY_URI: `${origin}/identity/.well-known/openid-configuration`,

    PELTO_DD_CLIENT_TOKEN: 'sandbox-monitoring-token',
    PELTO_DD_RUM_APPLICATION_ID: 'sandbox-monitoring-application',
    UA_PELTO_APP_SECRET: 'sandbox-push-secret',
    UA_PELTO_APP_KEY: 'sandbox-push-key',
    PeltoInsiderPartnerName: 'peltosandbox',
    BRAND_ID_QUALTRICS: 'peltosandbox',
    PROJECT_ID_QUALTRICS: 'ZN_sandbox',

    locales: markets.flatMap(market =>
      market.languages.map(language => `${market.country}-${language}`),
    ),
    registeredMarkets: ['US', 'CA', 'JP'],
    ...marketFlags,
    SIGNUP_BA_MARKETS: ['MX'],
    SIGNUP_MEMBER_MARKETS: ['JP'],
    ...(marketFlags.forceExternalLinkSignUpByMarket.includes(country) && {
      [`${country}_SIGN_UP_EXTERNAL_LINK`]: `${origin}/site/static/signup/en_${country}/CUSTOMER/sponsor-search/`,
    }),

    PELTO_IOS_LATEST_BUILD_NO: '1',
    PELTO_ANDROID_LATEST_BUILD_NO: '1',
    PELTO_IOS_UPDATE_MANDATORY: false,
    PELTO_ANDROID_UPDATE_MANDATORY: false,
    URL_PELTO_IOS_APP: `${origin}/site/app/ios`,
    URL_PELTO_ANDROID_APP: `${origin}/site/app/android`,

    PELTO_ENABLE_MARALT_SIGN_UP: country === 'US' || country === 'CA',
    PELTO_ENABLE_SHARE_RECOMMENDATION: true,
    PELTO_ENABLE_VANTIC_INSIGHTS: true,
    PELTO_SHOW_PRODUCT_CATEGORIES: marketsWithCategories.includes(country),
    PELTO_SHOW_PRODUCT_SEARCH: true,
    ZEPHLIN_ME_SKIN_CONSULTATION: true,
    ZEPHLIN_ME_WELLNESS_CONSULTATION: true,
    SKIN_CONSULTATION_RECOMMENDATION_LANDING: country === 'DE',
    FORCE_SIGN_IN_SKIN_CONSULT: false,

    MIN_FIRMWARE_VERSION_GLISANE_FLEX: '1.0.0',
    MIN_FIRMWARE_VERSION_GLISANE_ROSTI: '1.0.0',
    MIN_FIRMWARE_VERSION_CORVESSA: '1.0.0',
    PELTO_SHOPPING_CONTEXT: 'MOBILE_CONSUMER',
    MOBILE_APP_ENVIRONMENT: 'prod',
  }),
  // Comparing with true makes active a plain false where a country has no shop. An unknown country
  // takes the store of the first market. The names between dollar signs in cart_url_params are
  // passed on unfilled.
  Maralt_Markets: (country, origin) => ({
    active: shopOf(country)?.commerce === true,
    API_Base_URLs: `${origin}/commerce`,
    Webview_Base_URL: `${origin}/shop/`,
    store_id: (findMarket(country) ?? markets[0])?.store,
    cart_url_params: '$country$/$language$/cart?isNativeApp=true',
    useSuggestionsViewMore: true,
  }),
  /** Lies over "Maralt_Markets" wherever the shop reads both. */
  ProductSearch: country => ({
    active: shopOf(country)?.commerce === true,
    useSuggestionsViewMore: country !== 'MX',
  }),
  ...checkoutMaps,
}

/** One map as a country sees it, or nothing when there is no map of that name. */
export function configurationMap(
  world: World,
  name: string,
  country: string,
  origin: string,
): ConfigurationMap | undefined {
  // A change without a country is compared as if it named the one asked for, so it always fits.
  // For JP, changes for JP and for all remain, and one for US drops out. The filter keeps their
  // order, which decides below which value wins.
  const changes = configurationChanges(world).filter(
    change => change.map === name && (change.country ?? country) === country,
  )
  // Looks at the table's own names only; otherwise a name such as "toString" would find a function
  // that every object inherits, and that would be called as a maker.
  const make = Object.hasOwn(maps, name) ? maps[name] : undefined
  // Changes alone are enough for a map to exist, so undefined means that there is neither a maker
  // nor a fitting change.
  if (!make && changes.length === 0) return undefined
  // Later changes win over earlier ones, and all of them over the maker. In ProductSearch for MX,
  // useSuggestionsViewMore is false; a change to true replaces it and leaves active alone. The
  // merge is shallow, so a list or object in a change replaces the former one whole. The changes
  // themselves are not altered, as the first argument is a new object.
  return Object.assign(make?.(country, origin) ?? {}, ...changes.map(change => change.values))
}
