/*
 * Runs the loggers against a silenced console and the global `bench`, and checks what reaches the
 * console, monitoring, analytics and crash reports. Console lines are written late, so they are
 * read after awaiting `written`, while calls on the bench can be read as soon as a logger returns.
 * The helpers cut off what varies, such as the time, so that lines compare whole.
 */
import { AxiosError, AxiosHeaders } from 'axios'
import { Logger, setUserDD } from '.'
import { Logger as DatadogLogger } from './datadogLogger'

/**
 * `as const` keeps the four names as literal types, which lets `console[level]` type-check.
 */
const levels = ['debug', 'info', 'warn', 'error'] as const

const { bench } = globalThis

/** The console lines so far, without colour, time and level. */
const lines = (level: (typeof levels)[number]) =>
  jest.mocked(console[level]).mock.calls.map(([first, ...rest]) => [
    String(first)
      .replace(/^\S+ [A-Z]+ /, '')
      .replace('\u001b[0m', ''),
    ...rest,
  ])
/**
 * `writeLine` queues its output as a microtask, and microtasks run before a timer fires, so the
 * lines are there once this resolves.
 */
const written = () => new Promise(resolve => setTimeout(resolve))
const calls = (facility: string, name: string) =>
  bench.calls(facility).filter(call => call.name === name)
/**
 * Gives undefined when the facility has no call of that name.
 */
const lastCall = (facility: string, name: string) => calls(facility, name).at(-1)?.args

beforeEach(() => {
  for (const level of levels) jest.spyOn(console, level).mockImplementation(() => {})
})
// Removes the spies, so the next test starts with no lines from this one.
afterEach(() => jest.restoreAllMocks())

test('writes the message alone, or with a copy of its context', async () => {
  Logger.info('Loaded')
  Logger.warn('Loaded late', { seconds: 3 })
  // Still empty, because the line waits for the caller to go on.
  expect(lines('info')).toEqual([])
  await written()
  expect(lines('info')).toEqual([['Loaded']])
  expect(lines('warn')).toEqual([['Loaded late\nAdditional Context:', { seconds: 3 }]])
})

test('an error without a message is named as such on the console and in monitoring', async () => {
  // The empty object has no message, so the fixed text is used, and it replaces the `error` field
  // of the context.
  Logger.error('Not saved', 'CartStore', {}, { error: 'mine', id: 7 })
  // Without a context the fixed text follows the message as a second console value instead.
  Logger.error('Not saved', 'CartStore', undefined)
  await written()
  const noMessage = 'No Message different Error type'
  expect(lines('error')).toEqual([
    ['Not saved\nAdditional Context:', { error: noMessage, id: 7 }],
    ['Not saved', noMessage],
  ])
  // This is the report of the second call: undefined has no stack, and no context was given.
  expect(lastCall('rum', 'reportError')).toEqual([
    {
      message: 'Not saved',
      component: 'CartStore',
      stack: 'No stack different Error type',
      parsedContext: undefined,
      nowDate: expect.any(Date),
    },
  ])
})

test('analytics learns whom something is about, the log does not', async () => {
  // One personal field lies inside `device` and one at the top, to show that the filter works at
  // any depth.
  const context = { device: { id: 7, userId: 'US01004711' }, sapId: 'US01004711' }
  Logger.event('Device_Claimed', 'connections', context)
  Logger.info('Claimed', context)
  Logger.error('Not claimed', 'connections', new Error('Full'), context)
  await written()
  expect(lastCall('analytics', 'logEvent')?.[1]).toMatchObject(context)
  expect(lines('info')[0]?.[1]).toEqual({ device: { id: 7 } })
  expect(lines('error')[0]?.[1]).toEqual({ device: { id: 7 }, error: 'Full' })
  expect(lastCall('rum', 'reportError')?.[0]).toMatchObject({
    parsedContext: { device: { id: 7 } },
  })
  expect(JSON.stringify(lastCall('rum', 'reportError'))).not.toContain('US01004711')
})

