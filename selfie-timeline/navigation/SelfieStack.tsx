import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useLinkedTab } from '@qv/services/navigation/useLinkedTab'
import { useStackPerson } from '@qv/services/navigation/useStackPerson'
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'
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

const toList = CommonActions.navigate('SELFIE_HOME', undefined, { pop: true })

/** It closes when somebody else signs in, who may not have agreed to the selfies. */
export function SelfieStack({ names, first = names[0] }: Props) {
  const isOpen = useStackPerson(true)
  // A link to the selfies shows the list, also from one of them.
  useLinkedTab(useRoute(), useNavigation(), toList)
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
