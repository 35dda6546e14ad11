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

/** Undefined for a visitor. It rejects for a member without a token: the page would show a visitor's cart. */
async function tokenOf(
  answer: Promise<{ token?: string } | undefined>,
): Promise<string | undefined> {
  const token = (await inTime(answer))?.token
  // Nor is there an answer while the provider cannot be reached.
  if (!token && useAuthStore.getState().isAuthenticated)
    throw new Error('There is no token of the signed-in person')
  return token
}

/**
 * Whose cart the commerce platform's page shows. It rejects when the token cannot be had. A repeat renews
 * none before its time: with another, the page would begin anew, maybe in the midst of an order.
 */
export async function platformCartMessage({ shoppingContext }: Cart, isRepeat: boolean) {
  const { ensureValidTokens, getAccessToken } = useAuthStore.getState()
  // An order takes minutes. While the provider cannot be reached, the token that is there may do.
  if (!isRepeat) await inTime(ensureValidTokens(10), 3000).catch(() => {})
  const accessToken = await tokenOf(getAccessToken())
  if (accessToken) return { accessToken, shoppingContext }
  return { skSessionId: await waitForSession(), shoppingContext }
}

/** The same for the page of the maker or of Korea. */
export async function ownCartMessage({ shoppingContext, anonymousCartId, userInfo }: Cart) {
  const eid = await tokenOf(useAuthStore.getState().getEid())
  const user = eid ? { eid, ...userInfo } : null
  return { cartMessage: true, shoppingContext, anonymousCartId, user }
}
