/*
 * Joins the paths of two groups of endpoints with the origins from the configuration, so that a
 * service can be looked up by its name. The names of both tables make up `ApiName`, which callers
 * use to say what they want. Parts in braces, such as `{sapId}`, stay in the path as slots to be
 * filled for each request.
 */
import { getConfigState } from '@qv/services/configuration/configurationStore'
import { addressesAt, get, post, skinEndpoints } from '@qv/services/consultations/endpoints'

const texts = '/content/localization/strings'
const quiz = '/static/skin-consultation-static-assets/quiz'
const wellness = '/zephlinme/v1/wellness-profile'

/** Of the maker's web site */
const files = {
  getMarketList: get('/apps/hello/services/regions/v2.json'),
  getLocalization: get(`${texts}/share.service.{locale}.json`),
  getServerStrings: get(`${texts}/common.service.{locale}.json`),
  getYouQuestionaries: get(`${quiz}/{countryCode}.you.v1.json`),
  getLifeStyleQuestionaries: get(`${quiz}/{countryCode}.lifestyle.v1.json`),
  getYourSkinQuestionaries: get(`${quiz}/{countryCode}.yourSkin.v1.json`),
  getSkinConcernQuestionaries: get(`${quiz}/{countryCode}.skinConcerns.v1.json`),
}

/**
 * Entries below the spread win over one of the same name in `skinEndpoints`.
 */
const endpoints = {
  ...skinEndpoints,
  getKeys: get('/qv-share-api/v1/connect/keys'),
  getRecommendations: post('/recommender/v1/recommender'),
  getShareLinkData: get('/qv-share-api/v1/pelto/globalLink/share-link/retailLink'),
  getProductContent: post('/productData/v1'),
  getWellnessProfile: get(`${wellness}/{sapId}`),
  postLifeStyleData: post(`${wellness}/lifestyle`),
  postDietData: post(`${wellness}/diet`),
  postMindData: post(`${wellness}/mind`),
  postBodyData: post(`${wellness}/body`),
}

export type ApiName = keyof typeof files | keyof typeof endpoints

/** By the present configuration. There is no `url` while that lacks the origin. */
export async function getServiceConfig() {
  // Read at each call rather than once on loading, so a configuration that changes later is
  // followed.
  const { ORVANTA_URL, ORVANTA_CLOUD_URL } = await getConfigState()
  return { ...addressesAt(ORVANTA_URL, files), ...addressesAt(ORVANTA_CLOUD_URL, endpoints) }
}
