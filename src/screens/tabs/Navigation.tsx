import { ScreenBoundary } from '@qv/mobile-ui/page/ScreenBoundary'
import { isFromLink } from '@qv/services/navigation/deepLinks'
import { useLinkedTab } from '@qv/services/navigation/useLinkedTab'
import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs'
import type {
  NavigationAction,
  NavigationProp,
  ParamListBase,
  Router,
  TabNavigationState,
} from '@react-navigation/native'
import type { ComponentType, ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { enableScreens, screensEnabled } from 'react-native-screens'

export type Tab = {
  name: string
  component: ComponentType
  options?: BottomTabNavigationOptions
}

// In a browser, too: the keyboard would walk through the tabs that are not in view.
if (!screensEnabled()) enableScreens()

type Props = { tabs: Tab[]; screenOptions?: BottomTabNavigationOptions }

const Tabs = createBottomTabNavigator()

/** A frame of tabs. They may come and go while it is shown. */
export const Navigation = ({ tabs, screenOptions }: Props) => (
  <Tabs.Navigator
    UNSTABLE_router={leadHome}
    screenOptions={{ headerShown: false, tabBarButton: TabButton, ...screenOptions }}
    screenLayout={props => <TabFrame {...props} />}
  >
    {tabs.map(({ name, component, options }) => (
      <Tabs.Screen key={name} name={name} component={component} options={options} />
    ))}
  </Tabs.Navigator>
)

type FrameProps = {
  route: { key: string; params?: object }
  navigation: NavigationProp<ParamListBase>
  children: ReactNode
}

/** The bar keeps the phone's lower edge free, so that the pages need not. */
function TabFrame({ route, navigation, children }: FrameProps) {
  const insets = useSafeAreaInsets()
  useLinkedTab(route, navigation)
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

type Target = { name?: string; params?: object }

/** A link or a button may name a tab that this market does not have. */
function leadHome<Action extends NavigationAction>(
  original: Router<TabNavigationState<Record<string, object | undefined>>, Action>,
): Partial<typeof original> {
  return {
    getStateForAction(state, action, options) {
      const { name, params } = (action.type === 'NAVIGATE' && action.payload) as Target
      const isHidden = name && onlyTabs.includes(name) && !options.routeNames.includes(name)
      const home = { name: 'Home', params: isFromLink(params) ? params : undefined }
      const target = isHidden ? { ...action, payload: home } : action
      return original.getStateForAction(state, target, options)
    },
  }
}

// The icon's marker lies on the bar's edge.
const styles = StyleSheet.create({
  button: { justifyContent: 'flex-start', paddingTop: 4.5, paddingHorizontal: 0 },
})
