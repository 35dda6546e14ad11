import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import type { SkinRoutes } from '../navigation/skinRoutes'

/** Opens the questions about the focus areas above this page, beyond their welcome. */
export function useChangeGoals() {
  const navigation = useNavigation<NavigationProp<SkinRoutes>>()
  return () => {
    // The second press of a double one would open them twice.
    if (navigation.isFocused()) {
      navigation.dispatch(StackActions.push('SkinGoals', { onGoBack: true }))
    }
  }
}
