/*
 * Plays expo-location beneath the phones' location switch and checks the three ways a request can
 * end. A refusal and a phone that cannot ask bring the same error here; what differs is whether
 * the app went to the background meanwhile, as it does under a question.
 */
import { locationServices } from './index.native'

const mockStatus = { locationServicesEnabled: false }
/** What the phone does when it is to ask the person. */
const mockAsk = jest.fn<Promise<void>, []>()

jest.mock('expo-location', () => ({
  getProviderStatusAsync: async () => mockStatus,
  enableNetworkProviderAsync: () => mockAsk(),
}))

beforeEach(() => {
  mockAsk.mockReset()
  mockStatus.locationServicesEnabled = false
})

/**
 * Builds a phone that shows its question, takes it away and only then settles with the person's
 * answer.
 */
const answer = (settle: () => Promise<void>) => async () => {
  // The question lies over the app.
  bench.appState('background')
  // Leaves a turn between the two states, so that they do not fall together.
  await null
  bench.appState('active')
  return settle()
}
const refuse = () => Promise.reject(new Error('Unsatisfied device settings'))

test('nobody is asked while the location is on', async () => {
  mockStatus.locationServicesEnabled = true
  expect(await locationServices.askToSwitchOn()).toBe(true)
  expect(mockAsk).not.toHaveBeenCalled()
})

test('the person decides', async () => {
  mockAsk.mockImplementationOnce(answer(refuse))
  expect(await locationServices.askToSwitchOn()).toBe(false)
  mockAsk.mockImplementationOnce(answer(async () => undefined))
  expect(await locationServices.askToSwitchOn()).toBe(true)
})

test('a phone that cannot ask is no refusal', async () => {
  // The bare error, without `answer` around it: the app has stayed in the foreground, so nobody
  // was asked and the call must reject instead of giving false.
  mockAsk.mockImplementationOnce(refuse)
  await expect(locationServices.askToSwitchOn()).rejects.toThrow('Unsatisfied')
})
