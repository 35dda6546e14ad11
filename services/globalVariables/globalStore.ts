import { secureStorage, firstStartKey as storageKey } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { proxy, subscribe } from 'valtio'
import { Logger } from '../logging/Logger'

export type GlobalVariables = {
  /** True until a market has been chosen. */
  firstTimeMarketSelection: boolean
  firstTimeOnBoardingScreen: boolean
  /** The regulatory notice has been shown in this run. */
  japanRegulatoryScreen: boolean
  enableBiometricLogin: boolean
  /** The link that referred the person to the app. */
  branchUrl: string | undefined
  sponsorId: string | undefined
  /** The provider's sign-in page is open, so a return to the foreground is no fresh start. */
  hostedOktaSignInActive: boolean
}

export const state = proxy<GlobalVariables>({
  firstTimeMarketSelection: true,
  firstTimeOnBoardingScreen: true,
  japanRegulatoryScreen: false,
  enableBiometricLogin: false,
  branchUrl: undefined,
  sponsorId: undefined,
  hostedOktaSignInActive: false,
})

/**
 * All seven fields are stored, an absent text as null. Each change does it by itself; whoever has to
 * know whether they have reached the phone's storage does it once more.
 */
export async function saveGlobalVariables() {
  // This record marks the install as known, so the secrets of an earlier one must be gone before.
  await secureStorage.ready()
  const { branchUrl = null, sponsorId = null } = state
  await storage.setItem(storageKey, JSON.stringify({ ...state, branchUrl, sponsorId }))
}

// The next change writes the whole record again, so a failed write needs no more.
subscribe(state, () => void saveGlobalVariables().catch(() => {}))

/** Takes back what outlives a run; the other fields start anew. */
export async function loadGlobalVariablesFromStorage() {
  try {
    const text = await storage.getItem(storageKey)
    if (!text) return await saveGlobalVariables()
    const stored = JSON.parse(text)
    state.firstTimeMarketSelection = Boolean(stored.firstTimeMarketSelection)
    state.firstTimeOnBoardingScreen = Boolean(stored.firstTimeOnBoardingScreen)
    state.enableBiometricLogin = Boolean(stored.enableBiometricLogin)
    state.sponsorId = stored.sponsorId ?? undefined
    state.branchUrl = stored.branchUrl ?? undefined
  } catch (error) {
    Logger.error(
      'PELTO::loadGlobalVariablesFromStorage: Error getting global variables from storage',
      'globalStore',
      error,
    )
  }
}

export const getFirstTimeMarketSelection = () => state.firstTimeMarketSelection
export const setFirstTimeMarketSelection = (value: boolean) => {
  state.firstTimeMarketSelection = value
}

export const getFirstTimeOnBoardingScreen = () => state.firstTimeOnBoardingScreen
export const setFirstTimeOnBoardingScreen = (value: boolean) => {
  state.firstTimeOnBoardingScreen = value
}

export const getJapanRegulatoryScreen = () => state.japanRegulatoryScreen
export const setJapanRegulatoryScreen = (value: boolean) => {
  state.japanRegulatoryScreen = value
}

export const getEnableBiometricLogin = () => state.enableBiometricLogin
export const setEnableBiometricLogin = (value: boolean) => {
  state.enableBiometricLogin = value
}

export const getBranchUrl = () => state.branchUrl
export const setBranchUrl = (value: string | undefined) => {
  state.branchUrl = value
}

export const getSponsorId = () => state.sponsorId
export const setSponsorId = (value: string | undefined) => {
  state.sponsorId = value
}

export const getHostedOktaSignInActive = () => state.hostedOktaSignInActive
export const setHostedOktaSignInActive = (value: boolean) => {
  state.hostedOktaSignInActive = value
}
