import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { usePersonKey } from '../signIn/usePersonKey'

/**
 * Whether a root stack shows its screens. Without what it is about, as when a link opens it, and as
 * soon as somebody else signs in, it closes, unless it is `forAll`.
 */
export function useStackPerson(canOpen: boolean, forAll = false): boolean {
  const navigation = useNavigation()
  const { key } = useRoute()
  const person = usePersonKey()
  const [opener] = useState(person)
  const isOpen = canOpen && (forAll || person === opener)
  useEffect(() => {
    if (isOpen) return
    // Not the page above it, such as the account page on which the person signs out.
    const target = navigation.getState()?.key
    navigation.dispatch({ ...StackActions.pop(), source: key, target })
  }, [isOpen, navigation, key])
  return isOpen
}
