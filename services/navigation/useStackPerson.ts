import { hasSheets } from '@qv/platform/sheets'
import { StackActions, useNavigation, useNavigationState, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { usePersonKey } from '../signIn/usePersonKey'

/** By the keys of their routes. They stay so if their person comes back, or all pages begin anew. */
const closing = new Set<string>()

/**
 * Closes the root stack around a component once it is no longer open. An iPhone takes all modal pages
 * along that lie above one that closes, such as the account page with the sign-out: there the stack
 * waits, empty, until they have gone.
 */
export function useOpenStack(isOpen: boolean): boolean {
  const navigation = useNavigation()
  const { key } = useRoute()
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.key === key)
  if (!isOpen) closing.add(key)
  const isClosing = closing.has(key)
  const closesNow = isClosing && (isInFront || !hasSheets)
  useEffect(() => {
    if (!closesNow) return
    // Named by its key: else a page above it would close.
    const target = navigation.getState()?.key
    navigation.dispatch({ ...StackActions.pop(), source: key, target })
  }, [closesNow, navigation, key])
  return !isClosing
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
