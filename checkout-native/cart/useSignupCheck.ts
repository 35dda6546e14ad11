/*
 * Asks a service whether the signed-in member still has to order signup products, stores the
 * answer in the cart store and adds the first product asked for if the cart lacks it. The hook's
 * effect starts a check once settings, sign-in and cart are all there, and again when one of them
 * changes. Checks queue in one shared row, and a failure is logged rather than thrown, so the
 * screen that uses the hook never learns of it.
 */
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { createTurns } from '@qv/services/createTurns'
import { callService } from '@qv/services/http/callService'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { signedIn } from '@qv/services/signIn/signedIn'
import { useEffect } from 'react'
import { checkForSignup, isInSignup, setSignupInfo, useCartStore } from '../services/cart/cartStore'
import { addSkuIfMissing } from '../services/cart/nativeCart'
import { useConfigStore } from '../services/configuration/configStore'
import { getCartCountry, getClientId, getClientSecret } from '../services/configuration/market'

type Answer = { SignupRequirements: { requirementsMet?: boolean; signupSkus?: string[] | null } }

/** One check after another: the second finds what the first has put into the cart. */
const inTurn = createTurns()

async function askRequirements() {
  const { accountNumber, eid, whileSignedIn } = await signedIn()
  const country = encodeURIComponent(getCartCountry())
  // Read from the store at the time of asking; when it is missing, the error thrown ends in the
  // catch of check.
  const template = useConfigStore.getState().url?.signupRequirementServiceUrl
  if (!template) throw new Error('It is not known where to ask')
  return whileSignedIn(
    callService({
      address: template
        .replace('{sapId}', () => encodeURIComponent(accountNumber))
        .replace('{countryCd}', () => country)
        .replace('{homeMarket}', () => country),
      headers: {
        Authorization: `JWT ${eid}`,
        accept: 'application/json',
        client_id: getClientId(),
        client_secret: getClientSecret(),
      },
      // Anything but a true requirementsMet counts as still in signup, and null skus become an
      // empty list, so check can take the first one without a test.
      read: ({ SignupRequirements: { requirementsMet, signupSkus } }: Answer) => ({
        inSignup: !requirementsMet,
        signupSkus: signupSkus ?? [],
      }),
    }),
  )
}

const check = () =>
  inTurn(async () => {
    // Read when the turn has come, not when the check was queued, so that what an earlier check
    // has stored counts.
    const isFirst = checkForSignup()
    // By now they can have ordered it on another phone.
    if (!isFirst && !isInSignup()) return
    // Taken before the request, so that an answer arriving after a change of buyer is dropped
    // before it reaches the cart store.
    const isSameBuyer = rememberBuyer()
    try {
      const requirements = await askRequirements()
      if (!isSameBuyer()) return
      setSignupInfo({ ...requirements, checkForSignup: false })
      // Only the first sku is ever added; from an empty list it is undefined, and the cart stays
      // as it is.
      const [sku] = requirements.signupSkus
      const { lineItems } = useCartStore.getState().cart
      // Whoever takes it out again is not asked twice.
      if (isFirst && sku && !lineItems.some(line => line.sku === sku)) await addSkuIfMissing(sku)
    } catch (error) {
      console.error('Error getting signup info', describeError(error))
    }
  })

/** Finds out what a new member has to order first, and puts it into the cart. */
export function useSignupCheck() {
  const cartSettings = useConfigStore(s => s.cart)
  const urls = useConfigStore(s => s.url)
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const isLoaded = useCartStore(s => s.load === 'loaded')
  useEffect(() => {
    if (!cartSettings || !urls || !isAuthenticated || !accountNumber || !isLoaded) return
    const isSale = salesEvents.getActiveEventsSnapshot().length > 0
    if (!(cartSettings.disableSalesEventSignupCheck && isSale)) void check()
  }, [cartSettings, urls, isAuthenticated, accountNumber, isLoaded])
}
