import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { permissions } from '@qv/platform/permissions'
import { phone } from '@qv/platform/phone'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { type CommonTexts, component, type HomePage } from './selfieHomePage'

/** From this API level on, an app needs no permission for its own files. */
const ownFilesAreFree = 30

/** Why the selfies cannot be kept: the person has refused for good, or the phone has failed. */
type Problem = { error?: unknown }

/** Older Android phones ask the person. Who refuses for now is asked again the next time. */
async function checkAndroidPermission(): Promise<Problem | undefined> {
  if (phone.platform !== 'android' || phone.apiLevel >= ownFilesAreFree) return
  try {
    const states = await permissions.requestMultiple(['writeStorage', 'readStorage'])
    if (Object.values(states).includes('blocked')) return {}
  } catch (error) {
    return { error }
  }
}

/** Asks for the phone's storage as the page opens. Who refuses it for good is told, and leaves. */
export function useFileStorage(page: HomePage, common: CommonTexts) {
  const navigation = useNavigation()
  const isInView = useIsScreenInView()
  const [problem, setProblem] = useState<Problem>()
  useEffect(() => void checkAndroidPermission().then(setProblem), [])

  const tell = useEffectEvent(({ error }: Problem) => {
    Logger.event('Selfie_Timeline_File_Permissions_Denied', component, {}, 'tap')
    const leave = () => navigation.isFocused() && navigation.goBack()
    const button = { text: common.ok_string, onPress: leave }
    if (error === undefined)
      return showNativeAlert('', page.selfie_file_permission_denied_alert, button)
    Logger.error('Selfie Timeline File Permissions Error', component, error)
    console.debug('Error: ', describeError(error).message)
    showNativeAlert(common.error_string, page.selfie_file_permission_error_alert, button)
  })
  // A push may have opened another page meanwhile. Back here, the person is told.
  useEffect(() => {
    if (problem && isInView) tell(problem)
  }, [problem, isInView])
}
