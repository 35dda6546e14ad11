import { useEffect, useEffectEvent, useRef } from 'react'
import { useBluetoothObstacle } from './bluetoothObstacle'

/**
 * For work that a page begins by itself: tries again what has failed without Bluetooth once that is
 * back. Returns what is in the way now, for the page to show.
 */
export function useRetryWithBluetooth(hasFailed: boolean, retry: () => void) {
  const obstacle = useBluetoothObstacle()
  // Kept, since the failure may come before Bluetooth is reported off, or when it is back already
  const wasAway = useRef(false)
  const tryAgain = useEffectEvent(retry)
  useEffect(() => {
    if (obstacle) wasAway.current = true
    else if (hasFailed && wasAway.current) {
      wasAway.current = false
      tryAgain()
    }
  }, [obstacle, hasFailed])
  return obstacle
}
