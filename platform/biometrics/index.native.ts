import * as Sensor from 'expo-local-authentication'
import { appState } from '../appState'
import { untilInView } from '../appState/untilInView'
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

/**
 * Android blames its owner, too, when the phone locks or another app comes up. Both then take the app
 * out of view, though perhaps a moment later.
 */
async function isInView() {
  if (appState.current !== 'active') return false
  return new Promise<boolean>(resolve => {
    const leaving = appState.onChange(() => resolve(false))
    setTimeout(() => {
      leaving.remove()
      resolve(true)
    }, 500)
  })
}

/** Resolves when the app has left the view and has been back for a while. */
function followReturn() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let stop = () => {}
  const isBack = new Promise<undefined>(resolve => {
    const changes = appState.onChange(state => {
      clearTimeout(timer)
      if (state === 'active') timer = setTimeout(() => resolve(undefined), 1000)
    })
    stop = () => {
      clearTimeout(timer)
      changes.remove()
    }
  })
  return { isBack, stop }
}

/**
 * Nobody can be asked while the app is out of view: an iPhone refuses, and Android neither asks nor
 * answers, and then refuses every later question. It may also leave in the moment before the question.
 */
async function ask(options: Sensor.LocalAuthenticationOptions) {
  for (;;) {
    await untilInView()
    if (phone.platform === 'ios') return Sensor.authenticateAsync(options)
    const { isBack, stop } = followReturn()
    const answer = await Promise.race([Sensor.authenticateAsync(options), isBack]).finally(stop)
    if (answer) return answer
    await Sensor.cancelAuthenticate()
    // Should a question be there after all, the next one would be swallowed until it has gone.
    await new Promise(resolve => setTimeout(resolve, 500))
  }
}

async function simplePrompt(options: PromptOptions): Promise<PromptResult> {
  const answer = await ask({
    promptMessage: options.promptMessage,
    cancelLabel: options.cancelButtonText,
    // The phone's passcode does not stand in for the sensor, so there is no button for it either.
    disableDeviceFallback: true,
    fallbackLabel: '',
  })
  if (answer.success) return { success: true }
  if (answer.error === 'lockout') throw new Error(lockedOut)
  if (answer.error === 'not_available') throw new Error(errors.denied)
  if (answer.error !== 'user_cancel') return { success: false, error: answer.error }
  const isUser = phone.platform === 'ios' || (await isInView())
  return { success: false, error: isUser ? userCancellation : 'system_cancel' }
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
