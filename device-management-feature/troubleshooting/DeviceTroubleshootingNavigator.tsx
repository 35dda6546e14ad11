/*
 * Shows the troubleshooting screens as a modal stack and hands them the params from the route
 * store; `hasDevice` decides by these whether it may open.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { hasDevice } from '../navigation/hasDevice'
import { ModalStack } from '../navigation/ModalStack'
import { useDeviceTroubleshootingRouteStore } from '../routeStores'
import { troubleshootingScreens } from './troubleshootingScreens'

/** Help with the device that `useDeviceTroubleshootingRouteStore` names. */
export function DeviceTroubleshootingNavigator() {
  // Spread below, so even unset params become an empty object.
  const initialParams = useDeviceTroubleshootingRouteStore(s => s.initialParams)
  return (
    <ModalStack
      screens={troubleshootingScreens}
      paramsOf={() => ({ ...initialParams })}
      canOpen={hasDevice(initialParams)}
      color={colors.primaryGray}
    />
  )
}
