import { keepAwake } from '@qv/platform/keepAwake'
import { useCallback, useEffect, useState } from 'react'
import { useIgnoredBackKey } from '../navigation/useIgnoredBackKey'
import { flashDevice } from './flashDevice'
import { useWritingPage, type Writing } from './useWritingPage'

/**
 * For a screen that writes new firmware onto a device. Meanwhile the phone stays awake, its back key
 * does nothing, and nothing else leads away; while `isFlashing`, the screen offers no way out either.
 * With `goesOn`, the screen has more to do after that.
 */
export function useFlash({ goesOn = false } = {}) {
  const [writing, setWriting] = useState<Writing>('none')
  const isFlashing = writing === 'underWay'

  useEffect(() => {
    if (!isFlashing) return
    const awake = keepAwake()
    return () => awake.remove()
  }, [isFlashing])
  useIgnoredBackKey(isFlashing)
  useWritingPage(writing)

  /** `onWritten` says that the device now checks its new firmware. Fails as the flash fails. */
  const flash = useCallback(
    async (id: string, onWritten?: () => void) => {
      setWriting('underWay')
      try {
        await flashDevice(id, onWritten)
        setWriting(goesOn ? 'none' : 'succeeded')
      } catch (error) {
        setWriting('failed')
        throw error
      }
    },
    [goesOn],
  )

  /** The device is back with its new firmware after all. */
  const tellWritten = useCallback(() => setWriting('succeeded'), [])

  return { flash, isFlashing, tellWritten }
}
