/*
 * Draws the account page from its CMS content and the signed-in user, and runs the sign-out from
 * it. A press hides the overview behind the busy indicator, marks the person as leaving, waits for
 * the cart, and calls `signOut` only if the press and its session still count. `signOut` gets a
 * `leave` callback for the navigation, which does nothing once the page is gone. The press counter
 * is shared by all mounts, so a press on a newly opened page overrules one from a page left
 * earlier.
 */
import { useOverlayStore } from '@qv/mobile-ui'
import { sendCart } from '@qv/mobile-ui/alerts/sendCart'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import { getHostedOktaSignInActive } from '@qv/services/globalVariables/globalStore'
import { setUserDD } from '@qv/services/logging/identity'
import { Logger } from '@qv/services/logging/Logger'
import { type AuthUser, useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { setLeaving } from '@qv/services/signIn/signOutOnPhone'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { AccountHeader } from '../AccountHeader'
import type { AccountRoutes } from '../AccountNavigation'
import { AccountOverview } from './AccountOverview'
import { FETCH_ALL_ACCOUNT_PAGE } from './accountPage'
import { signOut } from './signOut'
import { useClearConsultations } from './useClearConsultations'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountMain'>

const screen = 'Account'

/** Who is signed in, the ways to all that belongs to an account, and the way out. */
export function AccountMain({ navigation }: Props) {
  const user = useAuthStore(s => s.user)
  const content = useContent(FETCH_ALL_ACCOUNT_PAGE, screen)
  // `||` also replaces an empty label. The same words serve as the go-on choice when the cart is
  // not up to date.
  const signOutText = content.page?.sign_out_label || 'Sign out'
  const { signingOut, hasFailed, logout } = useSignOut(navigation, signOutText)
  useVisitRecord(user)
  // A layout effect, which runs before this screen puts up its own busy indicator.
  useLayoutEffect(() => useOverlayStore.getState().clearPageOverlays(), [])

  return (
    <ContentPage
      label="account-container"
      header={<AccountHeader title={content.page?.title} />}
      content={content}
      isBusy={signingOut}
      busyLabel="account-activity-indicator"
      errorLabel="account-error-container"
    >
      {page =>
        !signingOut && (
          <AccountOverview
            page={page}
            user={user}
            signOutText={signOutText}
            logout={logout}
            logoutFailed={hasFailed}
          />
        )
      }
    </ContentPage>
  )
}

/** Counts the presses: the page of an earlier one may have been left. */
let latest = 0

function useSignOut(navigation: Props['navigation'], signOutText: string) {
  const [status, setStatus] = useState<'idle' | 'signingOut' | 'failed'>('idle')
  const clearConsultations = useClearConsultations()
  // A ref, because `logout` reads it after several waits, when state from its own render would be
  // stale.
  const shown = useRef(false)
  useEffect(() => {
    shown.current = true
    return () => {
      shown.current = false
    }
  }, [])

  async function logout(nextRoute: string) {
    const turn = ++latest
    setStatus('signingOut')
    // Taken before the first wait, so it stands for the session in which the button was pressed.
    const { isCurrent } = currentSession()
    const isWanted = () => turn === latest
    // Started before the cart is sent but awaited after it, so the two run side by side and the
    // mark is settled before it may be taken back below.
    const noted = setLeaving(true)
    const goesOn = await sendCart({ goOnText: signOutText, isWanted })
    await noted
    // Meanwhile the provider may have ended the session, and somebody have begun another.
    const isOther =
      !isCurrent() && (useAuthStore.getState().isAuthenticated || getHostedOktaSignInActive())
    // A session that ended with nobody new signing in does not stop here; `signOut` still runs for
    // it.
    if (isOther || !isWanted()) return setStatus('idle')
    const hasLeft =
      goesOn &&
      (await signOut({
        clearConsultations,
        leave() {
          // Whoever has gone elsewhere meanwhile stays there.
          if (!shown.current) return
          // Resets the parent navigator, so no account page stays behind to go back to.
          navigation.getParent()?.reset({ index: 0, routes: [{ name: nextRoute }] })
        },
      }))
    if (!hasLeft) await setLeaving(false)
    // Choosing to stay makes `goesOn` false and gives `idle`; going on with a `signOut` that fails
    // gives `failed`, which shows the error.
    setStatus(hasLeft || !goesOn ? 'idle' : 'failed')
  }
  return { signingOut: status === 'signingOut', hasFailed: status === 'failed', logout }
}

/** Tells the outside services who is looking at their account. */
function useVisitRecord(user: AuthUser | undefined) {
  // Runs again for every new user record, not only for another person, so an overwritten profile
  // is reported anew.
  useEffect(() => {
    const { sapId, beType, personId } = user?.user_profile ?? {}
    Logger.event('Account_User_Id', screen, { account_id: user ? sapId : 'anonymous' })
    if (!user) {
      Logger.info('AccountMain:: user is undefined')
      return
    }
    const workflow = 'accountMain-screen-visited'
    Logger.event('Account_User_Id', screen, { account_id: sapId }, workflow)
    // Not awaited, so the page does not depend on it. A `null` type is passed as `undefined`.
    void setUserDD({ id: user.sapid, email: user.email, type: beType ?? undefined, personId })
  }, [user])
}
