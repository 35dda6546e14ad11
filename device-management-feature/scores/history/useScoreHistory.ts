/*
 * Hands out the stored score history and asks for a new one when the screen gains focus and the
 * stored one has expired. The answer of the request is not read here: what the caller sees comes
 * from the store, while the local state only tells whether a request is running.
 */
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { useFocusEffect } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useCallback, useState } from 'react'
import { logDeviceError } from '../../deviceLog'
import type { Device } from '../../devices/Device'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { getKexiScoreHistory } from '../../service/scores'
import { type KexiScoreHistory, useKexiScoreHistoryStore } from '../scoreStores'

/**
 * The scores of the last seven days. They are asked for anew once they are old, whenever the screen
 * comes to the front; `given` ones stay as they are.
 */
export function useScoreHistory(device: Device | undefined, given: KexiScoreHistory | undefined) {
  const history = useKexiScoreHistoryStore(s => s.historyData)
  const [isBusy, setBusy] = useState(false)
  // Just the presence of `given` counts, so a new object with the same role does not run the
  // effect again.
  const isGiven = given !== undefined

  useFocusEffect(
    useCallback(() => {
      // Read at the moment of focus instead of subscribed to, so a changed expiry does not itself
      // start another run.
      const { historyDataCacheExpiry } = useKexiScoreHistoryStore.getState()
      if (isGiven || historyDataCacheExpiry >= Date.now()) return
      // Leaving the screen does not stop the request. Without this flag its late end could clear
      // the busy state of a newer run.
      let isThere = true
      setBusy(true)
      const today = dayjs()
      const language = getLocalization(LocalizationFormat.CONTENT_STACK)
      // Both ends count, so six days back makes seven: 2 to 8 May. A failure is logged and goes no
      // further, and the busy state still ends.
      getKexiScoreHistory(language, today.subtract(6, 'day').toDate(), today.toDate())
        .catch(error =>
          logDeviceError(
            'KexiScoreHistory:: getKexiScoreHistory failed',
            'KexiScoreHistoryWidget',
            error,
            {},
            device && getLiveDevice(device),
          ),
        )
        .finally(() => isThere && setBusy(false))
      return () => {
        isThere = false
        setBusy(false)
      }
    }, [isGiven, device]),
  )
  return { history, isBusy }
}
