/*
 * Opens the help screens as a modal stack with the parameters taken from the route store.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { ModalStack } from '../navigation/ModalStack'
import { useHelpRouteStore } from '../routeStores'
import { helpScreens } from './helpScreens'

/** The help topics that `useHelpRouteStore` names. */
export function HelpNavigator() {
  // May be unset; the spread below then gives an empty object.
  const initialParams = useHelpRouteStore(s => s.initialParams)
  return (
    <ModalStack
      canOpen
      isOnlyRead
      screens={helpScreens}
      paramsOf={() => ({ ...initialParams })}
      color={colors.primaryGray}
    />
  )
}
