/*
 * Plays biometric prompts from the state in `outside.biometrics` and hands all key work to
 * `browserKeys`. The state is read afresh at each call, so a change there shows at the next one.
 * Signing goes through the same prompt and reaches the key only after a success.
 */
import { record } from '../bench/hub'
import { outside } from '../bench/outside'
import { phone } from '../phone'
import { browserKeys } from './browserKeys'
import type { Biometrics, PromptOptions, PromptResult } from './contract'
import { lockedOut, sensorErrors, userCancellation } from './sensorErrors'

export type { Biometrics, PromptOptions, PromptResult, SensorCheck } from './contract'

async function prompt(options: PromptOptions): Promise<PromptResult> {
  record('biometrics', 'prompt', options)
  const { available, next } = outside.biometrics.value
  // An unusable sensor and a lockout reject, while a cancelled or failed prompt resolves with
  // `success: false`. Callers have to handle both ways.
  if (!available) throw new Error(sensorError())
  if (next === 'lockout') throw new Error(lockedOut)
  if (next === 'cancel') return { success: false, error: userCancellation }
  if (next === 'fail') return { success: false, error: 'authentication_failed' }
  return { success: true }
}

const sensorError = () =>
  outside.biometrics.value.error ?? sensorErrors[phone.platform].noneEnrolled

/** Plays the sensor and the user in front of it, as set through `bench`. */
export const biometrics: Biometrics = {
  async isSensorAvailable() {
    const { available, type } = outside.biometrics.value
    if (!available) return { available, error: sensorError() }
    return { available, biometryType: phone.platform === 'android' ? 'Biometrics' : type }
  },
  simplePrompt: prompt,
  createKeys: async () => ({ publicKey: await browserKeys.create() }),
  biometricKeysExist: async () => ({ keysExist: await browserKeys.exist() }),
  async createSignature({ payload, ...options }) {
    // The payload is split off first, so the recorded prompt options do not hold it. If the prompt
    // rejects, so does this, and nothing is signed.
    const answer = await prompt(options)
    return answer.success ? { success: true, signature: await browserKeys.sign(payload) } : answer
  },
}
