import type { Device } from '@qv/device-records/devices/Device'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useDeviceWork } from '../alerts/useDeviceWork'

type Library = {
  /** As the log names it: the page, and its functions */
  names: { screen: string; action: string; call: string }
  succeeded: string
  isFresh: () => boolean
  expire: () => void
  /** Asks the service for the person's own, and for the maker's too if they have not come yet. */
  ask: (language: string) => Promise<unknown>
}

type Texts = {
  syncing_distractor_text?: string
  sync_failed_alert_title?: string
  sync_failed_alert_message?: string
  retry_string?: string
}

/** Gets what the person has in a library once the page opens, unless it is fresh, and whenever asked to. */
export function useLoadLibrary(
  { names, succeeded, isFresh, expire, ask }: Library,
  device: Device | undefined,
  texts: Texts,
) {
  const navigation = useNavigation()
  const { start } = useDeviceWork(names.screen, device)
  const [isRefreshing, setRefreshing] = useState(false)

  function load(isQuiet: boolean): void {
    if (isFresh()) return
    start({
      action: names.action,
      call: names.call,
      message: texts.syncing_distractor_text,
      isQuiet,
      work() {
        setRefreshing(isQuiet)
        return ask(getLocalization(LocalizationFormat.CONTENT_STACK)).finally(() =>
          setRefreshing(false),
        )
      },
      done: () => Logger.info(succeeded),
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
    expire()
    load(true)
  }

  return { isRefreshing, refresh }
}
