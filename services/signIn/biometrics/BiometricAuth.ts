/*
 * Wraps the platform's biometric module and turns the failures of its sensor check and its prompt
 * into BIOMETRIC_ERROR codes. Two phrase tables map message texts to codes, and classify looks a
 * text up in them. The prompt runs the sensor check first, so nobody is asked when that finds no
 * usable sensor. A refusal comes as a rejected PromptResult, while a cancelled prompt resolves
 * with an error code, so callers have to handle both ways.
 */
import {
  biometrics,
  type PromptOptions,
  type PromptResult,
  type SensorCheck,
} from '@qv/platform/biometrics'
import { phone } from '@qv/platform/phone'
import { describeError } from '../../logging/describeError'

/** Why a person could not be asked for their face or finger. Android's own errors have these names. */
export const BIOMETRIC_ERROR = {
  NONE_ENROLLED: 'BIOMETRIC_ERROR_NONE_ENROLLED',
  NO_HARDWARE: 'BIOMETRIC_ERROR_NO_HARDWARE',
  HW_UNAVAILABLE: 'BIOMETRIC_ERROR_HW_UNAVAILABLE',
  TRY_LIMIT_EXCEEDED: 'BIOMETRIC_ERROR_TRY_LIMIT_EXCEEDED',
  FEATURE_NOT_SUPPORTED: 'BIOMETRIC_ERROR_FEATURE_NOT_SUPPORTED',
  PERMISSION_DENIED: 'BIOMETRIC_ERROR_PERMISSION_DENIED',
  USER_CANCELLATION: 'BIOMETRIC_ERROR_USER_CANCELLATION',
} as const
export type BIOMETRIC_ERROR = (typeof BIOMETRIC_ERROR)[keyof typeof BIOMETRIC_ERROR]

type Phrases = readonly (readonly [phrase: string, error: BIOMETRIC_ERROR])[]

/** How iOS says why its sensor is not available. */
const sensorPhrases: Phrases = [
  ['Application retry limit exceeded.', BIOMETRIC_ERROR.TRY_LIMIT_EXCEEDED],
  ['No identities are enrolled.', BIOMETRIC_ERROR.NONE_ENROLLED],
  ['User has denied the use of biometry for this app.', BIOMETRIC_ERROR.PERMISSION_DENIED],
  ['Biometry is not available on this device.', BIOMETRIC_ERROR.NO_HARDWARE],
]

const promptPhrases: Phrases = [
  ['denied', BIOMETRIC_ERROR.PERMISSION_DENIED],
  ['limit exceeded.', BIOMETRIC_ERROR.TRY_LIMIT_EXCEEDED],
  ['Too many attempts', BIOMETRIC_ERROR.TRY_LIMIT_EXCEEDED],
]

/**
 * Takes the first phrase found anywhere in the text, case included, so the order of a table
 * decides: with promptPhrases, a message holding both 'denied' and 'limit exceeded.' becomes
 * PERMISSION_DENIED. No text or no match gives otherwise.
 */
const classify = (text: string | undefined, phrases: Phrases, otherwise: BIOMETRIC_ERROR) =>
  phrases.find(([phrase]) => text?.includes(phrase))?.[1] ?? otherwise

async function isSensorAvailable(): Promise<SensorCheck> {
  const check = await biometrics.isSensorAvailable()
  console.log('Biometric:isSensorAvailable ==>', check)
  if (check.available || phone.platform !== 'ios') return check
  const error = classify(check.error, sensorPhrases, BIOMETRIC_ERROR.HW_UNAVAILABLE)
  return { ...check, error }
}

/** Rejects with a result, not with an error, when the person could not be asked. */
async function simplePrompt(options: PromptOptions): Promise<PromptResult> {
  const refuse = (error: BIOMETRIC_ERROR) => Promise.reject<PromptResult>({ success: false, error })
  let result: PromptResult
  try {
    const { available } = await isSensorAvailable()
    // Returned without await, so this rejection passes by the catch below; awaited, it would be
    // classified a second time as if the platform had thrown it.
    if (!available) return refuse(BIOMETRIC_ERROR.NONE_ENROLLED)
    result = await biometrics.simplePrompt(options)
  } catch (error) {
    const { message } = describeError(error)
    return refuse(classify(message, promptPhrases, BIOMETRIC_ERROR.NO_HARDWARE))
  }
  console.log('Biometric:simplePrompt ==>', result)
  // A cancelled prompt resolves, it does not throw. The code set below is what usePresignInStore
  // looks up among its endings to sign out.
  if (result.error !== 'User cancellation') return result
  return { ...result, error: BIOMETRIC_ERROR.USER_CANCELLATION }
}

/** The phone's sensor, with its failures told apart in the same way on every phone. */
export const BiometricAuth = {
  isSensorAvailable,
  simplePrompt,
  async createKeys() {
    await biometrics.createKeys()
  },
  async biometricKeysExist() {
    await biometrics.biometricKeysExist()
  },
  async createSignature(options: PromptOptions & { payload: string }) {
    await biometrics.createSignature(options)
  },
}
