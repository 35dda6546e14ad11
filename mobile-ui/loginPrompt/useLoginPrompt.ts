/*
 * Runs the sign-in and the sign-up behind a login prompt and reports how the sign-in stands.
 * `signIn` does not call `onSignedIn` itself: success arrives through the store's
 * `isAuthenticated`, which an effect watches, so a sign-in made elsewhere finishes the prompt as
 * well. `signUp` closes the prompt first, then opens an outside page if there is an address for
 * one, or else goes to the `SignUp` screen.
 */
import { openAddress } from '@qv/platform/openAddress'
import { describeError } from '@qv/services/logging/describeError'
import { AuthErrorCode } from '@qv/services/signIn/authErrors'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { outsideSignUpPage } from '@qv/services/webPages/outsideSignUpPage'
import { useEffect, useEffectEvent, useState } from 'react'
import { useAnyNavigation } from '../navigation'

type Prompt = {
  /** Called before the way to the sign-up, and after a sign-in that was given up */
  close?: () => void
  onSignedIn?: () => void
  afterSignUpNavigation?: string
  afterSignUpParam?: object
}

export function useLoginPrompt(prompt: Prompt) {
  const navigation = useAnyNavigation()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const [status, setStatus] = useState<'idle' | 'busy' | 'failed'>('idle')

  const finish = useEffectEvent(() => prompt.onSignedIn?.())
  // Runs on mount too, so somebody who is signed in already goes on at once. `finish` reads the
  // latest `prompt`, whose changes alone do not run this again.
  useEffect(() => {
    if (isAuthenticated) finish()
  }, [isAuthenticated])

  async function signIn() {
    setStatus('busy')
    try {
      await useAuthStore.getState().signIn()
      setStatus('idle')
    } catch (error) {
      const reason = describeError(error)
      console.log('User sign in failed - LoginPromptModal', reason)
      // Nobody needs a message about what they have cancelled.
      const isCancelled = reason.code === AuthErrorCode.OKTA_CANCELLED
      setStatus(isCancelled ? 'idle' : 'failed')
      if (isCancelled) prompt.close?.()
    }
  }

  async function signUp() {
    prompt.close?.()
    const address = outsideSignUpPage()
    if (address) {
      await openAddress(address).catch(error =>
        console.log('The sign-up page was not opened - LoginPromptModal', describeError(error)),
      )
      return
    }
    // The parameter travels only together with a route name: without `afterSignUpNavigation` the
    // screen gets no parameters.
    const { afterSignUpNavigation: afterSignUpNav, afterSignUpParam } = prompt
    navigation?.navigate(
      'SignUp',
      afterSignUpNav ? { afterSignUpNav, afterSignUpParam } : undefined,
    )
  }

  return { status, signIn, signUp }
}
