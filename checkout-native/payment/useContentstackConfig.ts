/*
 * Asks for a market's remote configuration at once and then by a timer, as long as the component
 * is mounted. An answer is stored with its place, the environment and country it was asked for,
 * and is returned only while that place is the current one. A failed request is logged and leaves
 * the last answer standing.
 */
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { getPartialConfig } from '@qv/services/configuration/remoteConfiguration'
import { describeError } from '@qv/services/logging/describeError'
import { useEffect, useEffectEvent, useState } from 'react'
import { useMarketCountry } from '../services/configuration/market'

type Maps = Record<string, Record<string, unknown> | null | undefined>

type Options = {
  /** Two minutes unless given */
  refreshIntervalMs?: number
  shoppingContext?: string
}

/**
 * Chosen fields of the market's configuration maps, kept fresh while a screen is shown. `fieldsByMap`
 * stays the same. Each map is null until it has come, and after a change of market.
 */
export function useContentstackConfig(
  fieldsByMap: Record<string, string[]>,
  { refreshIntervalMs, shoppingContext }: Options = {},
): Maps {
  const country = useMarketCountry()
  const clientId = useConfigurationStore(s => s.configurations.CUSTOMER_API_CLIENT_ID)
  const isTest = useConfigurationStore(s => s.configurations.ORVANTA_URL?.includes('test'))
  const environment = isTest ? 'test' : 'prod'
  const [loaded, setLoaded] = useState<{ place: string; maps: Maps }>()
  const place = `${environment} ${country}`

  // Reads the newest fields and context without being a dependency, so a new object with the same
  // content does not restart the timer.
  const ask = useEffectEvent((id: string) =>
    getPartialConfig(fieldsByMap, { clientId: id, country, environment, shoppingContext }),
  )
  useEffect(() => {
    if (!clientId) return
    let latest = {}
    const load = async () => {
      const question = {}
      latest = question
      try {
        const maps = await ask(clientId)
        // Only the newest question may store its answer, so a slow one cannot replace a later one.
        // The cleanup makes all of them outdated.
        if (latest === question) setLoaded({ place, maps })
      } catch (error) {
        console.error('Failed to get Contentstack configuration', describeError(error))
      }
    }
    void load()
    const timer = setInterval(load, refreshIntervalMs || 120_000)
    return () => {
      latest = {}
      clearInterval(timer)
    }
  }, [clientId, place, refreshIntervalMs])

  if (loaded?.place === place) return loaded.maps
  return Object.fromEntries(Object.keys(fieldsByMap).map(name => [name, null]))
}
