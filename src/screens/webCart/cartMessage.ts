import type { CartContextValue } from '@qv/services/cart/useCart'
import { inTime } from '@qv/services/inTime'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getVisitorSessionId } from '@qv/services/signIn/sessionId'

/** As much of the shop's cart as its page is told */
type Cart = Pick<CartContextValue, 'shoppingContext' | 'anonymousCartId' | 'userInfo'>

const pauseMs = 500
const tries = 5

/** A visitor's first session comes with the first question to the commerce platform. */
async function waitForSession(): Promise<string | null> {
  let id = await getVisitorSessionId()
  for (let count = 0; !id && count < tries; count++) {
    await new Promise(resolve => setTimeout(resolve, pauseMs))
    id = await getVisitorSessionId()
  }
  return id
}

/** Whose cart the commerce platform's page shows. It rejects when the token cannot be had. */
export async function platformCartMessage({ shoppingContext }: Cart) {
  const access = await inTime(useAuthStore.getState().getAccessToken())
  if (useAuthStore.getState().isAuthenticated && access?.token)
    return { accessToken: access.token, shoppingContext }
  return { skSessionId: await waitForSession(), shoppingContext }
}

/** The same for the page of the maker or of Korea. Without a token a member would be a visitor there. */
export async function ownCartMessage({ shoppingContext, anonymousCartId, userInfo }: Cart) {
  const eid = await inTime(useAuthStore.getState().getEid())
  const user = eid?.token ? { eid: eid.token, ...userInfo } : null
  return { cartMessage: true, shoppingContext, anonymousCartId, user }
}
