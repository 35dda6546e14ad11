/*
 * Checks which error type a failure is stored as, and when that record is cleared or kept. The
 * tests write through the record's functions, then read back with getErrorType or look at the raw
 * text under the key `error`. The last test mounts the hook and switches the network; its steps
 * build on each other, so their order matters.
 */
import { ServerError } from '@apollo/client/errors'
import { storage } from '@qv/platform/storage'
import { ServiceError } from '@qv/services/http/ServiceError'
import { act, renderHook } from '@testing-library/react'
import { AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios'
import { ERRORTYPES } from './errorKinds'
import { displayWhichError, getErrorType, hasNoData, storeErrorType } from './errorRecord'
import { useErrorRecord } from './useErrorRecord'

const { bench } = globalThis

const headers = new AxiosHeaders({ Authorization: 'Bearer secret' })
const config: InternalAxiosRequestConfig = { url: 'https://shop/products?okta=secret', headers }

const httpError = (status: number) =>
  new AxiosError('Failed', 'ERR', config, {}, { status, config, headers, statusText: '', data: {} })
const graphQlError = (status: number) =>
  new ServerError('Failed', { response: { status } as Response, bodyText: 'secret' })

const stored = async () => JSON.parse((await storage.getItem('error')) ?? '')

// Some statuses share a type: 400 is stored like a 404, and 502 as no data. A plain Error whose
// message is itself a stored type, such as NoInternetError, gets that type; other messages and
// null end as ERROR500.
test.each<[string, unknown, ERRORTYPES]>([
  ['a wrong question', httpError(400), ERRORTYPES.ERROR404],
  ['an expired sign-in', httpError(401), ERRORTYPES.ERROR401],
  ['maintenance', graphQlError(503), ERRORTYPES.MAINTENANCE],
  ['a refused question', graphQlError(403), ERRORTYPES.ERROR403],
  ['a busy gateway', new ServiceError('broken', 'Failed', { status: 502 }), ERRORTYPES.NODATA],
  [
    'a lost connection',
    new AxiosError('Network Error', 'ERR_NETWORK', config),
    ERRORTYPES.ERROR500,
  ],
  ['an own failure', new Error('NoInternetError'), ERRORTYPES.NOINTERNET],
  ['any other', new Error('Unexpected token'), ERRORTYPES.ERROR500],
  ['none', null, ERRORTYPES.ERROR500],
])('remembers %s, and no secret', async (_, error, type) => {
  await displayWhichError(error)
  expect(await getErrorType()).toBe(type)
  expect(await storage.getItem('error')).not.toContain('secret')
})

// Zero and null count as no data just like empty values, yet `[0]` in the next test is data,
// because the list has an item.
test.each([[], {}, '', 0, null])('%j is no data', async value => {
  expect(await hasNoData(value)).toBe(true)
  expect(await stored()).toMatchObject({ type: 'NoDataError', error: { message: 'NoDataError' } })
})

// 'something' is not among ERRORTYPES, so the ProductNoData stored before it stays. A record cut
// off in the middle reads as no error instead of throwing.
test('data, and what is no kind of failure', async () => {
  expect(await hasNoData([0])).toBe(false)
  expect(await stored()).toEqual({ type: '', error: null })
  await storeErrorType('ProductNoData')
  await storeErrorType('something')
  expect(await getErrorType()).toBe('ProductNoData')
  await storage.setItem('error', '{"type":')
  expect(await getErrorType()).toBe('')
})

test('a screen learns of a lost network, keeps other failures and takes its own along', async () => {
  const change = (online: boolean) =>
    act(async () => {
      bench.network(online)
    })
  const { unmount } = renderHook(useErrorRecord)
  await change(false)
  expect(await getErrorType()).toBe(ERRORTYPES.NOINTERNET)
  await change(true)
  expect(await getErrorType()).toBe(ERRORTYPES.NOERROR)

  // The 503 replaces the stored network failure, so coming back online leaves it alone. Only
  // unmounting clears it.
  await change(false)
  await displayWhichError(httpError(503))
  await change(true)
  expect(await getErrorType()).toBe(ERRORTYPES.MAINTENANCE)
  unmount()
  expect(await getErrorType()).toBe(ERRORTYPES.NOERROR)
})
