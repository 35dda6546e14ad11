import * as Sensor from 'expo-local-authentication'
import { phone } from '../phone'
import type { Biometrics, PromptOptions, PromptResult, SensorCheck } from './contract'
import { lockedOut, sensorErrors, userCancellation } from './sensorErrors'

export type { Biometrics, PromptOptions, PromptResult, SensorCheck } from './contract'

const errors = sensorErrors[phone.platform]

async function biometryType(): Promise<string | undefined> {
  const types = await Sensor.supportedAuthenticationTypesAsync()
  if (types.length === 0) return undefined
  if (phone.platform === 'android') return 'Biometrics'
  return types.includes(Sensor.AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID'
}

async function isSensorAvailable(): Promise<SensorCheck> {
  const type = await biometryType()
  if (!(await Sensor.hasHardwareAsync())) {
    // iOS names the kind of a sensor that the user has denied to the app.
    return { available: false, error: type ? errors.denied : errors.noHardware }
  }
  if (!(await Sensor.isEnrolledAsync())) return { available: false, error: errors.noneEnrolled }
  return { available: true, biometryType: type }
}

async function simplePrompt(options: PromptOptions): Promise<PromptResult> {
  const answer = await Sensor.authenticateAsync({
    promptMessage: options.promptMessage,
    cancelLabel: options.cancelButtonText,
    // The phone's passcode does not stand in for the sensor, so there is no button for it either.
    disableDeviceFallback: true,
    fallbackLabel: '',
  })
  if (answer.success) return { success: true }
  if (answer.error === 'lockout') throw new Error(lockedOut)
  if (answer.error === 'not_available') throw new Error(errors.denied)
  return {
    success: false,
    error: answer.error === 'user_cancel' ? userCancellation : answer.error,
  }
}

async function withoutKeys(): Promise<never> {
  throw new Error('Keys behind the sensor need a native module that the app does not have yet')
}

export const biometrics: Biometrics = {
  isSensorAvailable,
  simplePrompt,
  createKeys: withoutKeys,
  biometricKeysExist: async () => ({ keysExist: false }),
  createSignature: withoutKeys,
}
