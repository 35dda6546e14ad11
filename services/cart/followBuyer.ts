import { shallow } from 'zustand/shallow'
import { useConfigurationStore } from '../configuration/configurationStore'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { useLocalizationStore } from '../localization/localizationStore'
import { describeError } from '../logging/describeError'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'
import { findBuyer } from './buyer'

type CartFollower = {
  /** Names the cart among those that one person has. */
  nameCart: () => string
  /** Another one is to be shown from now on, and may be out of reach. */
  forget: () => void
  /** What else the cart is asked with */
  readInputs: () => unknown[]
  synchronise: () => Promise<void>
  inTurn: <T>(job: () => Promise<T>) => Promise<T>
}

/**
 * Synchronises a cart now, and whenever it may be another one: somebody else buys, or elsewhere.
 * Changes that come together lead to one synchronisation.
 */
export function followBuyer(follower: CartFollower): () => void {
  const { nameCart, forget, synchronise, inTurn } = follower
  let known: unknown[] = []
  let isWaiting = false
  // Whoever is quicker than this may have opened that cart already, and be at work on it.
  let shown = nameCart()

  function readInputs() {
    const { isAuthenticated, user } = useAuthStore.getState()
    const person = [currentSession().number, isAuthenticated, user?.user_profile?.sapId]
    return [...person, ...follower.readInputs()]
  }
  async function catchUp() {
    isWaiting = false
    // To ask who is there may change the inputs.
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
    inTurn(catchUp).catch((error: unknown) =>
      console.error('The cart was not loaded', describeError(error)),
    )
  }
  const ends = [
    useConfigurationStore.subscribe(check),
    useLocalizationStore.subscribe(check),
    useFeatureFlagStore.subscribe(check),
    useAuthStore.subscribe(check),
  ]
  check()
  return () => {
    for (const end of ends) end()
  }
}
