import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack'
import { Color } from '../selfies/Color'
import { type SelfieRoutes, selfieScreens } from './selfieRoutes'

const options: NativeStackNavigationOptions = {
  headerShown: false,
  headerTintColor: Color.BLACK_HOLE,
  animation: 'ios_from_right',
  contentStyle: { backgroundColor: 'white' },
}

const Stack = createNativeStackNavigator<SelfieRoutes>()
const screens = stackScreens(selfieScreens)

type Name = keyof SelfieRoutes
/** The screens of this stack. Without `first` it opens with the first of them. */
type Props = { names: readonly Name[]; first?: Name }

/** It closes when somebody else signs in, who may not have agreed to the selfies. */
export function SelfieStack({ names, first = names[0] }: Props) {
  const isOpen = useStackPerson(true)
  if (!isOpen) return null
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={options} screenLayout={boundedScreen}>
      {screens
        .filter(({ name }) => names.includes(name))
        .map(screen => (
          <Stack.Screen key={screen.name} {...screen} />
        ))}
    </Stack.Navigator>
  )
}
