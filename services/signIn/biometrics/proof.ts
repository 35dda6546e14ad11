import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
  setFirstTimeMarketSelection,
  setFirstTimeOnBoardingScreen,
} from '../../globalVariables/globalStore'
import { hasDamagedRecords, renewDamagedRecords } from '../../guardedRecord'
import { currentSession, type Session } from '../session'

let proven: Session | undefined

/** Whoever is signed in has shown that it is them, since they were last asked: by their face, or by signing in. */
export const isProven = () => proven?.isCurrent() ?? false

export const askForProof = () => {
  proven = undefined
}

/** For somebody who has a session, or has just ended theirs. */
export function renewRecords(asksForFace: boolean) {
  if (!hasDamagedRecords()) return
  // They have seen the first pages long ago.
  setFirstTimeMarketSelection(false)
  setFirstTimeOnBoardingScreen(false)
  renewDamagedRecords({ asksForFace })
}

export function proveByFace() {
  proven = currentSession()
  renewRecords(true)
}

/** False where the phone has none, or knows no face or finger; one that is only blocked still counts. */
async function hasSensor(): Promise<boolean> {
  const { BIOMETRIC_ERROR, BiometricAuth } = await import('./BiometricAuth')
  const { available, error } = await BiometricAuth.isSensorAvailable()
  const missing: unknown[] = [BIOMETRIC_ERROR.NO_HARDWARE, BIOMETRIC_ERROR.NONE_ENROLLED]
  return available || !missing.includes(error)
}

let isNew = false

/** For a sign-in that has ended only as the app started, where no page waits for it */
export function proveAtStart() {
  isNew = true
  return proveBySignIn()
}

/** Whether the first page may open without a face. Says so once: later first pages ask again. */
export function takeProofOfStart(): boolean {
  const mayOpen = isNew && isProven()
  isNew = false
  return mayOpen
}

export async function proveBySignIn() {
  proven = currentSession()
  if (!getEnableBiometricLogin() && !hasDamagedRecords()) return
  const asksForFace = await hasSensor().catch(() => true)
  if (!isProven()) return
  // Nobody could pass the sensor, so each start would want another sign-in.
  if (!asksForFace) setEnableBiometricLogin(false)
  renewRecords(asksForFace)
}
