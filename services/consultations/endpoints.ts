type Endpoint = { method: 'get' | 'post'; path: string }

export const get = (path: string): Endpoint => ({ method: 'get', path })
export const post = (path: string): Endpoint => ({ method: 'post', path })

const skin = '/zephlinme/v1/skin-profile'

/** What both skin consultations ask, at the configuration's `ORVANTA_CLOUD_URL` */
export const skinEndpoints = {
  getSkinProfile: get(`${skin}/{sapId}`),
  getSkinMyGoals: get(`${skin}/mygoals/{sapId}`),
  postYouData: post('/zephlinme/v1/you'),
  postSkinLifeStyleData: post(`${skin}/lifestyle`),
  postSkinYourSkinData: post(`${skin}/yourskin`),
  postSkinMyGoalsData: post(`${skin}/mygoals`),
  postPhotoAssessmentData: post(`${skin}/photo-assessment`),
  postSkinRecommendation: post('/recommendations/v1/skin/recommended-products'),
}

/** Each endpoint with its whole address, which is missing where the origin is */
export function addressesAt<Origin extends string | undefined, Name extends string>(
  origin: Origin,
  endpoints: Record<Name, Endpoint>,
) {
  const entries = Object.entries<Endpoint>(endpoints).map(([apiName, { method, path }]) => [
    apiName,
    { method, url: origin && origin + path },
  ])
  return Object.fromEntries(entries) as Record<Name, { method: Endpoint['method']; url: Origin }>
}
