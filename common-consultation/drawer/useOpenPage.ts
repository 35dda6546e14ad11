import { CommonActions, useNavigation } from '@react-navigation/native'

/** Opens a page by its route. One that is open already comes back as it was left. */
export function useOpenPage() {
  const navigation = useNavigation()
  return (route: string) =>
    navigation.dispatch(CommonActions.navigate(route, undefined, { pop: true }))
}
