import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { logDeviceError } from '../deviceLog'
import type { Device } from '../devices/Device'
import { getLiveDevice } from '../devices/state/useLiveDevice'

type Source = {
  /** Milliseconds since 1970 */
  expiry: () => number
  load: (language: string) => Promise<void>
  failure: string
  widget: string
}

/**
 * Asks for scores that are old, whenever the screen comes to the front; not where the host has
 * brought them along. True while they are on their way.
 */
export function useFreshScores(source: Source, device: Device | undefined, isGiven: boolean) {
  const [isBusy, setBusy] = useState(false)
  const serialNumber = device?.serialNumber
  useFocusEffect(
    useCallback(() => {
      if (isGiven || source.expiry() >= Date.now()) return
      let isThere = true
      setBusy(true)
      source
        .load(getLocalization(LocalizationFormat.CONTENT_STACK))
        .catch(error => {
          const live = serialNumber === undefined ? undefined : getLiveDevice({ serialNumber })
          logDeviceError(source.failure, source.widget, error, {}, live)
        })
        .finally(() => isThere && setBusy(false))
      return () => {
        isThere = false
        setBusy(false)
      }
    }, [source, serialNumber, isGiven]),
  )
  return isBusy
}
