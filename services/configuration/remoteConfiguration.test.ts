import { playServer } from '@qv/testing/playServer'
import { settings } from '../settings'
import {
  clearConfigCache,
  clearConfigurationOverrides,
  getConfiguration,
  getPartialConfig,
  overrideConfigurationProperty,
} from './remoteConfiguration'

const us = { country: 'US', environment: 'prod', clientId: 'client-1' }
const service = `${settings.gateways.prod}/contentstack-configuration/v1`

/** Answers with whatever maps a request asks for. */
const playMaps = () =>
  playServer(({ url, body }) => {
    const names = url.endsWith('/maps')
      ? (body as { configMaps: string[] }).configMaps
      : [url.slice(service.length).split('/')[1] ?? '']
    return { data: Object.fromEntries(names.map(name => [name, { name }])) }
  })

beforeEach(clearConfigCache)
afterEach(() => jest.useRealTimers())

test('asks for one map by its address and for several in one request', async () => {
  const sent = playMaps()
  await getConfiguration(['Cart'], { ...us, shoppingContext: 'gift' })
  const maps = await getConfiguration(['Pelto', 'Cart', 'Url'], us)

  expect(sent.map(({ method, url, body }) => ({ method, url, body }))).toEqual([
    { method: 'get', url: `${service}/Cart/US/gift`, body: undefined },
    { method: 'put', url: `${service}/maps`, body: { market: 'US', configMaps: ['Pelto', 'Url'] } },
  ])
  expect(sent.every(({ headers }) => headers.client_id === 'client-1')).toBe(true)
  expect(maps).toEqual({ Cart: { name: 'Cart' }, Pelto: { name: 'Pelto' }, Url: { name: 'Url' } })
})

test('two loads of one map at once send one request', async () => {
  const sent = playMaps()
  const both = await Promise.all([getConfiguration(['Cart'], us), getConfiguration(['Cart'], us)])
  expect(both).toEqual([{ Cart: { name: 'Cart' } }, { Cart: { name: 'Cart' } }])
  expect(sent).toHaveLength(1)
})

test('a load that waits for one that fails sends its own request', async () => {
  const statuses = [500, 200]
  const sent = playServer(() => ({ status: statuses.shift(), data: { Cart: { a: 1 } } }))
  const results = await Promise.allSettled([
    getConfiguration(['Cart'], us),
    getConfiguration(['Cart'], us),
  ])
  expect(results).toMatchObject([
    { status: 'rejected', reason: { kind: 'broken', status: 500 } },
    { status: 'fulfilled', value: { Cart: { a: 1 } } },
  ])
  expect(sent).toHaveLength(2)
})

test('a call without a country fails and holds up nobody', async () => {
  playMaps()
  await expect(getConfiguration(['Cart'], {})).rejects.toThrow('No runConfig is set')
  await expect(getConfiguration(['Cart'], us)).resolves.toEqual({ Cart: { name: 'Cart' } })
})

test('a map is kept for two minutes, however often it is read', async () => {
  jest.useFakeTimers()
  const sent = playMaps()
  await getConfiguration(['Cart'], us)
  jest.advanceTimersByTime(120000)
  await getConfiguration(['Cart'], us)
  expect(sent).toHaveLength(1)
  jest.advanceTimersByTime(1)
  await getConfiguration(['Cart'], us)
  expect(sent).toHaveLength(2)
})

test('overrides lie over what the service sends, and not in the memory', async () => {
  playMaps()
  overrideConfigurationProperty({
    configMap: 'Cart',
    configMapProperty: 'limit',
    country: 'US',
    value: 5,
  })
  await expect(getConfiguration(['Cart'], us)).resolves.toEqual({
    Cart: { name: 'Cart', limit: 5 },
  })
  clearConfigurationOverrides()
  await expect(getConfiguration(['Cart'], us)).resolves.toEqual({ Cart: { name: 'Cart' } })
})

test('chosen fields are asked for in one query', async () => {
  const answers = [{ data: { configMaps: { Cart: { a: 1 } } } }, { errors: [{ message: 'no' }] }]
  const sent = playServer(() => ({ data: answers.shift() }))
  await expect(getPartialConfig({ Cart: ['a', 'b'], Checkout: ['c'] }, us)).resolves.toEqual({
    Cart: { a: 1 },
  })
  const body = sent[0]?.body as { query: string; variables: object }
  expect(body.query).toContain('{Cart { a,b }Checkout { c }}')
  expect(body.variables).toEqual({ configMaps: ['Cart', 'Checkout'], country: 'US' })
  await expect(getPartialConfig({ Cart: ['a'] }, us)).resolves.toEqual({})
})
