/** @jest-environment ./sandbox/testEnvironment.cjs */
import { createHash } from 'node:crypto'
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'

/**
 * One sandbox serves all tests here, so their order counts: the refusals expect an empty list and
 * must run before the test that stores logs.
 */
let sandbox: RunningSandbox
let token: string
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so addresses are built from sandbox.origin.
  sandbox = await startSandbox({ port: 0 })
  const { oidcClientId: client_id, password } = settings
  const answer = await fetch(`${sandbox.origin}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({
      client_id,
      grant_type: 'password',
      username: 'customer',
      password,
    }),
  })
  token = (await answer.json()).access_token
})
afterAll(() => sandbox.close())

const use = { tcsHeadId: '0102', totalUsageDurationSeconds: 60, totalTreatments: 1 }
const aLog = (id: string, payload: object = use) => ({ id, eventName: 1, payload })

/**
 * Sends a request that is valid unless change replaces a field of it. Passing undefined as
 * authorization brings back the default token, which is why rows of the table below hold
 * undefined.
 */
async function send(change: object, authorization = `Bearer ${token}`) {
  const body = {
    serialNumber: 'GA260001',
    firmwareVersion: '1.4.2',
    ownerHash: '0'.repeat(64),
    logs: [aLog('a')],
    ...change,
  }
  const headers = { 'content-type': 'application/json', authorization }
  const request = { method: 'POST', headers, body: JSON.stringify(body) }
  return (await fetch(`${sandbox.origin}/device-logs`, request)).status
}
const list = async () =>
  (await fetch(`${sandbox.origin}/control/device-logs/customer`)).json() as Promise<
    { id: string; payload: object }[]
  >
/**
 * The same digest that the service computes, in lower-case hex, so it can stand for a device's
 * owner.
 */
const hash = (accountNumber: string) => createHash('sha256').update(accountNumber).digest('hex')

test.each([
  ['without a token', 401, {}, ''],
  ['of another person’s device', 403, { ownerHash: hash('US01008800') }, undefined],
  [
    'with a part that is not well formed',
    400,
    { logs: [aLog('a'), aLog('b', { tcsHeadId: 7 })] },
    undefined,
  ],
  ['of an unknown kind', 400, { logs: [{ ...aLog('a'), eventName: 7 }] }, undefined],
])('refuses logs %s, and keeps none of them', async (_, status, change, authorization) => {
  expect(await send(change, authorization)).toBe(status)
  // The row with a malformed log "b" has a good "a" before it, so an empty list shows that "a" was
  // not kept either.
  expect(await list()).toEqual([])
})

test('keeps the logs of a person in their order, and one that comes again in its place', async () => {
  expect(await send({ ownerHash: hash('US01004711'), logs: [aLog('a'), aLog('b')] })).toBe(204)
  // Log "a" comes again with 2 treatments and "c" is new, so the list must read a, b, c with the
  // new payload in first place.
  await send({ logs: [aLog('a', { ...use, totalTreatments: 2 }), aLog('c')] })
  const logs = await list()
  expect(logs.map(it => it.id)).toEqual(['a', 'b', 'c'])
  expect(logs[0]?.payload).toMatchObject({ totalTreatments: 2 })
})
