import { useAuthStore } from '@qv/services/signIn/authStore'
import { useMemo } from 'react'
import type { Market } from '../configuration/market'
import { useClientMarket } from './clientMarket'

/** A client of the market in which the signed-in person buys, as soon as both are known */
export function useClient<Client>(Client: new (market: Market) => Client): Client | undefined {
  const isKnown = useAuthStore(s => s.isAuthenticated && Boolean(s.user?.user_profile?.sapId))
  const market = useClientMarket()
  return useMemo(
    () => (isKnown && market ? new Client(market) : undefined),
    [Client, isKnown, market],
  )
}
