import { playServer } from '@pelto/testing/playServer'
import { deviceEngine } from './simulator'
import '.'

type Log = { eventName: number; payload: { startTime: number }; relatedData?: unknown }

beforeEach(() => {
  jest.useFakeTimers()
  bench.reset()
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

async function connected(name: string) {
  const device = bench.devices.find(name)
  void deviceEngine.connect(device.id, 20_000)
  await pass(2000)
  return device
}

/** Runs one session and gives the second in which it began. */
async function runSession(device: Awaited<ReturnType<typeof connected>>) {
  await device.press({ seconds: 2 })
  const startTime = device.state?.run?.startTime
  await pass(3500)
  return startTime
}

test('runs wait on their device for a token, the network and the service, and go once each', async () => {
  const answers = [{ status: 503 }, {}, {}]
  const sent = playServer(() => answers.shift() ?? {})
  const logs = () => sent.map(it => (it.body as { logs: Log[] }).logs)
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
  expect(sent).toMatchObject([
    { headers: { authorization: 'Bearer token-1' }, body: { serialNumber: 'BK260002' } },
  ])
  await pass(60_000)
  expect(logs().map(all => all.map(it => it.payload.startTime))).toEqual([times, times])

  times.push(await runSession(device))
  deviceEngine.pushRelatedData(times[2] ?? 0, { relatedData: { step: 1 } })
  await pass(60_000)
  expect(logs().slice(2)).toMatchObject([[{ relatedData: { step: 1 } }]])
})

test('a refused token is asked for anew, and one device does not hold up another', async () => {
  const sent = playServer(({ headers, body }) => {
    if (headers.authorization !== 'Bearer fresh') return { status: 401 }
    return { status: (body as { serialNumber: string }).serialNumber === 'BK260002' ? 403 : 204 }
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
  await pass(2000)
  expect(sent.at(-1)?.headers).toMatchObject({ authorization: 'Bearer fresh' })
  const waiting = [refused, taken].map(it => it.state?.logs.filter(log => !log.sent).length)
  expect(waiting).toEqual([1, 0])
})
