/** @jest-environment ./testing/testEnvironment.cjs */

import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { renderHook } from '@testing-library/react'
import { getStack } from './contentStack'
import { getString, initStrings, loadMissingStrings, useStringsStore } from './stringsStore'
import { usePsvLabel } from './usePsvLabel'

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await shopIn(sandbox.origin, 'US')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Country and environment stay the same by default, so two loads differ in language alone, which
 * is enough for the store to treat the second as a new place.
 */
const load = (language: string, country = 'US') => initStrings(country, language, 'prod')

test('says everything in the language that was chosen last', async () => {
  await sandbox.control('faults', {
    path: '/cms/v3/content_types/cart_general',
    delay: 200,
    times: 1,
  })
  // Both loads begin before either answer is in, so the second one decides which place is asked
  // for. The Spanish load finds that out after its answers and leaves without writing.
  await Promise.all([load('es'), load('zh-chs')])
  expect(getString('general', 'cartHeader')).toBe('购物车')
  expect(useStringsStore.getState().zrm).toEqual(useStringsStore.getState().subscription)
})

test('keeps a text over a failure, but not in another language', async () => {
  await load('en')
  await sandbox.control('faults', { path: '/cms/v3/content_types/cart_general', status: 503 })
  // The same place again: the failed section is neither new nor missing, so the store holds on to
  // its old text.
  await load('en')
  expect(getString('general', 'cartHeader')).toBe('Cart')
  await load('es')
  // `cartHeader` has no built-in text, so nothing stands in for it after a change of language,
  // whereas `showMoreResults` below has one.
  expect(getString('general', 'cartHeader')).toBeUndefined()
  expect(getString('search', 'showMoreResults')).toEqual(expect.any(String))
})

test('asks once more for the texts that have not come, and for no others', async () => {
  const general = '/cms/v3/content_types/cart_general_strings'
  await sandbox.control('faults', { path: general, status: 503, times: 1 })
  await load('de')
  expect(getString('general', 'cartHeader')).toBeUndefined()
  await loadMissingStrings()
  expect(getString('general', 'cartHeader')).toBe('Warenkorb')
  await loadMissingStrings()
  // One request comes from `load` and one from the first retry. The second retry finds nothing
  // missing and sends none.
  expect(await sandbox.requests(general)).toHaveLength(2)
})

test.each([
  [undefined, 'psvCust'],
  ['PREF', 'psvPfc'],
  ['DIST', 'psvDist'],
])('calls the points of a person of type %s by their name', (beType, key) => {
  // Each text equals its own key, so the result shows which key the hook has read.
  useStringsStore.setState({
    general: { psvCust: 'psvCust', psvPfc: 'psvPfc', psvDist: 'psvDist' },
  })
  useAuthStore.setState({ user: { user_profile: { beType: beType as 'DIST' } } })
  expect(renderHook(usePsvLabel).result.current).toBe(key)
})

test('lays the texts of a market over those of the language alone', async () => {
  const entry = (locale: string, fields: object) =>
    sandbox.control('content', { type: 'all_cart_loyalty_strings', locale, entry: fields })
  await entry('id-id', { note_1: 'umum', inner_group: [{ a_b: 'umum' }] })
  await entry('ID-id', { note_1: 'pasar' })
  const question = {
    contentTypeUIDs: ['cart_loyalty_strings', 'unknown'],
    country: 'ID',
    language: 'in',
  }
  const entries = await getStack('prod').getSingletonEntries({
    ...question,
    mergeWithFallback: true,
  })
  // `in` is asked for as `id`, giving the locales `id-id` and `ID-id`. The market's `note1` wins,
  // while the group that only the language has stays, with its keys converted inside the list too.
  // The unknown type gives an empty entry, not undefined.
  expect(entries).toEqual([{ note1: 'pasar', innerGroup: [{ aB: 'umum' }] }, {}])
})
