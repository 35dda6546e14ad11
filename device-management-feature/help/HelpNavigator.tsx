import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { deviceStackOptions } from '../look/layout'
import { useHelpRouteStore } from '../routeStores'
import type { HelpRoutes } from './helpRoutes'
import { helpScreens } from './helpScreens'

const Stack = createNativeStackNavigator<HelpRoutes>()

/** The help topics that `useHelpRouteStore` names. */
export function HelpNavigator() {
  const initialParams = useHelpRouteStore(s => s.initialParams)
  return (
    <Stack.Navigator screenOptions={options} screenLayout={boundedScreen}>
      {helpScreens.map(screen => (
        <Stack.Screen key={screen.name} initialParams={{ ...initialParams }} {...screen} />
      ))}
    </Stack.Navigator>
  )
}

const options = { ...deviceStackOptions, contentStyle: { backgroundColor: colors.primaryGray } }
