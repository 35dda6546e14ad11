import { appState } from '@qv/platform/appState'
import { shallow } from 'zustand/shallow'
import { useConfigurationStore } from '../configuration/configurationStore'
import { createRetry } from '../createRetry'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { useLocalizationStore } from '../localization/localizationStore'
import { describeError } from '../logging/describeError'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'
import { findBuyer } from './buyer'

type CartFollower = {
  /** A text that changes when the same person gets another cart, as with the market */
  nameCart: () => string
  /** Called as soon as that text changes, before the other cart has come */
  forget: () => void
  /** When one of these changes, the cart is synchronised anew. */
  readInputs: () => unknown[]
  synchronise: () => Promise<void>
  /** Whether the last answer about what is in the cart failed to come */
  isMissing: () => boolean
  /** Another try to get it */
  readAgain: () => Promise<void>
  inTurn: <T>(job: () => Promise<T>) => Promise<T>
}

/**
 * Synchronises a cart now, and whenever it may be another one: somebody else buys, or elsewhere.
 * Changes that come together lead to one synchronisation. A cart that could not be had is read again
 * after a while, and when the person comes back to the app.
 */
export function followBuyer(follower: CartFollower): () => void {
  const { nameCart, forget, synchronise, isMissing, readAgain, inTurn } = follower
  let known: unknown[] = []
  let isWaiting = false
  const retry = createRetry(tryAgain)
  let isOver = false
  // Nothing is forgotten at the start: a screen may show this cart already.
  let shown = nameCart()

  function readInputs() {
    const { isAuthenticated, user } = useAuthStore.getState()
    const person = [currentSession().number, isAuthenticated, user?.user_profile?.sapId]
    return [...person, ...follower.readInputs()]
  }
  async function run(job: () => Promise<void>) {
    await inTurn(job).catch((error: unknown) =>
      console.error('The cart was not loaded', describeError(error)),
    )
    if (isMissing() && !isOver) retry.wait()
    else retry.end()
  }
  function tryAgain() {
    // In the background it waits: `appState.onChange` tries again when the person comes back.
    if (!isMissing() || appState.current !== 'active') return
    void run(async () => {
      if (isMissing()) await readAgain()
    })
  }
  async function catchUp() {
    isWaiting = false
    // This can renew the sign-in, which is one of the inputs.
    await findBuyer()
    const inputs = readInputs()
    if (shallow(inputs, known)) return
    known = inputs
    await synchronise()
  }
  function check() {
    const name = nameCart()
    if (name !== shown) forget()
    shown = name
    if (isWaiting || shallow(known, readInputs())) return
    isWaiting = true
    void run(catchUp)
  }
  const ends = [
    useConfigurationStore.subscribe(check),
    useLocalizationStore.subscribe(check),
    useFeatureFlagStore.subscribe(check),
    useAuthStore.subscribe(check),
  ]
  const returns = appState.onChange(tryAgain)
  check()
  return () => {
    isOver = true
    retry.end()
    returns.remove()
    for (const end of ends) end()
  }
}
