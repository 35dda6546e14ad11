import { ScreenBoundary } from '@qv/mobile-ui/page/ScreenBoundary'
import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs'
import type { NavigationAction, Router, TabNavigationState } from '@react-navigation/native'
import type { ComponentType, ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { enableScreens } from 'react-native-screens'

export type Tab = {
  name: string
  component: ComponentType
  options?: BottomTabNavigationOptions
}

// In a browser, too: the keyboard would walk through the tabs that are not in view.
enableScreens()

type Props = { tabs: Tab[]; screenOptions?: BottomTabNavigationOptions }

const Tabs = createBottomTabNavigator()

/** A frame of tabs. They may come and go while it is shown. */
export const Navigation = ({ tabs, screenOptions }: Props) => (
  <Tabs.Navigator
    UNSTABLE_router={leadHome}
    screenOptions={{ headerShown: false, tabBarButton: TabButton, ...screenOptions }}
    screenLayout={({ children }) => <AboveBar>{children}</AboveBar>}
  >
    {tabs.map(({ name, component, options }) => (
      <Tabs.Screen key={name} name={name} component={component} options={options} />
    ))}
  </Tabs.Navigator>
)

/** The bar keeps the phone's lower edge free, so that the pages need not. */
function AboveBar({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets()
  return (
    <SafeAreaInsetsContext.Provider value={{ ...insets, bottom: 0 }}>
      <ScreenBoundary>{children}</ScreenBoundary>
    </SafeAreaInsetsContext.Provider>
  )
}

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

/** Tabs that a market may lack. No other navigator has these routes, so Home opens in their place. */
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
