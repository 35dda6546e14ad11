import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { keepAwake } from '@qv/platform/keepAwake'
import { useCallback, useEffect, useState } from 'react'
import { useIgnoredBackKey } from '../navigation/useIgnoredBackKey'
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
    return () => awake.remove()
  }, [isFlashing])
  useIgnoredBackKey(isFlashing)
  // Keeps links from leading away
  useUnsavedChanges(isFlashing ? 'saving' : 'unchanged', {})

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
