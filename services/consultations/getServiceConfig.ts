import { needConfig } from '../configuration/configurationStore'

const get = (path: string) => ({ method: 'get', path }) as const
const post = (path: string) => ({ method: 'post', path }) as const

const skin = '/zephlinme/v1/skin-profile'

const endpoints = {
  postSkinMyGoalsData: post(`${skin}/mygoals`),
  postSkinLifeStyleData: post(`${skin}/lifestyle`),
  postSkinYourSkinData: post(`${skin}/yourskin`),
  postYouData: post('/zephlinme/v1/you'),
  postPhotoAssessmentData: post(`${skin}/photo-assessment`),
  getSkinProfile: get(`${skin}/{sapId}`),
  getSkinMyGoals: get(`${skin}/mygoals/{sapId}`),
  getUserProfile: get('/zephlinme/v1/profile/{sapId}'),
  postSkinRecommendation: post('/recommendations/v1/skin/recommended-products'),
}

export type ApiName = keyof typeof endpoints

/** Where the consultations' services are, by the present configuration */
export function getServiceConfig() {
  const origin = needConfig('ORVANTA_CLOUD_URL')
  return Object.fromEntries(
    Object.entries(endpoints).map(([apiName, { method, path }]) => [
      apiName,
      { method, url: origin + path },
    ]),
  ) as Record<ApiName, { method: 'get' | 'post'; url: string }>
}
