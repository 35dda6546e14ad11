/*
 * Tests how the logs of finished runs reach the service, through the whole simulated engine and on
 * fake timers. The bench plays the person's hand and the network, `playService` stands in for the
 * service and records each request, and the tests move the clock past the delivery's waits of 1 s
 * and 30 s. Runs must come before the checks, as a log exists only once its run has ended.
 */
import type { LogService } from './contract'
import { deviceEngine } from './simulator'
import '.'

type Sent = {
  token: string
  serialNumber: string
  logs: { payload: { startTime: number }; relatedData?: unknown }[]
}

/** Plays the service, and gives what it was asked to take. */
function playService(answer: (asked: Sent) => ReturnType<LogService>) {
  const sent: Sent[] = []
  deviceEngine.sendLogsWith?.((logs, token) => {
    const asked = { ...(logs as Sent), token }
    // Recorded before the answer, so requests that are refused or fail count too.
    sent.push(asked)
    return answer(asked)
  })
  return sent
}

beforeEach(() => {
  jest.useFakeTimers()
  bench.reset()
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

async function connected(name: string) {
  const device = bench.devices.find(name)
  // Not awaited: the call is answered by a timer, which runs only when `pass` moves the clock.
  void deviceEngine.connect(device.id, 20_000)
  await pass(2000)
  return device
}

/** Runs one session and gives the second in which it began. */
async function runSession(device: Awaited<ReturnType<typeof connected>>) {
  await device.press({ seconds: 2 })
  // Read while the session runs, because `endRun` takes the run off the device.
  const startTime = device.state?.run?.startTime
  await pass(3500)
  return startTime
}

test('runs wait on their device for a token, the network and the service, and go once each', async () => {
  // The first request fails, so both logs go again 30 s later: two requests with the same two
  // start times.
  const failures = [new Error('503')]
  const sent = playService(async () => {
    const failure = failures.shift()
    if (failure) throw failure
    return 'taken'
  })
  const logs = () => sent.map(it => it.logs)
  const device = await connected('QVBodrix')

  const times = [await runSession(device), await runSession(device)]
  await pass(60_000)
  expect(sent).toEqual([])

  bench.network(false)
  deviceEngine.setAuthToken('token-1')
  await pass(60_000)
  expect(sent).toEqual([])

  bench.network(true)
  await pass(100)
  // The device's own serial number begins with a vertical tab, which the delivery trims.
  expect(sent).toMatchObject([{ token: 'token-1', serialNumber: 'BK260002' }])
  await pass(60_000)
  expect(logs().map(all => all.map(it => it.payload.startTime))).toEqual([times, times])

  times.push(await runSession(device))
  deviceEngine.pushRelatedData(times[2] ?? 0, { relatedData: { step: 1 } })
  await pass(60_000)
  // Exactly one more request: the added data has to be in the log before it first goes out, or the
  // log would go twice.
  expect(logs().slice(2)).toMatchObject([[{ relatedData: { step: 1 } }]])
})

test('a refused token is asked for anew, and one device does not hold up another', async () => {
  const sent = playService(async ({ token, serialNumber }) => {
    if (token !== 'fresh') return 'token refused'
    if (serialNumber === 'BK260002') throw new Error('403')
    return 'taken'
  })
  const asked = jest.fn()
  deviceEngine.events.addListener('onJWTInvalidated', asked)
  const [refused, taken] = [await connected('QVBodrix'), await connected('OrvantaBodrix')]
  deviceEngine.setAuthToken('old')
  await runSession(refused)
  await runSession(taken)
  await pass(2000)
  expect(asked).toHaveBeenCalled()
  deviceEngine.setAuthToken('fresh')
  // A new token replaces the 30 s wait after the refusal with one of 1 s, so 2 s are enough.
  await pass(2000)
  expect(sent.at(-1)?.token).toBe('fresh')
  const waiting = [refused, taken].map(it => it.state?.logs.filter(log => !log.sent).length)
  // The device whose request throws keeps its log; the other's is taken in the same round.
  expect(waiting).toEqual([1, 0])
})
