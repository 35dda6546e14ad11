import type { Device } from '@qv/device-records/devices/Device'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { logDeviceError } from '../../deviceLog'
import { useHeadUsageStore } from '../../scores/scoreStores'
import { getHeadUsage } from '../../service/scores'
import { useIsAtWork, useLiveDevice } from '../state/useLiveDevice'
import { hasWear } from './headStatus'

const source = 'DeviceOverviewScreen'
/** Until the service has the log of a run from the device */
const handOverMs = 10_000

const recordOf = (headId: string) =>
  useHeadUsageStore.getState().headUsages.find(it => it.headId === headId)

/**
 * Seconds of use of the head on a device. The page asks the service each time that it comes to the
 * front without a fresh answer, but for a head without a record only once until it was used.
 */
export function useHeadUsage(device: Device): number | undefined {
  const headId = useLiveDevice(device, 'tcsHeadId')
  const isAtWork = useIsAtWork(device)
  const usage = useHeadUsageStore(s => s.headUsages.find(it => it.headId === headId)?.usage)
  const [unknown] = useState(() => new Set<string>())
  const [runs, setRuns] = useState(0)
  const hasRun = useRef(false)

  useEffect(() => {
    if (isAtWork) hasRun.current = true
    if (isAtWork || !hasRun.current) return
    hasRun.current = false
    unknown.clear()
    const timer = setTimeout(() => {
      unknown.clear()
      setRuns(count => count + 1)
    }, handOverMs)
    return () => clearTimeout(timer)
  }, [isAtWork, unknown])

  // biome-ignore lint/correctness/useExhaustiveDependencies: after each run the service knows more
  const ask = useCallback(() => {
    if (!hasWear(headId) || unknown.has(headId)) return
    if ((recordOf(headId)?.cacheExpiry ?? 0) >= Date.now()) return
    getHeadUsage(getLocalization(LocalizationFormat.CONTENT_STACK), headId)
      .then(() => {
        if (!recordOf(headId)) unknown.add(headId)
      })
      .catch(error => logDeviceError('Device Management:: getHeadUsage failed', source, error, {}))
  }, [headId, unknown, runs])
  useFocusEffect(ask)
  return usage
}