test('a context that refers to itself reaches the console and the crash reports only', async () => {
  // Counted first, so the check below holds whatever earlier tests have reported.
  const reports = calls('rum', 'reportError').length
  const context: Record<string, unknown> = { id: 7 }
  // `describeErrorsIn` copes with the loop by reusing its copy, but turning the result into JSON
  // throws. That happens while the monitoring report is built, so only this report is lost.
  context.self = context
  Logger.error('Not saved', 'CartStore', new Error('Full'), context)
  await written()
  expect(lines('error')[0]?.[1]).toMatchObject({ id: 7, error: 'Full' })
  expect(lastCall('crashReports', 'recordError')).toEqual([{ name: 'Error', message: 'Full' }])
  expect(calls('rum', 'reportError')).toHaveLength(reports)
})

test('an event goes to analytics and monitoring, and its parameters win', () => {
  Logger.event('Run_Treatment', undefined, { component: 'Mine', id: 7 })
  // `component` was left undefined in the call, yet 'Mine' stays because the caller's parameters
  // are spread last.
  const params = { component: 'Mine', id: 7, date: expect.any(String) }
  expect(lastCall('analytics', 'logEvent')).toEqual(['Run_Treatment', params])
  expect(lastCall('rum', 'span')).toEqual([
    'Run_Treatment',
    { ...params, 'workflow.name': 'custom', eventType: 'custom', event: 'Run_Treatment' },
  ])
})

// The second and third case hold the same fields in a different order. Only a record whose last
// value is an object has its `params` lifted out.
test.each([
  [{ message: 'started' }, { message: 'started' }],
  [
    { message: 'm', params: { a: 1 } },
    { message: 'm', a: 1 },
  ],
  [
    { params: { a: 1 }, message: 'm' },
    { message: 'm', params: { a: 1 } },
  ],
])('a step with %j is traced with %j', (params, attributes) => {
  Logger.logStartOrStopView('Load config', params)
  expect(lastCall('rum', 'span')).toEqual([
    'Load config',
    { 'workflow.name': 'Load config', ...attributes },
  ])
})

test('nobody signed in leaves no name in monitoring, and the last account in analytics', async () => {
  await setUserDD({ id: '1234', name: 'Ana', email: 'ana@pelto.test', type: 'CUST' })
  await setUserDD({})
  expect(lastCall('rum', 'setGlobalAttributes')).toEqual([
    { 'usr.id': '', 'usr.name': '', 'usr.email': '', 'usr.type': '' },
  ])
  // The second call has no id and so never reaches analytics, which leaves the first id as the
  // only one.
  expect(calls('analytics', 'setUserId').map(call => call.args)).toEqual([['1234']])
})

// Both loggers come from `createLogger` with different sinks, so they must pass the same checks.
test.each([
  ['the app', Logger],
  ['older parts', DatadogLogger],
])('no request of a failed call reaches a log of %s', async (_name, logger) => {
  const headers = new AxiosHeaders({ Authorization: 'Bearer secret-token' })
  // The marker sits in the query, headers and body of the request, and below in the answer too, so
  // a leak from any of them shows.
  const config = { url: 'https://cloud/remint/v1?eid=secret-token', headers, data: 'secret-token' }
  const response = { status: 401, statusText: '', data: 'secret-token', headers: {}, config }
  const error = new AxiosError('Refused', 'ERR_BAD_REQUEST', config, { config }, response)
  // The error goes in as the argument, as a context field and as a nested cause, beside a bare
  // answer, to cover the different ways a request could slip in.
  logger.error('Not signed in', 'AuthStore', error, { error, deep: [{ cause: error, response }] })
  logger.info('Not signed in', { error })
  logger.event('Sign_In', 'AuthStore', { error })
  // Only the app's `Logger` has this function, so it is called on that one in both rounds.
  Logger.logStartOrStopView('Sign in', { message: 'x', errorDetails: error })
  await written()

  const everything = JSON.stringify([
    ...levels.map(lines),
    ...['rum', 'analytics', 'crashReports'].map(facility => bench.calls(facility)),
  ])
  expect(everything).not.toContain('secret-token')
  // The path must survive: the address is cut to '/remint/v1'. This also shows that something was
  // recorded, since the check above would pass on an empty log.
  expect(everything).toContain('/remint/v1')
  // The context's own `error` gives way to the message text, while the nested error becomes a
  // description and the answer keeps its status alone.
  expect(lines('error')[0]?.[1]).toMatchObject({
    error: 'Refused',
    deep: [{ cause: { message: 'Refused', status: 401 }, response: { status: 401 } }],
  })
})
