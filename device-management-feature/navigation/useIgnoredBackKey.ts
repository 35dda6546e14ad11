import { Logger } from '@pelto/services/logging/Logger'
import { backKey } from '@qv/platform/backKey'
import { useEffect } from 'react'

/** Keeps the phone's back key from leaving what must be ended by the screen's own buttons. */
export function useIgnoredBackKey(isIgnored = true) {
  useEffect(() => {
    if (!isIgnored) return
    const listener = backKey.onPress(() => {
      Logger.info('Ignoring hardware back')
      return true
    })
    return () => listener.remove()
  }, [isIgnored])
}
