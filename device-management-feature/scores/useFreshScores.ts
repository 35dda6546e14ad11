import type { Device } from '@qv/device-records/devices/Device'
import { useHandOver } from '@qv/device-records/runs/useHandOver'
import { useSharedReturns } from '@qv/device-records/runs/useSharedReturns'
import { useLoadOnFocus } from '@qv/mobile-ui/page/useLoadOnFocus'
import type { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useToday } from '@qv/services/useToday'
import { useCallback, useState } from 'react'
import { logDeviceError } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { areScoresFresh } from './scoreStores'

type Source = {
  /** The kind of device whose runs the scores are of */
  deviceType: DeviceType
  /** Milliseconds since 1970 */
  expiry: () => number
  load: (language: string) => Promise<void>
  failure: string
  widget: string
}

/**
 * Asks for scores that have expired: whenever the screen comes to the front, when a new day begins
 * and when the service has new logs. On the first day, scores that the host has brought along
 * (`hasGiven`) are enough. True while the scores are on their way. It also asks, unseen, when people
 * come back to the app: they may have used another phone.
 */
export function useFreshScores(source: Source, device: Device | undefined, hasGiven: boolean) {
  const today = useToday()
  const [firstDay] = useState(today)
  const isGiven = hasGiven && today === firstDay
  const serialNumber = device?.serialNumber
  const ask = useCallback(
    () =>
      source.load(getLocalization(LocalizationFormat.CONTENT_STACK)).catch(error => {
        const live = serialNumber === undefined ? undefined : getLiveDevice({ serialNumber })
        logDeviceError(source.failure, source.widget, error, {}, live)
      }),
    [source, serialNumber],
  )
  const renew = useCallback(
    () => (areScoresFresh(source.expiry(), today) ? undefined : ask()),
    [source, ask, today],
  )
  // What the host has brought along is from before the new logs.
  useHandOver(source.deviceType, renew)
  useSharedReturns(source.widget, () => void ask())
  return useLoadOnFocus(useCallback(() => (isGiven ? undefined : renew()), [isGiven, renew]))
}
