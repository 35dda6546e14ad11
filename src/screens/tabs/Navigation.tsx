import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs'
import type { NavigationAction, Router, TabNavigationState } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { Pressable, StyleSheet } from 'react-native'

export type Tab = {
  name: string
  component: ComponentType
  options?: BottomTabNavigationOptions
}

type Props = { tabs: Tab[]; screenOptions?: BottomTabNavigationOptions }

const Tabs = createBottomTabNavigator()

/** A frame of tabs. They may come and go while it is shown. */
export const Navigation = ({ tabs, screenOptions }: Props) => (
  <Tabs.Navigator
    UNSTABLE_router={leadHome}
    screenOptions={{ headerShown: false, tabBarButton: TabButton, ...screenOptions }}
    screenLayout={boundedScreen}
  >
    {tabs.map(({ name, component, options }) => (
      <Tabs.Screen key={name} name={name} component={component} options={options} />
    ))}
  </Tabs.Navigator>
)

// Without the address that the navigator hands over: a browser would leave the app for it.
const TabButton = ({ style, children, onPress, onLongPress, ...rest }: BottomTabBarButtonProps) => (
  <Pressable
    role={rest.role}
    aria-label={rest['aria-label']}
    aria-selected={rest['aria-selected']}
    testID={rest.testID}
    onPress={onPress}
    onLongPress={onLongPress}
    style={[style, styles.button]}
  >
    {children}
  </Pressable>
)

/** Tabs that no other navigator knows, so that a way to a hidden one would lead nowhere. */
const onlyTabs = ['Products', 'Devices']

/** A link or a button may name a tab that this market does not have. */
function leadHome<Action extends NavigationAction>(
  original: Router<TabNavigationState<Record<string, object | undefined>>, Action>,
): Partial<typeof original> {
  return {
    getStateForAction(state, action, options) {
      const name = action.type === 'NAVIGATE' && (action.payload as { name?: string }).name
      const isHidden = name && onlyTabs.includes(name) && !options.routeNames.includes(name)
      const target = isHidden ? { ...action, payload: { name: 'Home' } } : action
      return original.getStateForAction(state, target, options)
    },
  }
}

// The icon's marker lies on the bar's edge.
const styles = StyleSheet.create({
  button: { justifyContent: 'flex-start', paddingTop: 4.5, paddingHorizontal: 0 },
})
