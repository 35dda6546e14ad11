import {
  setFirstTimeMarketSelection,
  setFirstTimeOnBoardingScreen,
} from '../../globalVariables/globalStore'
import { hasDamagedRecords, renewDamagedRecords } from '../../guardedRecord'
import { currentSession, type Session } from '../session'
import { BIOMETRIC_ERROR, BiometricAuth } from './BiometricAuth'

let proven: Session | undefined

/** Whoever is signed in has shown in this run that it is them: by their face, or by signing in. */
export const isProven = () => proven?.isCurrent() ?? false

function renewRecords(asksForFace: boolean) {
  if (!hasDamagedRecords()) return
  // Whoever has a session has seen the first pages long ago.
  setFirstTimeMarketSelection(false)
  setFirstTimeOnBoardingScreen(false)
  renewDamagedRecords({ asksForFace })
}

export function proveByFace() {
  proven = currentSession()
  renewRecords(true)
}

const withoutSensor: unknown[] = [BIOMETRIC_ERROR.NO_HARDWARE, BIOMETRIC_ERROR.NONE_ENROLLED]

export async function proveBySignIn() {
  proven = currentSession()
  if (!hasDamagedRecords()) return
  // Where no face can be asked for, each start would want another sign-in.
  const { available, error } = await BiometricAuth.isSensorAvailable()
  if (isProven()) renewRecords(available || !withoutSensor.includes(error))
}
