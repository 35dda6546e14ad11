import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'

async function load(name: string, ask: (market: Market) => Promise<void>) {
  const market = getClientMarket()
  if (!market || !useAuthStore.getState().isAuthenticated) return
  await ask(market).catch((error: unknown) =>
    console.error(`Failed to get ${name} list`, describeError(error)),
  )
}

const loadAddresses = () =>
  load('shipping address', async market => {
    const [{ useCheckoutStore }, { ShippingProfileClient }] = await Promise.all([
      import('../order/checkoutStore'),
      import('../profiles/ShippingProfileClient'),
    ])
    await useCheckoutStore.getState().loadShippingAddressList(new ShippingProfileClient(market))
  })

const loadPayments = (isQuiet = false) =>
  load('payment', async market => {
    const [{ useCheckoutStore }, { PaymentProfileClient }] = await Promise.all([
      import('../order/checkoutStore'),
      import('../profiles/PaymentProfileClient'),
    ])
    await useCheckoutStore.getState().loadPaymentList(new PaymentProfileClient(market), { isQuiet })
  })

/**
 * Has a person's addresses and payments at hand when they go on from their cart. Where they did not
 * come, the screens that need them ask again and say so.
 */
export async function loadProfiles(): Promise<void> {
  await Promise.all([loadAddresses(), loadPayments()])
}

/**
 * An address or a payment may have been changed or removed on another phone. What cannot be read stays
 * as it is.
 */
export async function readProfilesAgain(): Promise<void> {
  await Promise.all([loadAddresses(), loadPayments(true)])
}
