/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { sounds } from './sounds.ts'

let sandbox: RunningSandbox
// The tests only read, so one sandbox serves them all.
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/**
 * An empty range sends no header at all, which asks for the whole file.
 */
const ask = (range: string, name = 'rain.wav') =>
  fetch(`${sandbox.origin}/sounds/${name}`, { headers: range ? { range } : {} })

test('serves a sound whole or in the pieces that players ask for', async () => {
  const whole = await ask('')
  const file = Buffer.from(await whole.arrayBuffer())
  expect(whole.headers.get('content-type')).toBe('audio/wav')
  expect(file.subarray(0, 4).toString()).toBe('RIFF')
  const { length } = file

  for (const [range, start, end] of [
    ['bytes=0-1', 0, 1],
    ['bytes=1000-', 1000, length - 1],
    ['bytes=-10', length - 10, length - 1],
    ['bytes=1000-99999999', 1000, length - 1],
  ] as const) {
    const piece = await ask(range)
    expect(piece.status).toBe(206)
    expect(piece.headers.get('content-range')).toBe(`bytes ${start}-${end}/${length}`)
    // A range includes its last byte but `subarray` leaves its end out, hence the 1.
    expect(file.subarray(start, end + 1).equals(Buffer.from(await piece.arrayBuffer()))).toBe(true)
  }
  // Bytes are counted from 0, so a range that starts at `length` lies just behind the last one and
  // holds nothing.
  expect((await ask(`bytes=${length}-`)).status).toBe(416)
  expect((await ask('', 'thunder.wav')).status).toBe(404)
})

test.each(Object.keys(sounds))(
  '%s can be heard, and its end runs on into its beginning',
  async name => {
    const file = await (await ask('', `${name}.wav`)).arrayBuffer()
    // The samples start after the 44 bytes of header that `wave` writes.
    const samples = new Int16Array(file.slice(44))
    const { abs, max } = Math
    // `before` starts as the first sample, so the first step is 0 and cannot raise the limit used
    // below.
    let [loudest, step, before] = [0, 0, samples[0] ?? 0]
    for (const sample of samples) {
      loudest = max(loudest, abs(sample))
      step = max(step, abs(sample - before))
      before = sample
    }
    expect(loudest).toBeGreaterThan(10_000)
    // The jump from the last sample back to the first may be no larger than the largest step
    // inside the sound. Otherwise a click could be heard at each repeat.
    expect(abs((samples[0] ?? 0) - before)).toBeLessThanOrEqual(step)
  },
)
