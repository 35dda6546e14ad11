import { useMemo } from 'react'
import { useClientMarket } from '../client/clientMarket'
import { useConfigStore } from '../configuration/configStore'
import { useStringsStore } from '../strings/stringsStore'
import { OptionsClient } from './OptionsClient'

/**
 * The market's rules for dates, once they have come. They are read again every other minute, and
 * these stay as they are meanwhile, so that nobody's choice goes away. They stand here alone because
 * the cart needs them, and would load all that an order takes with `useSubscriptionClients`.
 */
export function useOptionsClient(): OptionsClient | undefined {
  const country = useClientMarket()?.country
  const hasRules = useConfigStore(s => Boolean(s.checkout))
  const hasTexts = useStringsStore(s => Boolean(s.subscription.selectContractLengthText))
  return useMemo(() => {
    const { checkout } = useConfigStore.getState()
    if (!country || !hasRules || !checkout) return undefined
    const texts = hasTexts ? useStringsStore.getState().subscription : {}
    return new OptionsClient(checkout, texts, country)
  }, [country, hasRules, hasTexts])
}
