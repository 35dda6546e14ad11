import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { logDeviceError } from '../../deviceLog'
import { useHeadUsageStore } from '../../scores/scoreStores'
import { getHeadUsage } from '../../service/scores'
import { hasWear } from './headStatus'

const source = 'DeviceOverviewScreen'

/**
 * Seconds of use of a head. A page asks the service each time that it comes to the front without a
 * fresh answer, and not because a head turns out to be unknown.
 */
export function useHeadUsage(headId: string | undefined): number | undefined {
  const usage = useHeadUsageStore(s => s.headUsages.find(it => it.headId === headId)?.usage)
  useFocusEffect(
    useCallback(() => {
      if (!hasWear(headId)) return
      const known = useHeadUsageStore.getState().headUsages.find(it => it.headId === headId)
      if (known && known.cacheExpiry >= Date.now()) return
      getHeadUsage(getLocalization(LocalizationFormat.CONTENT_STACK), headId).catch(error =>
        logDeviceError('Device Management:: getHeadUsage failed', source, error, {}),
      )
    }, [headId]),
  )
  return usage
}
