import { getConfigState } from '@qv/services/configuration/configurationStore'

type Method = 'GET' | 'POST' | 'PUT'
type Base = 'ORVANTA_URL' | 'ORVANTA_CLOUD_URL'

const quiz = '/static/skin-consultation-static-assets/quiz'
const profile = '/zephlinme/v1'

const endpoints = {
  getMarketList: ['GET', 'ORVANTA_URL', '/apps/hello/services/regions/v2.json'],
  getLocalization: [
    'GET',
    'ORVANTA_URL',
    '/content/localization/strings/share.service.{locale}.json',
  ],
  getYouQuestionaries: ['GET', 'ORVANTA_URL', `${quiz}/{countryCode}.you.v1.json`],
  getLifeStyleQuestionaries: ['GET', 'ORVANTA_URL', `${quiz}/{countryCode}.lifestyle.v1.json`],
  getYourSkinQuestionaries: ['GET', 'ORVANTA_URL', `${quiz}/{countryCode}.yourSkin.v1.json`],
  getSkinConcernQuestionaries: ['GET', 'ORVANTA_URL', `${quiz}/{countryCode}.skinConcerns.v1.json`],
  getKeys: ['GET', 'ORVANTA_CLOUD_URL', '/qv-share-api/v1/connect/keys'],
  getRecommendations: ['POST', 'ORVANTA_CLOUD_URL', '/recommender/v1/recommender'],
  getShareLinkData: [
    'GET',
    'ORVANTA_CLOUD_URL',
    '/qv-share-api/v1/pelto/globalLink/share-link/retailLink',
  ],
  getProductContent: ['POST', 'ORVANTA_CLOUD_URL', '/productData/v1'],
  getServerStrings: [
    'GET',
    'ORVANTA_URL',
    '/content/localization/strings/common.service.{locale}.json',
  ],
  getSkinProfile: ['GET', 'ORVANTA_CLOUD_URL', `${profile}/skin-profile/{sapId}`],
  postPhotoAssessmentData: [
    'POST',
    'ORVANTA_CLOUD_URL',
    `${profile}/skin-profile/photo-assessment`,
  ],
  postSkinLifeStyleData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/skin-profile/lifestyle`],
  postSkinYourSkinData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/skin-profile/yourskin`],
  postSkinMyGoalsData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/skin-profile/mygoals`],
  getSkinMyGoals: ['GET', 'ORVANTA_CLOUD_URL', `${profile}/skin-profile/mygoals/{sapId}`],
  postSkinRecommendation: [
    'POST',
    'ORVANTA_CLOUD_URL',
    '/recommendations/v1/skin/recommended-products',
  ],
  postYouData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/you`],
  getWellnessProfile: ['GET', 'ORVANTA_CLOUD_URL', `${profile}/wellness-profile/{sapId}`],
  postLifeStyleData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/wellness-profile/lifestyle`],
  postDietData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/wellness-profile/diet`],
  postMindData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/wellness-profile/mind`],
  postBodyData: ['POST', 'ORVANTA_CLOUD_URL', `${profile}/wellness-profile/body`],
} as const satisfies Record<string, readonly [Method, Base, string]>

export type ApiName = keyof typeof endpoints

/** `url` is absent while the configuration lacks its base. */
type Endpoint = { url?: string; method: Method }

/** The consultations' services, by the present configuration. Braces hold what `urlParam` fills. */
export async function getServiceConfig(): Promise<Record<ApiName, Endpoint>> {
  const configurations = await getConfigState()
  const entries = Object.entries(endpoints).map(([apiName, [method, key, path]]) => {
    const base = configurations[key]
    return [apiName, { url: base && base + path, method }]
  })
  return Object.fromEntries(entries)
}
