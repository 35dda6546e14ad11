import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { Logger } from '@pelto/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useDeviceWork } from '../../alerts/useDeviceWork'
import type { Device } from '../../devices/Device'
import { getMyRoutines, initRoutineData } from '../../service/routines'
import { useMyRoutineStore, useOrvantaCorvessaRoutineStore } from '../routineStores'
import type { LibraryTexts } from './routineLibraryPage'

/** The maker's routines come when the app starts; if they did not, they come now. */
const hasLibrary = () => useOrvantaCorvessaRoutineStore.getState().orvantaRoutines.length > 0

/** Gets the person's routines once the page opens, unless they are fresh, and whenever asked to. */
export function useLoadRoutines(device: Device, texts: LibraryTexts) {
  const navigation = useNavigation()
  const { start } = useDeviceWork('BodyRoutineManagementScreen', device)
  const [isRefreshing, setRefreshing] = useState(false)

  function load(isQuiet: boolean): void {
    if (useMyRoutineStore.getState().myRoutinesCacheExpiry >= Date.now()) return
    start({
      action: 'syncRoutineData',
      call: 'getBodyRoutines',
      message: texts.syncing_distractor_text,
      isQuiet,
      work() {
        setRefreshing(isQuiet)
        const ask = hasLibrary() ? getMyRoutines : initRoutineData
        return ask(getLocalization(LocalizationFormat.CONTENT_STACK)).finally(() =>
          setRefreshing(false),
        )
      },
      done: () => Logger.info('Routines Update Succeeded'),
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
    useMyRoutineStore.getState().setMyRoutinesCacheExpiry(0)
    load(true)
  }

  return { isRefreshing, refresh }
}
