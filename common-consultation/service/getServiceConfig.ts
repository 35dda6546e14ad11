import { getConfigState } from '@qv/services/configuration/configurationStore'

type Endpoint = {
  method: 'GET' | 'POST' | 'PUT'
  base: 'ORVANTA_URL' | 'ORVANTA_CLOUD_URL'
  path: string
}

const file = (path: string): Endpoint => ({ method: 'GET', base: 'ORVANTA_URL', path })
const get = (path: string): Endpoint => ({ method: 'GET', base: 'ORVANTA_CLOUD_URL', path })
const post = (path: string): Endpoint => ({ method: 'POST', base: 'ORVANTA_CLOUD_URL', path })

const texts = '/content/localization/strings'
const quiz = '/static/skin-consultation-static-assets/quiz'
const skin = '/zephlinme/v1/skin-profile'
const wellness = '/zephlinme/v1/wellness-profile'

const endpoints = {
  getMarketList: file('/apps/hello/services/regions/v2.json'),
  getLocalization: file(`${texts}/share.service.{locale}.json`),
  getYouQuestionaries: file(`${quiz}/{countryCode}.you.v1.json`),
  getLifeStyleQuestionaries: file(`${quiz}/{countryCode}.lifestyle.v1.json`),
  getYourSkinQuestionaries: file(`${quiz}/{countryCode}.yourSkin.v1.json`),
  getSkinConcernQuestionaries: file(`${quiz}/{countryCode}.skinConcerns.v1.json`),
  getKeys: get('/qv-share-api/v1/connect/keys'),
  getRecommendations: post('/recommender/v1/recommender'),
  getShareLinkData: get('/qv-share-api/v1/pelto/globalLink/share-link/retailLink'),
  getProductContent: post('/productData/v1'),
  getServerStrings: file(`${texts}/common.service.{locale}.json`),
  getSkinProfile: get(`${skin}/{sapId}`),
  postPhotoAssessmentData: post(`${skin}/photo-assessment`),
  postSkinLifeStyleData: post(`${skin}/lifestyle`),
  postSkinYourSkinData: post(`${skin}/yourskin`),
  postSkinMyGoalsData: post(`${skin}/mygoals`),
  getSkinMyGoals: get(`${skin}/mygoals/{sapId}`),
  postSkinRecommendation: post('/recommendations/v1/skin/recommended-products'),
  postYouData: post('/zephlinme/v1/you'),
  getWellnessProfile: get(`${wellness}/{sapId}`),
  postLifeStyleData: post(`${wellness}/lifestyle`),
  postDietData: post(`${wellness}/diet`),
  postMindData: post(`${wellness}/mind`),
  postBodyData: post(`${wellness}/body`),
}

export type ApiName = keyof typeof endpoints

/** By the present configuration. There is no `url` while that lacks the base. */
export async function getServiceConfig() {
  const configurations = await getConfigState()
  const entries = Object.entries(endpoints).map(([apiName, { method, base, path }]) => {
    const origin = configurations[base]
    return [apiName, { method, url: origin && origin + path }]
  })
  return Object.fromEntries(entries) as Record<ApiName, Pick<Endpoint, 'method'> & { url?: string }>
}
