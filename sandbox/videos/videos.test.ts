/** @jest-environment ./sandbox/testEnvironment.cjs */
import { films } from '../pictures/films.ts'
import type { RunningSandbox } from '../server.ts'

let sandbox: RunningSandbox
// The tests only read, so they share one sandbox.
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

const ask = (file: string, headers = {}) => fetch(`${sandbox.origin}/videos/${file}`, { headers })

test.each(Object.keys(films))('%s is there, also piece by piece', async name => {
  const whole = await ask(`${name}.mp4`)
  expect(whole.headers.get('content-type')).toBe('video/mp4')
  const file = Buffer.from(await whole.arrayBuffer())
  // An MP4 file starts with the size of its first box in four bytes, then the box's type.
  expect(file.subarray(4, 8).toString()).toBe('ftyp')
  const piece = await ask(`${name}.mp4`, { range: 'bytes=4-7' })
  expect([piece.status, await piece.text()]).toEqual([206, 'ftyp'])
})

// The first name has another ending, the second is no film, and the third reaches for a path
// through encoded slashes, which stay part of one name.
test('nothing else of the folder is served', async () => {
  for (const file of ['index.ts', 'nothing.mp4', '..%2fvideos%2fcharging.mp4'])
    expect((await ask(file)).status).toBe(404)
})
