import { senderOf } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import {
  type NavigationProp,
  type ParamListBase,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native'

/**
 * Lets the phone's back key do what the button at the header's left does, where that is not to leave
 * the screen.
 */
export function useWayBack(goBack: (() => void) | undefined) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  usePreventRemove(Boolean(goBack), ({ data: { action } }) => {
    if (action.type === 'GO_BACK' || action.type === 'POP') goBack?.()
    else senderOf(action, navigation).dispatch(action)
  })
}
