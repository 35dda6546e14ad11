/*
 * Checks how the global variables are taken from the phone's storage and written back, above all
 * while the stored record is unread or damaged. In that time the biometric login counts as wanted
 * and nothing is written over the record. The tests share one state object and one storage key, so
 * they reset the state and wait for its write before they go on. The last cases check
 * Utils.isEmpty.
 */
import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { renewDamagedRecords } from '../guardedRecord'
import {
  getBranchUrl,
  getEnableBiometricLogin,
  getFirstTimeMarketSelection,
  getJapanRegulatoryScreen,
  loadGlobalVariablesFromStorage,
  saveGlobalVariables,
  setBranchUrl,
  setFirstTimeMarketSelection,
  state,
} from './globalStore'
import { Utils } from './Utils'

const key = 'peltoGlobalVariables'
const stored = async () => JSON.parse((await storage.getItem(key)) ?? 'null')
/** Changes are written together, once the code that made them has ended. */
const written = () => new Promise(resolve => setTimeout(resolve))

/**
 * The fields as they are stored: the two absent texts are null here, since JSON would drop
 * undefined, but undefined in the state itself.
 */
const defaults = {
  firstTimeMarketSelection: true,
  firstTimeOnBoardingScreen: true,
  japanRegulatoryScreen: false,
  enableBiometricLogin: false,
  branchUrl: null,
  sponsorId: null,
  hostedOktaSignInActive: false,
}

afterEach(() => jest.restoreAllMocks())
beforeEach(async () => {
  Object.assign(state, { ...defaults, branchUrl: undefined, sponsorId: undefined })
  // The reset is a change too and may cause a write. Waiting here keeps that from landing on what
  // a test stores next.
  await written()
})

test('writes all seven fields at the first start and after each change', async () => {
  await storage.removeItem(key)
  await loadGlobalVariablesFromStorage()
  expect(await stored()).toEqual(defaults)
  setFirstTimeMarketSelection(false)
  await written()
  expect(await stored()).toEqual({ ...defaults, firstTimeMarketSelection: false })
})

// The stored japanRegulatoryScreen is true but is not among the fields taken back, so it stays
// false and is written as false.
test('takes back what outlives a run and starts the rest anew', async () => {
  const last = { ...defaults, firstTimeMarketSelection: false, branchUrl: 'https://pelto/1' }
  await storage.setItem(key, JSON.stringify({ ...last, japanRegulatoryScreen: true }))
  await loadGlobalVariablesFromStorage()
  await written()
  expect(getFirstTimeMarketSelection()).toBe(false)
  expect(getBranchUrl()).toBe('https://pelto/1')
  expect(getJapanRegulatoryScreen()).toBe(false)
  expect(await stored()).toEqual(last)
})

const last = {
  ...defaults,
  firstTimeMarketSelection: false,
  enableBiometricLogin: true,
  sponsorId: 'A1',
}

test('while the phone does not say what is stored, a face is asked for, and nothing is written', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await storage.setItem(key, JSON.stringify(last))
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce(new Error('locked'))
  const loaded = loadGlobalVariablesFromStorage()
  // Checked without awaiting the load: the field turns true before the storage has answered.
  expect(getEnableBiometricLogin()).toBe(true)
  setBranchUrl('https://pelto/2')
  await written()
  await expect(saveGlobalVariables()).rejects.toThrow('not known')
  expect(await stored()).toEqual(last)

  // The link was set before the record was read, so it outranks the stored one, while the other
  // fields come from the record.
  await loaded
  await written()
  expect(await stored()).toEqual({ ...last, branchUrl: 'https://pelto/2' })
})

test.each([
  ['a face', true],
  ['a sign-out', false],
])('a damaged record counts as a wish for a face, and is written anew after %s', async (...it) => {
  const [, asksForFace] = it
  jest.spyOn(console, 'error').mockImplementation(() => {})
  // A text that is cut off cannot be parsed, while 'null' can be but is no record. Both count as
  // damaged.
  for (const damaged of ['{"firstTime', '', 'null']) {
    await storage.setItem(key, damaged)
    await loadGlobalVariablesFromStorage()
    expect(getEnableBiometricLogin()).toBe(true)
    setFirstTimeMarketSelection(false)
    await written()
    expect(await storage.getItem(key)).toBe(damaged)
    // Ends the wait: the choice of market made in the meantime is kept, and the biometric login
    // becomes what asksForFace says.
    renewDamagedRecords({ asksForFace })
    await written()
    expect(await stored()).toMatchObject({
      firstTimeMarketSelection: false,
      enableBiometricLogin: asksForFace,
    })
  }
})

test('tokens without any record wait for a face: they may be those of an earlier install', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await secureStorage.setItem('identityTokens', '{}')
  await storage.removeItem(key)
  await loadGlobalVariablesFromStorage()
  expect(getEnableBiometricLogin()).toBe(true)
  // The storage and the record outlive this test, so the tokens are removed and the damaged mark
  // is cleared for the next one.
  await secureStorage.removeItem('identityTokens')
  renewDamagedRecords({ asksForFace: false })
})

// A key counts even if its value is undefined. A Date has no keys of its own either, but it is no
// plain record and so is not empty.
test.each([
  [undefined, true],
  ['', true],
  [[], true],
  [{}, true],
  [{ a: undefined }, false],
  [0, false],
  [new Date(), false],
])('isEmpty of %j is %s', (value, empty) => {
  expect(Utils.isEmpty(value)).toBe(empty)
})
