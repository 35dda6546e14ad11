import { secureStorage, firstStartKey as storageKey } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { proxy, subscribe } from 'valtio'
import { guardedRecord } from '../guardedRecord'
import { isRecord } from '../isRecord'
import { Logger } from '../logging/Logger'

export type GlobalVariables = {
  /** True until a market has been chosen. */
  firstTimeMarketSelection: boolean
  firstTimeOnBoardingScreen: boolean
  /** The regulatory notice has been shown in this run. */
  japanRegulatoryScreen: boolean
  /** Also true while nobody knows. */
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

const record = guardedRecord(storageKey, {
  write: save,
  replace(asksForFace) {
    state.enableBiometricLogin = asksForFace
  },
})

/** What was set before the record could be read, which is newer. */
const changed = new Set<keyof GlobalVariables>()

function change<Name extends keyof GlobalVariables>(name: Name, value: GlobalVariables[Name]) {
  if (!record.isKnown()) changed.add(name)
  state[name] = value
}

/** False while the phone's storage does not answer, or what it gives is damaged. */
export const areGlobalVariablesKnown = record.isKnown

/**
 * All seven fields are stored, an absent text as null. Each change does it by itself; whoever has to
 * know whether they have reached the phone's storage does it once more.
 */
export async function saveGlobalVariables() {
  if (!record.mayWrite()) throw new Error('What the phone has stored is not known yet')
  // This record marks the install as known, so the secrets of an earlier one must be gone before.
  await secureStorage.ready()
  const { branchUrl = null, sponsorId = null } = state
  await storage.setItem(storageKey, JSON.stringify({ ...state, branchUrl, sponsorId }))
}

// The next change writes the whole record again, so a failed write needs no more.
function save() {
  void saveGlobalVariables().catch(() => {})
}
subscribe(state, save)

function parse(text: string | null): Record<string, unknown> | undefined {
  try {
    const stored: unknown = JSON.parse(text ?? '')
    return isRecord(stored) ? stored : undefined
  } catch {
    return undefined
  }
}

/** Without a record the app is new, and has no secrets, unless those of an earlier install were left. */
const areSecretsLeft = async () =>
  (await secureStorage.getItem('identityTokens').catch(() => null)) !== null

let reading = Promise.resolve()

/** Resolves once the phone's storage has answered, at once if it was not asked. */
export const globalVariablesRead = () => reading

/** Takes back what outlives a run; the other fields start anew. */
export function loadGlobalVariablesFromStorage(): Promise<void> {
  reading = load()
  return reading
}

async function load() {
  const answer = record.read()
  state.enableBiometricLogin = true
  const text = await answer
  if (text === null && !(await areSecretsLeft())) {
    take({ enableBiometricLogin: false })
    return saveGlobalVariables().catch(() => {})
  }
  const stored = parse(text)
  if (stored) {
    return take({
      firstTimeMarketSelection: Boolean(stored.firstTimeMarketSelection),
      firstTimeOnBoardingScreen: Boolean(stored.firstTimeOnBoardingScreen),
      enableBiometricLogin: Boolean(stored.enableBiometricLogin),
      sponsorId: (stored.sponsorId ?? undefined) as string | undefined,
      branchUrl: (stored.branchUrl ?? undefined) as string | undefined,
    })
  }
  record.notReadable()
  Logger.error(
    'PELTO::loadGlobalVariablesFromStorage: Error getting global variables from storage',
    'globalStore',
    new Error('What is stored is no record'),
  )
}

function take(stored: Partial<GlobalVariables>) {
  const older = Object.entries(stored).filter(([name]) => !changed.has(name as keyof typeof stored))
  Object.assign(state, Object.fromEntries(older))
  changed.clear()
  record.taken()
}

export const getFirstTimeMarketSelection = () => state.firstTimeMarketSelection
export const setFirstTimeMarketSelection = (value: boolean) =>
  change('firstTimeMarketSelection', value)

export const getFirstTimeOnBoardingScreen = () => state.firstTimeOnBoardingScreen
export const setFirstTimeOnBoardingScreen = (value: boolean) =>
  change('firstTimeOnBoardingScreen', value)

export const getJapanRegulatoryScreen = () => state.japanRegulatoryScreen
export const setJapanRegulatoryScreen = (value: boolean) => change('japanRegulatoryScreen', value)

export const getEnableBiometricLogin = () => state.enableBiometricLogin
export const setEnableBiometricLogin = (value: boolean) => change('enableBiometricLogin', value)

export const getBranchUrl = () => state.branchUrl
export const setBranchUrl = (value: string | undefined) => change('branchUrl', value)

export const getSponsorId = () => state.sponsorId
export const setSponsorId = (value: string | undefined) => change('sponsorId', value)

export const getHostedOktaSignInActive = () => state.hostedOktaSignInActive
export const setHostedOktaSignInActive = (value: boolean) => change('hostedOktaSignInActive', value)
