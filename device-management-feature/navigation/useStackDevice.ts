import { useAuthStore } from '@pelto/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Device } from '../devices/Device'

/**
 * The device that a root stack is about. Without one, as when a link opens the stack, and as soon as
 * somebody else signs in, the stack closes.
 */
export function useStackDevice(initialParams: object): Device | undefined {
  const navigation = useNavigation()
  const person = useAuthStore(s => s.user?.person_id)
  const [opener] = useState(person)
  const { device } = initialParams as { device?: Device }
  const own = person === opener ? device : undefined
  const isWithoutDevice = !own
  useEffect(() => {
    if (isWithoutDevice) navigation.goBack()
  }, [isWithoutDevice, navigation])
  return own
}
