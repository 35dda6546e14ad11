import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { appState } from '@qv/platform/appState'
import { network } from '@qv/platform/network'
import { useEffect, useEffectEvent, useRef } from 'react'
import { salesEvents } from './salesEvents'

/** After the beginning or end of a sale: the service's clock may be a little behind the phone's. */
const settleMs = 2000
/** The phones that show a sale then ask one after the other, within this time. */
const spreadMs = 5000
/** At least so long after a try the next one follows, and at most twice as long. */
const pauseMs = 30_000

/** What is shown at prices: the names of the sales that ran when it was asked for */
type Priced = { pricedIn?: string }

/**
 * Calls `ask` for as long as something on the screen has the prices of other sales than run now. What
 * nobody sees waits until somebody comes back to it.
 */
export function useNewPrices(market: string, shown: readonly Priced[], ask: () => void) {
  const sales = salesEvents.getActiveEvents(market).join()
  const isInView = useIsScreenInView()
  const isOutdated = isInView && shown.some(({ pricedIn }) => pricedIn !== sales)
  const askNow = useEffectEvent(ask)
  const lastSales = useRef(sales)

  useEffect(() => {
    const hasJustChanged = lastSales.current !== sales
    lastSales.current = sales
    if (!isOutdated) return
    let timer: ReturnType<typeof setTimeout>
    function askIn(ms: number) {
      clearTimeout(timer)
      timer = setTimeout(() => {
        if (appState.current !== 'background') askNow()
        askIn(pauseMs * (1 + Math.random()))
      }, ms)
    }
    askIn(hasJustChanged ? settleMs + spreadMs * Math.random() : 0)
    const returns = [
      appState.onChange(state => state === 'active' && askIn(0)),
      network.onChange(online => online && askIn(0)),
    ]
    return () => {
      clearTimeout(timer)
      for (const listener of returns) listener.remove()
    }
  }, [sales, isOutdated])
}
