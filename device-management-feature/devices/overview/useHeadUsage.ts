import type { Device } from '@qv/device-records/devices/Device'
import { onHandOver } from '@qv/device-records/runs/runResults'
import { useHandOver } from '@qv/device-records/runs/useHandOver'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useReturns } from '@qv/services/useReturns'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { logDeviceError } from '../../deviceLog'
import { useHeadUsageStore } from '../../scores/scoreStores'
import { getHeadUsage } from '../../service/scores'
import { useLiveDevice } from '../state/useLiveDevice'
import { hasWear } from './headStatus'

const source = 'DeviceOverviewScreen'

const recordOf = (headId: string) =>
  useHeadUsageStore.getState().headUsages.find(it => it.headId === headId)

/**
 * Seconds of use of the head on a device. Whenever the page comes to the front without a fresh
 * answer, it asks the service. A head without a record is asked for once, until there are new logs.
 */
export function useHeadUsage(device: Device): number | undefined {
  const headId = useLiveDevice(device, 'tcsHeadId')
  const usage = useHeadUsageStore(s => s.headUsages.find(it => it.headId === headId)?.usage)
  /** Heads not to ask for again: without a record, or with a request under way */
  const [asked] = useState(() => new Set<string>())

  const ask = useCallback(() => {
    if (!hasWear(headId) || asked.has(headId)) return
    if ((recordOf(headId)?.cacheExpiry ?? 0) >= Date.now()) return
    asked.add(headId)
    getHeadUsage(getLocalization(LocalizationFormat.CONTENT_STACK), headId)
      .then(() => {
        if (recordOf(headId)) asked.delete(headId)
      })
      .catch(error => {
        asked.delete(headId)
        logDeviceError('Device Management:: getHeadUsage failed', source, error, {})
      })
  }, [headId, asked])
  function askAnew() {
    asked.clear()
    ask()
  }
  useFocusEffect(ask)
  // The first treatment is done on a page above, and this one asks when it comes back.
  useEffect(() => onHandOver(() => asked.clear()), [asked])
  useHandOver(device.deviceType, askAnew)
  useReturns(askAnew)
  return usage
}
