/*
 * Logs the visit to a comparison, its first gesture and the answer to the consent. The two hooks
 * keep a mere new render from logging again, while `logAnswer` reads the user straight from the
 * store and logs at each call.
 */
import { Logger } from '@qv/services/logging/Logger'
import { type AuthUser, useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useEffectEvent, useRef } from 'react'
import { component } from './comparisonPage'
import { daysApart, type SelfiePair } from './selfiePair'

const describe = ({ preferred_username, sub, user_profile }: AuthUser) => ({
  preferred_username,
  sub,
  personId: user_profile?.personId,
  sapId: user_profile?.sapId,
})

/** Tells the outside services of somebody who compares selfies. */
export function useVisitEvent(pair: SelfiePair | undefined) {
  const user = useAuthStore(s => s.user)
  // Reads the latest `pair` without being a dependency, so another selection alone sends no second
  // event.
  const tell = useEffectEvent((visitor: AuthUser) => {
    const params = { user: describe(visitor), daysApart: daysApart(pair) }
    Logger.event('Selfie_Timeline_Compare_Photos', component, params, 'custom')
  })
  useEffect(() => {
    // Without a user nothing is sent yet; the effect runs again once `user` changes.
    if (user) tell(user)
  }, [user])
}

/** Tells them of the first gesture of a visit. */
export function useInteractionEvent(type: 'side by side' | 'overlay') {
  // A ref, since nothing drawn depends on it. It starts anew with each mount.
  const hasInteracted = useRef(false)
  return (action: string) => {
    if (hasInteracted.current) return
    hasInteracted.current = true
    Logger.event('Selfie_Timeline_Compare_Interact', component, { action, type }, 'click')
  }
}

/** What the person has answered when asked whether to share */
export function logAnswer(answer: 'Accept' | 'Cancel') {
  const { user } = useAuthStore.getState()
  // Without a user the event still goes out, only without these details.
  const params = user && { userData: describe(user) }
  Logger.event(`Selfie_Timeline_Share_Photo_${answer}`, component, params, 'click')
}
