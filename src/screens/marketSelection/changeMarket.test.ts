/** @jest-environment ./testing/testEnvironment.cjs */
import { privacyCenter } from '@qv/services/agreements/privacyCenter'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { getCommonStrings, setCommonStrings } from '@qv/services/cms/commonStrings'
import { getLocalization } from '@qv/services/localization/localization'
import { readTestContent } from '@qv/testing/readTestContent'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { changeMarket } from './changeMarket'

/**
 * Path prefixes by which the sandbox's recorded requests are picked out, and under which faults
 * are set.
 */
const agreements = '/cloud/privacy-center-api'
const content = '/cms'

let sandbox: TestSandbox

const breakDown = (path: string, contains?: string) =>
  sandbox.control('faults', { path, contains, status: 500 })

/**
 * The first argument of a recorded call is the event's name, the second its group and the third
 * its parameters.
 */
const marketEvents = () =>
  bench
    .calls('analytics')
    .map(({ args }) => args)
    .filter(([name]) => name === 'MarketSelection_Change_Market')

beforeEach(async () => {
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  // Emptied, so that a text found afterwards must have come with the change under test.
  setCommonStrings({})
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('another country brings its language, its texts and its agreements', async () => {
  await changeMarket({ country: 'CA', language: 'fr' }, cmsClient)
  expect(getLocalization()).toBe('fr_CA')
  expect(getCommonStrings().cancel).toBe('Annuler')
  // An array in `toMatchObject` must also match in length, so this means exactly one request.
  expect(await sandbox.requests(agreements)).toMatchObject([
    { path: expect.stringMatching('anonymous/CA') },
  ])
  expect(marketEvents()).toMatchObject([
    [expect.anything(), { account_id: 'anonymous', market: 'CA_fr' }],
  ])
})

test('another language in the same country leaves the agreements alone', async () => {
  await changeMarket({ country: 'US', language: 'es' }, cmsClient)
  expect(getCommonStrings().cancel).toBe('Cancelar')
  // The country stays US, so `countryChanged` is false and `loadAgreements` is not called.
  expect(await sandbox.requests(agreements)).toEqual([])
  expect(marketEvents()).toHaveLength(1)
})

test('texts that come once another language was chosen are not shown', async () => {
  await sandbox.control('faults', { path: content, contains: 'CA-fr', delay: 300 })
  const french = changeMarket({ country: 'CA', language: 'fr' }, cmsClient)
  // Once the shared strings, error texts and maintenance times are asked for, the French locale is
  // stored and its answers are under way. Only then can the next choice overtake them.
  await waitFor(async () => expect(await sandbox.requests(content)).toHaveLength(3))
  await changeMarket({ country: 'US', language: 'en' }, cmsClient)
  await french
  expect(getCommonStrings().cancel).toBe('Cancel')
})

test('agreements that cannot be loaded do not hold up the change, and the terms are due', async () => {
  const { usePrivacyCenterStore } = privacyCenter
  // Starts as false, so that the true at the end can only come from the failed loading.
  usePrivacyCenterStore.getState().updateShowPeltoAgreement(false)
  await breakDown(agreements)
  await changeMarket({ country: 'CA', language: 'fr' }, cmsClient)
  expect(getLocalization()).toBe('fr_CA')
  // The event is logged after both loads have succeeded, so a failure of the agreements leaves it
  // out.
  expect(marketEvents()).toEqual([])
  expect(usePrivacyCenterStore.getState().showPeltoAgreement).toBe(true)
  // Shared strings, the texts of the error page, and the times of maintenance.
  expect(await sandbox.requests(content)).toHaveLength(3)
})

test('the change ends where the error texts cannot be loaded', async () => {
  await breakDown(content, 'all_pelto_error_page')
  await expect(changeMarket({ country: 'CA', language: 'fr' }, cmsClient)).rejects.toThrow()
  // The locale is stored before anything is loaded, so it stays although the change rejects.
  expect(getLocalization()).toBe('fr_CA')
})
