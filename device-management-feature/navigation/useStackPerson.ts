import { useAuthStore } from '@pelto/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Device } from '../devices/Device'

/**
 * Whether a root stack shows its screens. Without what it is about, as when a link opens it, and as
 * soon as somebody else signs in, it closes, unless it is `forAll`.
 */
export function useStackPerson(canOpen: boolean, forAll = false): boolean {
  const navigation = useNavigation()
  const person = useAuthStore(s => s.user?.person_id)
  const [opener] = useState(person)
  const isOpen = canOpen && (forAll || person === opener)
  useEffect(() => {
    if (!isOpen) navigation.goBack()
  }, [isOpen, navigation])
  return isOpen
}

/** Whether the opener of a root stack has left the device that it is about. */
export const hasDevice = (initialParams: object) =>
  Boolean((initialParams as { device?: Device }).device)
