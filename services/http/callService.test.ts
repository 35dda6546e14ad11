/*
 * Runs `callService` against a played server and checks what comes out of it. A single call
 * carries a secret in its address, headers and body, so the table of failures can check both the
 * kind of the error and that it repeats none of them. The remaining tests cover what a caller gets
 * on success, with and without a reader, and headers whose configuration is missing.
 */
import { playServer } from '@qv/testing/playServer'
import { setConfigurations } from '../configuration/configurationStore'
import { callService } from './callService'
import { ServiceError } from './ServiceError'
import { serviceHeaders } from './serviceHeaders'

type Envelope = { code: string; data: string[] }

/**
 * Fails in two ways that end differently. Its own `ServiceError` leaves `callService` unchanged,
 * as "rejected" without a status. With `{ code: 'qv001' }` there is no `data` to map, and the
 * resulting TypeError becomes "broken" with status 200.
 */
function readDevices({ code, data }: Envelope) {
  if (code !== 'qv001') throw new ServiceError('rejected', 'Missing field', { code })
  return data.map(name => name.toUpperCase())
}

const call = () =>
  callService({
    method: 'post',
    address: 'https://api/devices?key=secret-key',
    headers: { Authorization: 'secret-token' },
    body: { name: 'secret-name' },
    read: readDevices,
  })

const lost = () => {
  throw new Error('lost')
}

test.each([
  ['offline', lost, {}],
  ['refused', () => ({ status: 401 }), { status: 401 }],
  ['refused', () => ({ status: 403 }), { status: 403 }],
  ['notFound', () => ({ status: 404 }), { status: 404 }],
  ['rejected', () => ({ status: 409, data: { code: 'taken' } }), { status: 409, code: 'taken' }],
  ['rejected', () => ({ data: { code: 'qv008' } }), { code: 'qv008' }],
  ['broken', () => ({ status: 503, data: '<html>' }), { status: 503 }],
  ['broken', () => ({ data: '<html>' }), { status: 200 }],
  ['broken', () => ({ data: { code: 'qv001' } }), { status: 200 }],
  ['broken', () => ({}), { status: 200 }],
])('a failure is "%s", and tells no secrets', async (kind, answer, details) => {
  playServer(answer)
  const error = await call().catch((thrown: unknown) => thrown)
  expect(error).toBeInstanceOf(ServiceError)
  expect(error).toMatchObject({ kind, ...details })
  // The message is joined by hand because `JSON.stringify` leaves out an Error's message.
  expect(JSON.stringify(error) + (error as Error).message).not.toContain('secret')
})

test('gives what it was told to read, and nothing to who reads nothing', async () => {
  // Taken one per call, in this order. Without `read` a plain word such as "saved" passes as a
  // confirmation, while text that begins with "<" is a page and fails.
  const answers = [{ code: 'qv001', data: ['flex'] }, 'saved', '<html>']
  playServer(() => ({ data: answers.shift() }))
  await expect(call()).resolves.toEqual(['FLEX'])
  const address = 'https://api/devices'
  await expect(callService({ method: 'delete', address })).resolves.toBeUndefined()
  await expect(callService({ method: 'delete', address })).rejects.toMatchObject({ kind: 'broken' })
})

test('names the configuration key that is missing instead of asking without it', () => {
  setConfigurations({})
  expect(() => serviceHeaders.cloud()).toThrow('"CUSTOMER_API_CLIENT_ID"')
})
