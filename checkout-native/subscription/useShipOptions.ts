import { useCallback, useEffect, useState } from 'react'
import { refreshConfig } from '../services/configuration/configStore'
import { useOptionsClient } from '../services/subscription/useOptionsClient'

/** When monthly orders can come in this market; `isLost` tells that nobody could say. */
export function useShipOptions() {
  const options = useOptionsClient()
  const [isAsking, setIsAsking] = useState(true)
  const hasNone = !options

  const ask = useCallback(async () => {
    setIsAsking(true)
    await refreshConfig()
    setIsAsking(false)
  }, [])
  useEffect(() => {
    if (hasNone) void ask()
  }, [hasNone, ask])

  return { options, isLost: hasNone && !isAsking, retry: ask }
}
