import { storage } from '@qv/platform/storage'
import {
  getBranchUrl,
  getEnableBiometricLogin,
  getFirstTimeMarketSelection,
  getJapanRegulatoryScreen,
  loadGlobalVariablesFromStorage,
  setEnableBiometricLogin,
  setFirstTimeMarketSelection,
  state,
} from './globalStore'
import { Utils } from './Utils'

const key = 'peltoGlobalVariables'
const stored = async () => JSON.parse((await storage.getItem(key)) ?? 'null')
/** Changes are written together, once the code that made them has ended. */
const written = () => new Promise(resolve => setTimeout(resolve))

const defaults = {
  firstTimeMarketSelection: true,
  firstTimeOnBoardingScreen: true,
  japanRegulatoryScreen: false,
  enableBiometricLogin: false,
  branchUrl: null,
  sponsorId: null,
  hostedOktaSignInActive: false,
}

beforeEach(async () => {
  Object.assign(state, { ...defaults, branchUrl: undefined, sponsorId: undefined })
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

test('keeps the defaults when the stored text is damaged, and mends it with the next change', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await storage.setItem(key, '{"firstTime')
  await loadGlobalVariablesFromStorage()
  expect(getFirstTimeMarketSelection()).toBe(true)
  expect(console.error).toHaveBeenCalledTimes(1)
  setEnableBiometricLogin(true)
  await written()
  expect(getEnableBiometricLogin()).toBe(true)
  expect(await stored()).toEqual({ ...defaults, enableBiometricLogin: true })
})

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
