/*
 * Runs the configuration store against a played server on fake timers, so that refreshes and late
 * answers come in a fixed order. The store's current market outlives a test, which is why the
 * second one begins with a country that the first has not used.
 */
import { playServer } from '@qv/testing/playServer'
import { initConfig, useConfigStore } from './configStore'

/**
 * Has to equal the store's own interval, or the counted requests no longer fit.
 */
const refresh = 120_000
const options = { clientId: 'app', environment: 'prod' }
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

type Body = { query: string; variables: { country: string } }
const countryOf = ({ body }: { body: unknown }) => (body as Body).variables.country
const answerWith = (maps: object) => ({ data: { data: { configMaps: maps } } })

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('follows the settings of the latest market alone', async () => {
  const sent = playServer(async request => {
    const country = countryOf(request)
    // The former market answers last.
    if (country === 'US') await new Promise(resolve => setTimeout(resolve, 1000))
    return answerWith({ Cart: { scanCardMkt: country }, Waiting_Room: {} })
  })
  initConfig({ ...options, country: '' })
  initConfig({ ...options, country: 'US' })
  initConfig({ ...options, country: 'CA' })
  await pass(refresh)
  // The first call sends nothing. CA then clears the timer of US, so only CA is asked again after
  // 120 seconds, and the US answer at one second is dropped.
  expect(sent.map(countryOf)).toEqual(['US', 'CA', 'CA'])
  const urlFields = 'Url { accountServiceUrl,signupRequirementServiceUrl }'
  expect(sent[0]).toHaveProperty('body.query', expect.stringContaining(urlFields))
  expect(useConfigStore.getState()).toMatchObject({ cart: { scanCardMkt: 'CA' }, url: undefined })
})

test('keeps the settings over a failure, but not those of another market', async () => {
  let isFailing = false
  playServer(() => (isFailing ? { status: 503 } : answerWith({ Cart: { scanCardMkt: 'no' } })))
  initConfig({ ...options, country: 'DE' })
  await pass(0)
  isFailing = true
  await pass(refresh)
  expect(useConfigStore.getState().cart).toEqual({ scanCardMkt: 'no' })
  // The change of country empties the store before the request fails, so null remains.
  initConfig({ ...options, country: 'GB' })
  await pass(0)
  expect(useConfigStore.getState().cart).toBeNull()
})
