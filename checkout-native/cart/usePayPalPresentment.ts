import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { callService } from '@qv/services/http/callService'
import { useService } from '@qv/services/http/useService'
import { useState } from 'react'
import { useConfigStore } from '../services/configuration/configStore'
import { getCartCountry, getCartLanguage } from '../services/configuration/market'

type Answer = { data?: { content?: { default?: { main?: unknown } } } | null }

type Presentment = {
  text: string
  /** It is the text of the former amount, which fills its place until the new one has come. */
  isOld: boolean
}

/** What PayPal offers for an amount, such as to pay it in instalments */
export function usePayPalPresentment(amount: number): Presentment {
  const isOffered = useConfigStore(s => Boolean(s.cart?.enablePayPalButton))
  const { ORVANTA_CLOUD_URL: cloud, CUSTOMER_API_CLIENT_ID: clientId } = useConfigurationStore(
    s => s.configurations,
  )
  const country = getCartCountry()
  const language = getCartLanguage()
  const ask = (cloud: string, clientId: string) => () =>
    callService({
      address: new URL(
        `/PaymentPaypal/v1/financing-presentment/${encodeURIComponent(country)}`,
        cloud,
      ).href,
      headers: {
        accept: 'application/json',
        client_id: clientId,
        // Without this, the phone sends its own language.
        'accept-language': `${language}-${country}`,
      },
      params: { amount },
      read({ data }: Answer) {
        const text = data?.content?.default?.main
        return typeof text === 'string' ? text : ''
      },
    })
  const question =
    isOffered && country && cloud && clientId && amount > 0 ? ask(cloud, clientId) : undefined
  const offer = useService(`instalments of ${amount} in ${country}, ${language}`, question)
  const [former, setFormer] = useState('')
  if (offer.status === 'ready' && offer.page !== former) setFormer(offer.page)

  const isOld = offer.status === 'loading' && question !== undefined
  if (isOld) return { text: former, isOld }
  return { text: offer.status === 'ready' ? offer.page : '', isOld }
}
