/*
 * Turns the `screens` table into a native stack and puts the same frame around each screen: the
 * boundary outermost, then the wait for the texts. Titles are worked out while rendering, from the
 * two text sources subscribed to here, so they follow when texts arrive. Where the feature flag
 * turns this checkout off, nothing is drawn and the route gives way to 'Checkout'.
 */
import { PageShield } from '@qv/mobile-ui/base/PressShield'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { ScreenBoundary } from '@qv/mobile-ui/page/ScreenBoundary'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { type ParamListBase, useNavigation } from '@react-navigation/native'
import {
  createNativeStackNavigator,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { useSnapshot } from 'valtio'
import { themes } from '../look/theme'
import { clearMessages } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { AfterTexts } from './AfterTexts'
import { CartBack } from './CartBack'
import { CheckoutHeader } from './CheckoutHeader'
import { type CheckoutRoutes, screens } from './screens'

const Stack = createNativeStackNavigator<CheckoutRoutes>()

/**
 * Built once when the module loads, so each route keeps one component. Calling `lazyScreen` during
 * rendering would give a new component type each time, and React would mount the screen anew and
 * lose its state.
 */
const entries = Object.entries(screens).map(([name, { screen, load, ...rest }]) => ({
  ...rest,
  name: name as keyof CheckoutRoutes,
  component: screen ?? lazyScreen(load),
}))

/** The cart, and what follows an order, are shown without the CMS's texts as well. */
const canLackTexts = (name: keyof CheckoutRoutes) =>
  name === 'Cart' || Boolean(screens[name].hasNoWayBack)

/** The app's own checkout, from the cart to the order */
export function CheckoutStack() {
  const texts = useStringsStore()
  const { commonStrings } = useSnapshot(commonStringsState)
  // Taken outside the `Stack.Navigator` below, so it is the navigation of the app around the
  // checkout: `replace` and `goBack` act on the whole checkout, not on a screen in it.
  const app = useNavigation<NativeStackNavigationProp<ParamListBase>>()
  // A link may name this cart where the other one is in use.
  const isOff = useFeatureFlagStore(
    s => s.featureToggles.length > 0 && !s.isEnabled(toggles.nativeCart),
  )
  // An empty list of toggles does not count as off, so nobody is sent away before there are any.
  // Navigation is a side effect and has to wait for the effect; until then the `null` below keeps
  // the cart from showing.
  useEffect(() => {
    if (isOff) app.replace('Checkout')
  }, [isOff, app])
  const leave = () => {
    // Of two presses the second would leave the page below as well.
    if (app.isFocused()) app.goBack()
  }
  if (isOff) return null
  return (
    <Stack.Navigator
      screenOptions={{
        header: CheckoutHeader,
        contentStyle: { backgroundColor: themes.colors.whiteSmoke },
      }}
      screenLayout={({ children, route }) => (
        <>
          <ScreenBoundary>
            <AfterTexts canLackTexts={canLackTexts(route.name)}>{children}</AfterTexts>
          </ScreenBoundary>
          <PageShield />
        </>
      )}
    >
      {entries.map(({ name, component, title, hasNoWayBack, clears }) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: title(texts, commonStrings),
            headerBackVisible: !hasNoWayBack,
            ...(name === 'Cart' && {
              headerLeft: ({ label }) => <CartBack label={label} onPress={leave} />,
            }),
          }}
          listeners={{
            // Fires when the screen is taken off the stack, not when another opens above it, so
            // its messages last through such a detour.
            beforeRemove() {
              if (clears) clearMessages([clears])
            },
          }}
        />
      ))}
    </Stack.Navigator>
  )
}
