import { showNativeAlert } from '@qv/platform/nativeAlert'
import { CommonActions, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { getCommonStrings } from '../cms/commonStrings'
import { Logger } from '../logging/Logger'

/** Says that a button leads nowhere, which only the editors of the content can mend. */
export function tellNoSuchPage(name: string | undefined) {
  Logger.error('There is no page of this name', 'useOpenRoute', new Error(`No route "${name}"`))
  showNativeAlert('', getCommonStrings().pageNotFound || 'This page cannot be opened.')
}

export type OpenRoute = (name: string | undefined, params?: object) => void

/**
 * Opens a route of the app that the content or a link names. Any name may come, or none; the root
 * navigator tells the person about one that it does not know.
 */
export function useOpenRoute(): OpenRoute {
  const navigation = useNavigation()
  return useCallback(
    (name, params) => {
      if (name) navigation.dispatch(CommonActions.navigate(name, params))
      else tellNoSuchPage(name)
    },
    [navigation],
  )
}
