import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { useService } from '@qv/services/http/useService'
import { useConfigStore } from '../services/configuration/configStore'
import { getCartCountry } from '../services/configuration/market'

type Answer = { data?: { content?: { default?: { main?: string } } } | null }

/** What PayPal offers for an amount, such as to pay it in instalments */
export function usePayPalPresentment(amount: number): string | undefined {
  const isOffered = useConfigStore(s => Boolean(s.cart?.enablePayPalButton))
  const { ORVANTA_CLOUD_URL: cloud, CUSTOMER_API_CLIENT_ID: clientId } = useConfigurationStore(
    s => s.configurations,
  )
  const country = getCartCountry()
  const ask = (cloud: string, clientId: string) => () =>
    callService({
      address: new URL(
        `/PaymentPaypal/v1/financing-presentment/${encodeURIComponent(country)}`,
        cloud,
      ).href,
      headers: { accept: 'application/json', client_id: clientId },
      params: { amount },
      read: ({ data }: Answer) => data?.content?.default?.main ?? '',
    })
  const offer = useService(
    `instalments of ${amount} in ${country}`,
    isOffered && country && cloud && clientId && amount > 0 ? ask(cloud, clientId) : undefined,
  )
  return offer.status === 'ready' ? offer.page : undefined
}
