import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { type PermissionState, permissions } from '@qv/platform/permissions'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { component } from './photoPage'

/**
 * Whether the person lets the app use the camera. Who does not is told why it is needed, once there
 * is a `message`, and leaves.
 */
export function useCameraPermission(message: string | undefined): boolean {
  const navigation = useNavigation()
  const isInView = useIsScreenInView()
  const [permission, setPermission] = useState<PermissionState>()
  useEffect(() => {
    permissions.request('camera').then(setPermission, () => setPermission('unavailable'))
  }, [])

  const refuse = useEffectEvent(() => {
    Logger.event('Selfie_Timeline_Camera_Permission_Denied', component, undefined, 'tap')
    // A push may have opened another page meanwhile. Back here, the person is told again.
    const leave = () => navigation.isFocused() && navigation.goBack()
    showNativeAlert('', message ?? '', { text: 'OK', onPress: leave })
  })
  const isRefused = permission === 'denied' || permission === 'blocked'
  const isTold = isRefused && isInView && message !== undefined
  useEffect(() => {
    if (isTold) refuse()
  }, [isTold])

  return permission !== undefined && !isRefused
}
