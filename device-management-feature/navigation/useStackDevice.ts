import { useAuthStore } from '@pelto/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Device } from '../devices/Device'

/**
 * Whether a root stack shows its screens. Without what it is about, as when a link opens it, and as
 * soon as somebody else signs in, it closes.
 */
export function useStackPerson(canOpen: boolean): boolean {
  const navigation = useNavigation()
  const person = useAuthStore(s => s.user?.person_id)
  const [opener] = useState(person)
  const isOpen = canOpen && person === opener
  useEffect(() => {
    if (!isOpen) navigation.goBack()
  }, [isOpen, navigation])
  return isOpen
}

/** The device that a root stack is about. */
export function useStackDevice(initialParams: object): Device | undefined {
  const { device } = initialParams as { device?: Device }
  const isOpen = useStackPerson(Boolean(device))
  return isOpen ? device : undefined
}
