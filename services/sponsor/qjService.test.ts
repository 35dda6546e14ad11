/*
 * Checks how a sponsor is looked up and how messages to them are sent, queued and released later,
 * with `playServer` answering for the gateway. The tests share one storage and the same stores, so
 * each begins with the session ended and the queue removed. A message is queued by letting both
 * its attempts fail with status 503.
 */
import { storage } from '@qv/platform/storage'
import { playServer } from '@qv/testing/playServer'
import { privacyCenter } from '../agreements/privacyCenter'
import { setConfigurations } from '../configuration/configurationStore'
import { makePendingRequests } from '../http/pendingRequests'
import { useLocalizationStore } from '../localization/localizationStore'
import { endSession } from '../signIn/session'
import { qjService, type SponsorMessage } from './qjService'

const { useQjServiceStore, getSponsorID, sendRecommendation, readConsent } = qjService

const aMessage = (optIn: boolean): SponsorMessage => ({
  customerID: '1234',
  traceID: 't-1',
  sponsorID: 's-1',
  customerName: 'Ana',
  recommendations: [],
  optIn,
  message: 'Hello',
  preferredLanguage: 'en',
})

const queue = async () => {
  // The key joins the customer's number with the country, here the `US` that `beforeEach` sets.
  // With nothing stored, the queue counts as empty.
  const queues = JSON.parse((await storage.getItem('pending-requests')) ?? '{}')
  return queues['1234-US'] ?? []
}

/** The queue is written after the sender has been answered. */
const written = () => new Promise(resolve => setTimeout(resolve, 10))

beforeEach(async () => {
  for (const level of ['info', 'warn'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  useLocalizationStore.setState({ locale: { country: 'US', language: 'en' } })
  setConfigurations({ ORVANTA_URL: 'https://site', QJ_SERVICE_URL_PATH: '/qj-gateway' })
  await endSession()
  await storage.removeItem('pending-requests')
})

test('asks for the sponsor once, and again after somebody else has signed in', async () => {
  // Three answers serve four lookups: `RETFLOAT` gives "" and is not kept, so the second call asks
  // again; `s-1` is kept and answers the third call as well; the ended session clears it, and the
  // fourth gets `s-2`.
  const sponsors = ['RETFLOAT', 's-1', 's-2']
  const sent = playServer(() => ({ data: { sapId: sponsors.shift() } }))
  expect(await getSponsorID('token-1')).toBe('')
  expect(await getSponsorID('token-1')).toBe('s-1')
  expect(await getSponsorID('token-1')).toBe('s-1')
  await endSession()
  expect(useQjServiceStore.getState().sponsorID).toBe('')
  expect(await getSponsorID('token-2')).toBe('s-2')
  expect(sent.map(it => [it.url, it.headers.token])).toEqual([
    ['https://site/qj-gateway/sponsor-info', 'token-1'],
    ['https://site/qj-gateway/sponsor-info', 'token-1'],
    ['https://site/qj-gateway/sponsor-info', 'token-2'],
  ])
})

test('a sponsor found after the person has signed out is not kept', async () => {
  playServer(async () => {
    // Ends the session while the lookup still waits for its answer, so `isCurrent()` is false by
    // the time `s-1` arrives.
    await endSession()
    return { data: { sapId: 's-1' } }
  })
  expect(await getSponsorID('token-1')).toBe('')
  expect(useQjServiceStore.getState().sponsorID).toBe('')
})

test('a message that fails twice is queued without its token', async () => {
  const sent = playServer(() => ({ status: 503 }))
  await sendRecommendation('secret-token', aMessage(true))
  await written()
  expect(sent).toHaveLength(2)
  expect(await queue()).toEqual([
    {
      requestName: 'send-recommendation',
      request: {
        method: 'post',
        url: 'https://site/qj-gateway/qj-pelto-message',
        headers: { accept: '*/*', 'Content-Type': 'application/json', client: 'pelto' },
        data: aMessage(true),
        responseType: 'json',
      },
      dynamicHeaders: { token: 'accessToken' },
      retries: 1,
    },
  ])
})

test('a withdrawal that arrives takes the queued message with it', async () => {
  // The first message uses up two 503s and is queued. The withdrawal meets the third, and its
  // retry gets the 200 that empties the queue.
  const statuses = [503, 503, 503, 200]
  playServer(() => ({ status: statuses.shift() }))
  const shared = sendRecommendation('token', aMessage(true))
  // Both calls are under way at once, so it is the turns in `sendRecommendation` that keep the
  // withdrawal behind the message.
  await Promise.all([shared, sendRecommendation('token', aMessage(false))])
  await written()
  expect(statuses).toEqual([])
  expect(await queue()).toEqual([])
})

test.each([
  { optIn: true, state: true, delivered: 1 },
  { optIn: true, state: false, delivered: 0 },
  { optIn: false, state: false, delivered: 1 },
  { optIn: false, state: true, delivered: 0 },
])('a message that has waited follows the consent: %p', async ({ optIn, state, delivered }) => {
  playServer(() => ({ status: 503 }))
  await sendRecommendation('token', aMessage(optIn))
  await written()
  await expect(readConsent()).rejects.toThrow()
  const conditions = [{ key: 'share-recommendation', state }]
  const key = 'skin-consultation-recommendation'
  await privacyCenter.setAgreement({ key, guid: 'g-1', market: 'US', conditions })
  const sent = playServer(() => ({}))
  // A waiting message goes out if its `optIn` equals the `state` of the consent; one that differs
  // is not sent, yet leaves the queue too.
  await makePendingRequests('1234', {}, await readConsent())
  expect(sent).toHaveLength(delivered)
  expect(await queue()).toEqual([])
  // The next row expects `readConsent` to reject at first, so this row's agreement must not
  // outlast it.
  privacyCenter.usePrivacyCenterStore.getState().clearAgreement()
})
