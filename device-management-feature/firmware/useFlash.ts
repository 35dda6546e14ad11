import { Logger } from '@pelto/services/logging/Logger'
import { backKey } from '@qv/platform/backKey'
import { keepAwake } from '@qv/platform/keepAwake'
import { useCallback, useEffect, useState } from 'react'
import { flashDevice } from './flashDevice'

/**
 * For a screen that writes new firmware onto a device. Meanwhile the phone stays awake and its back
 * key does nothing; while `isFlashing`, the screen offers no way out either.
 */
export function useFlash() {
  const [isFlashing, setFlashing] = useState(false)

  useEffect(() => {
    if (!isFlashing) return
    const awake = keepAwake()
    const back = backKey.onPress(() => {
      Logger.info('Ignoring hardware back')
      return true
    })
    return () => {
      awake.remove()
      back.remove()
    }
  }, [isFlashing])

  /** `onWritten` says that the device now checks its new firmware. Fails as the flash fails. */
  const flash = useCallback(async (id: string, onWritten?: () => void) => {
    setFlashing(true)
    try {
      await flashDevice(id, onWritten)
    } finally {
      setFlashing(false)
    }
  }, [])

  return { flash, isFlashing }
}
