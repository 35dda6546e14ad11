import type { PageMessage } from '@qv/platform/webPage'
import { parseWebAddress } from '@qv/services/webPages/webAddress'
import { useConfigStore } from '../services/configuration/configStore'

/** Whether the shop's own page says that the person is through with the payment page */
export function isComplete({ text, address }: PageMessage): boolean {
  const shop = parseWebAddress(useConfigStore.getState().mrlMarkets?.Webview_Base_URL)
  if (!shop || parseWebAddress(address)?.host !== shop.host) return false
  try {
    return JSON.parse(text)?.name === 'payment_complete'
  } catch {
    return false
  }
}

/**
 * Whether a payment page has led back to the shop, to the place that stands at the end of its own
 * address. What comes after a "#" there is written in one way or another.
 */
export function isLanding(address: string, paymentPage: string): boolean {
  const [, landing = ''] = paymentPage.split('&landingUrl=')
  const wanted = parseWebAddress(landing.split(/#|%23/)[0])
  const page = parseWebAddress(address)
  return (
    wanted !== undefined && page?.host === wanted.host && page.pathname.startsWith(wanted.pathname)
  )
}
