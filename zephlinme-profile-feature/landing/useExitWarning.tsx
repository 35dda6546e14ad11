import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { useInHand } from '@qv/services/inHand'
import {
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import type { OverviewPage } from '../content/consultationPages'
import type { LandingProps } from '../entry/pageProps'
import { consultationActions } from '../store/consultationActions'
import { ExitWarning } from './ExitWarning'

type Props = Pick<LandingProps, 'id' | 'signInFunc' | 'navToSignUp'> & {
  /** Who leaves now loses answers. */
  isNeeded: boolean
  texts: OverviewPage['warning_modal']
}

/** Warns before answers are lost, whichever way somebody leaves the consultation. */
export function useExitWarning({ id, isNeeded, texts, signInFunc, navToSignUp }: Props) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { show } = usePanels()
  const close = useRef(() => {})
  const isSigningIn = useRef(false)

  async function signIn() {
    isSigningIn.current = true
    await signInFunc()
    isSigningIn.current = false
  }

  function warn(leave: () => void) {
    // The person has chosen to sign in, which is still under way.
    if (isSigningIn.current) return
    close.current()
    close.current = show(
      answer => (
        <ExitWarning
          texts={texts}
          signIn={answer(signIn)}
          signUp={answer(navToSignUp)}
          leave={answer(leave)}
          stay={answer()}
        />
      ),
      OverlayStyle.BottomFullWidth,
    )
  }

  usePreventRemove(isNeeded, ({ data: { action } }) => {
    const goOn = () => senderOf(action, navigation).dispatch(action)
    // The app begins anew, for somebody else or for its maintenance.
    if (action.type === 'RESET') return goOn()
    warn(async () => {
      await consultationActions(id).syncStore()
      goOn()
    })
  })
  useInHand(isNeeded)

  // The person has signed in meanwhile.
  useEffect(() => {
    if (!isNeeded) close.current()
  }, [isNeeded])
}
