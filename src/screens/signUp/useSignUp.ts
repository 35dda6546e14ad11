import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { openAddress } from '@qv/platform/openAddress'
import type { PageMessage } from '@qv/platform/webPage'
import { getConfigurations } from '@qv/services/configuration/configurationStore'
import { useLocalization } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { linkedRoute } from '@qv/services/navigation/linkedRoute'
import { AuthErrorCode } from '@qv/services/signIn/authErrors'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { markSigningIn } from '@qv/services/signIn/markSigningIn'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useEffectEvent, useState } from 'react'
import { isSignUpPage, readMessage, type SignUpMessage } from './signUpPages'

const screen = 'SignUp'

async function signInWith(sessionToken: string) {
  const { signInWithSessionToken, signIn } = useAuthStore.getState()
  try {
    await signInWithSessionToken(sessionToken)
    Logger.info('Authenticate response')
  } catch (error) {
    Logger.error('Failed to authenticate with session token', screen, error)
    await signIn()
  }
}

/** What happens beside the sign-up page: its messages, and the ways out of the screen. */
export function useSignUp({ navigation, route }: NativeStackScreenProps<RootRoutes, 'SignUp'>) {
  const { afterSignUpNav, afterSignUpParam, goBack } = route.params ?? {}
  const { locale } = useLocalization()
  const [status, setStatus] = useState<'idle' | 'signingIn' | 'failed'>('idle')

  useFocusEffect(markSigningIn)

  /** A link may have opened the sign-up with nothing behind it. */
  function leave(otherwise: 'PreSignIn' | 'TabNavEntry') {
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.reset({ index: 0, routes: [{ name: otherwise }] })
  }

  async function leaveIfSignedIn() {
    const access = await useAuthStore.getState().getAccessToken()
    // Whoever has gone on meanwhile stays where they are.
    if (!access?.token || !navigation.isFocused()) return
    if (!afterSignUpNav) return leave('TabNavEntry')
    const tab = { name: afterSignUpNav, params: afterSignUpParam }
    navigation.reset({ index: 0, routes: [{ name: 'TabNavEntry', state: { routes: [tab] } }] })
  }

  const check = useEffectEvent(() => {
    leaveIfSignedIn().catch((error: unknown) =>
      Logger.error('The sign-in could not be checked', screen, error),
    )
  })
  // Also for whoever comes back to the page, and was signed in while another lay over it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again whenever the locale is set
  useFocusEffect(useCallback(() => check(), [locale]))

  async function follow({ redirectToPreSignIn, page, sessionToken }: SignUpMessage) {
    if (redirectToPreSignIn) {
      if (page) await openAddress(page)
      navigation.reset({ index: 0, routes: [{ name: 'PreSignIn' }] })
    } else if (sessionToken) {
      // A session token works once.
      if (status === 'signingIn') return
      setStatus('signingIn')
      await signInWith(sessionToken)
      await leaveIfSignedIn()
      setStatus('idle')
    } else if (page) await openAddress(page)
  }

  async function onMessage({ text, address }: PageMessage) {
    if (!isSignUpPage(address, getConfigurations())) return
    const message = readMessage(text)
    if (!message) return
    try {
      await follow(message)
    } catch (error) {
      Logger.error('Signup::onMessage Error in processing Tokens', screen, error)
      // Nobody needs a message about what they have cancelled.
      const isCancelled = describeError(error).code === AuthErrorCode.OKTA_CANCELLED
      setStatus(isCancelled ? 'idle' : 'failed')
    }
  }

  /** `goBack` may come from a link, so it leads only to pages that a link may open. */
  function pageToGoBackTo() {
    if (!goBack || goBack === route.name) return undefined
    const { routeNames } = (navigation.getParent() ?? navigation).getState()
    if ((routeNames as string[]).includes(goBack)) return linkedRoute(goBack, {})
    return linkedRoute('TabNavEntry', { screen: goBack })
  }

  function onGoBack() {
    const back = pageToGoBackTo()
    // Any root route, though the types want one by name.
    if (back) navigation.navigate(back.name as 'Account', back.params as undefined)
    else leave('PreSignIn')
  }

  return { status, onMessage, onGoBack }
}
