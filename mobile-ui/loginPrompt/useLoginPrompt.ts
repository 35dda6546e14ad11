import { describeError } from '@pelto/services/logging/describeError'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { outsideSignUpPage } from '@pelto/services/webPages/outsideSignUpPage'
import { openAddress } from '@qv/platform/openAddress'
import { useEffect, useEffectEvent, useState } from 'react'
import { useAnyNavigation } from '../navigation'

type Prompt = {
  /** Called before the way to the sign-up, and after a sign-in that failed or was given up */
  close?: () => void
  onSignedIn?: () => void
  afterSignUpNavigation?: string
  afterSignUpParam?: object
}

export function useLoginPrompt(prompt: Prompt) {
  const navigation = useAnyNavigation()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const [busy, setBusy] = useState(false)

  const finish = useEffectEvent(() => prompt.onSignedIn?.())
  useEffect(() => {
    if (isAuthenticated) finish()
  }, [isAuthenticated])

  async function signIn() {
    setBusy(true)
    try {
      await useAuthStore.getState().signIn()
    } catch (error) {
      console.log('User sign in failed - LoginPromptModal', describeError(error))
      prompt.close?.()
    } finally {
      setBusy(false)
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
    const { afterSignUpNavigation: afterSignUpNav, afterSignUpParam } = prompt
    navigation?.navigate(
      'SignUp',
      afterSignUpNav ? { afterSignUpNav, afterSignUpParam } : undefined,
    )
  }

  return { busy, signIn, signUp }
}
