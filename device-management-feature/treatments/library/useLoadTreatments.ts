import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import type { Device } from '../../devices/Device'
import { getMyTreatments, initTreatmentData } from '../../service/treatments'
import { useMyTreatmentStore, useOrvantaTreatmentStore } from '../treatmentStores'
import type { LibraryTexts } from './treatmentLibraryPage'

/** The maker's treatments come when the app starts; if they did not, they come now. */
const hasLibrary = () => useOrvantaTreatmentStore.getState().orvantaTreatments.length > 0

/** Gets the person's treatments once the page opens, unless they are fresh, and whenever asked to. */
export function useLoadTreatments(screen: string, device: Device | undefined, texts: LibraryTexts) {
  const navigation = useNavigation()
  const { start } = useDeviceWork(screen, device)
  const [isRefreshing, setRefreshing] = useState(false)

  function load(isQuiet: boolean): void {
    if (useMyTreatmentStore.getState().myTreatmentsCacheExpiry >= Date.now()) return
    start({
      action: 'syncTreatmentData',
      call: 'getMyTreatments',
      message: texts.syncing_distractor_text,
      isQuiet,
      work() {
        setRefreshing(isQuiet)
        const ask = hasLibrary() ? getMyTreatments : initTreatmentData
        return ask(getLocalization(LocalizationFormat.CONTENT_STACK)).finally(() =>
          setRefreshing(false),
        )
      },
      done: () => Logger.info('My Treatments Update Succeeded'),
      failure: () => ({
        title: texts.sync_failed_alert_title,
        message: texts.sync_failed_alert_message,
        retryText: texts.retry_string,
      }),
      giveUp() {
        if (navigation.isFocused()) navigation.goBack()
      },
    })
  }

  const open = useEffectEvent(() => load(false))
  useEffect(() => open(), [])

  function refresh() {
    useMyTreatmentStore.getState().setMyTreatmentsCacheExpiry(0)
    load(true)
  }

  return { isRefreshing, refresh }
}
