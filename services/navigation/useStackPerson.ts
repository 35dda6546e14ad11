import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { usePersonKey } from '../signIn/usePersonKey'

/** Closes the root stack around a component unless it `isOpen`. */
export function useOpenStack(isOpen: boolean): boolean {
  const navigation = useNavigation()
  const { key } = useRoute()
  useEffect(() => {
    if (isOpen) return
    // Named by its key: else the page above it would close, such as the account page with the sign-out.
    const target = navigation.getState()?.key
    navigation.dispatch({ ...StackActions.pop(), source: key, target })
  }, [isOpen, navigation, key])
  return isOpen
}

/**
 * Whether a root stack shows its screens; else it closes. `canOpen` is false while it lacks its
 * parameters, as when a link opens it. Unless it is `forAll`, it also closes when the person changes.
 */
export function useStackPerson(canOpen: boolean, forAll = false): boolean {
  const person = usePersonKey()
  const [opener] = useState(person)
  return useOpenStack(canOpen && (forAll || person === opener))
}
