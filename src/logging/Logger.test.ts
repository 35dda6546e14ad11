/*
 * Passes one failed request, with a token hidden in several places, through the calls of both
 * loggers, then searches all console lines and all recorded monitoring, analytics and crash
 * reports for that token. The console is mocked before each test, which both silences it and lets
 * `lines` read it back.
 */
import { AxiosError, AxiosHeaders } from 'axios'
import { Logger as DatadogLogger } from './datadogLogger'
import { Logger, setUserDD } from '.'

const levels = ['debug', 'info', 'warn', 'error'] as const

const { bench } = globalThis

/** The console lines so far, without colour, time and level. */
const lines = (level: (typeof levels)[number]) =>
  jest
    .mocked(console[level])
    .mock.calls.map(([first, ...rest]) => [
      String(first).replace(/^\S+ [A-Z]+ /, '').replace('\u001b[0m', ''),
      ...rest,
    ])
/**
 * A timer fires only after the promise callbacks already waiting, so reports sent from those have
 * arrived by then.
 */
const written = () => new Promise(resolve => setTimeout(resolve))
const calls = (facility: string, name: string) =>
  bench.calls(facility).filter(call => call.name === name)
const lastCall = (facility: string, name: string) => calls(facility, name).at(-1)?.args

beforeEach(() => {
  for (const level of levels) jest.spyOn(console, level).mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

test.each([
  ['the app', Logger],
  ['older parts', DatadogLogger],
])('no request of a failed call reaches a log of %s', async (_name, logger) => {
  const headers = new AxiosHeaders({ Authorization: 'Bearer secret-token' })
  const config = { url: 'https://cloud/remint/v1?eid=secret-token', headers, data: 'secret-token' }
  const response = { status: 401, statusText: '', data: 'secret-token', headers: {}, config }
  // The config hangs on the error three times: directly, under the request and under the response.
  // Serialising the raw error would reveal it, as Axios includes the config in `toJSON`.
  const error = new AxiosError('Refused', 'ERR_BAD_REQUEST', config, { config }, response)
  logger.error('Not signed in', 'AuthStore', error, { error, deep: [{ cause: error, response }] })
  logger.info('Not signed in', { error })
  logger.event('Sign_In', 'AuthStore', { error })
  Logger.logStartOrStopView('Sign in', { message: 'x', errorDetails: error })
  await written()

  const everything = JSON.stringify([
    ...levels.map(lines),
    ...['rum', 'analytics', 'crashReports'].map(facility => bench.calls(facility)),
  ])
  expect(everything).not.toContain('secret-token')
  // Proves that something was logged at all: the path stays, while the query with the token goes.
  expect(everything).toContain('/remint/v1')
  expect(lines('error')[0]?.[1]).toMatchObject({
    error: 'Refused',
    deep: [{ cause: { message: 'Refused', status: 401 }, response: { status: 401 } }],
  })
})
