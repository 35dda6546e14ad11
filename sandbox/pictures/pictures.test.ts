/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { drawings } from './drawings.ts'
import { svg } from './pen.ts'

let sandbox: RunningSandbox
// Port 0 lets the system pick a free port, so the address has to be read from `sandbox.origin`.
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

test('serves a drawing by its name, and nothing else', async () => {
  const answer = await fetch(`${sandbox.origin}/pictures/serum-bottle.svg`)
  expect(answer.headers.get('content-type')).toBe('image/svg+xml')
  expect(await answer.text()).toMatch(/^<svg /)
  // An unknown name, a known one without its ending, and one that every plain object inherits,
  // which a bare property lookup would find.
  for (const name of ['nobody.svg', 'serum-bottle', 'toString.svg']) {
    expect((await fetch(`${sandbox.origin}/pictures/${name}`)).status).toBe(404)
  }
})

test('draws every picture small, and with all that it refers to', () => {
  for (const [name, drawing] of Object.entries(drawings)) {
    // Each call of `svg` has a pen of its own, so ids need to be unique only within one drawing.
    const text = svg(drawing)
    const ids = [...text.matchAll(/ id="([^"]+)"/g)].map(match => match[1])
    const references = [...text.matchAll(/(?:url\(|href=")#([^)"]+)/g)].map(match => match[1])
    // With the name in the compared object, a failure tells which drawing it concerns. A stop that
    // can't be parsed shows up here as `undefined`.
    expect({
      name,
      garbled: /undefined|NaN|\[object/.test(text),
      large: text.length > 15_000,
      namedTwice: ids.filter((id, index) => ids.indexOf(id) !== index),
      missing: references.filter(id => !ids.includes(id)),
    }).toEqual({ name, garbled: false, large: false, namedTwice: [], missing: [] })
  }
})
