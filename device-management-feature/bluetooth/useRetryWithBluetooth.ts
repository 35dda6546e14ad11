import { useEffect, useEffectEvent, useRef } from 'react'
import { useBluetoothObstacle } from './bluetoothObstacle'

/**
 * For work that its page goes on with by itself: what has failed while Bluetooth was away is tried
 * again once it is back. Gives what keeps the app from it now, for the page to say.
 */
export function useRetryWithBluetooth(hasFailed: boolean, retry: () => void) {
  const obstacle = useBluetoothObstacle()
  // The failure may come before the phone tells why, or when Bluetooth is back already.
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
