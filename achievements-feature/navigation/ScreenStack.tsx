import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import type { AchievementsRoutes } from './achievementsRoutes'
import { achievementsScreens } from './achievementsScreens'

type Name = keyof AchievementsRoutes

type Props = {
  /** The screens of this stack. Without `first` it opens with the first of them. */
  names: readonly Name[]
  first?: Name
  /** By screen, what it is given beside the parameters that it is opened with */
  params: { [Screen in Name]?: object }
  options?: NativeStackNavigationOptions
}

const Stack = createNativeStackNavigator<AchievementsRoutes>()

/** The frame that the stacks of the achievements share. They close when somebody else signs in. */
export function ScreenStack({ names, first = names[0], params, options }: Props) {
  const isOpen = useStackPerson(true)
  if (!isOpen) return null
  return (
    <SafeArea style={styles.frame}>
      <View style={styles.fill}>
        <Stack.Navigator
          initialRouteName={first}
          screenOptions={{ ...deviceStackOptions, ...options }}
          screenLayout={boundedScreen}
        >
          {achievementsScreens
            .filter(({ name }) => names.includes(name))
            .map(screen => (
              <Stack.Screen key={screen.name} initialParams={params[screen.name]} {...screen} />
            ))}
        </Stack.Navigator>
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colors.primaryWhite },
  fill: { flex: 1 },
})
