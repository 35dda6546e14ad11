import { setHostedOktaSignInActive } from '../globalVariables/globalStore'
import { takeInHand } from '../inHand'

let open = 0

/**
 * While somebody signs in or up, a return to the app is no fresh start, which could take the page
 * away from them. Gives the function that ends this.
 */
export function markSigningIn(): () => void {
  open += 1
  setHostedOktaSignInActive(true)
  const putDown = takeInHand()
  let ended = false
  return () => {
    if (ended) return
    ended = true
    open -= 1
    putDown()
    setHostedOktaSignInActive(open > 0)
  }
}
