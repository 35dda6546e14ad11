/*
 * Sets up the stack of pages behind one tab, starting with the shop window. The stack shows no
 * headers, and `boundedScreen` is laid around each page.
 */
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { PromotionalProducts, type PromotionParams } from '../promotion/PromotionalProducts'
import { Products } from './Products'

/**
 * Ties each route name to its parameters; plain `undefined` means that a route takes none.
 */
export type ProductsRoutes = {
  ProductsProducts: { selectedTab?: string | null } | undefined
  DeviceOverview: undefined
  PromotionalProducts: PromotionParams | undefined
}

/**
 * The import runs inside a function, so the device pages are not loaded along with this module.
 * Made once out here, since a component created anew on each draw would lose its state.
 */
const DeviceManagementStack = lazyScreen(
  async () =>
    (await import('@qv/device-management-feature/navigation/DeviceNavigator')).DeviceNavigator,
)

const Stack = createNativeStackNavigator<ProductsRoutes>()

/** What lies behind the Products tab. */
export const ProductsNavigation = () => (
  <Stack.Navigator
    initialRouteName="ProductsProducts"
    screenOptions={{ headerShown: false }}
    screenLayout={boundedScreen}
  >
    <Stack.Screen name="ProductsProducts" component={Products} />
    <Stack.Screen name="DeviceOverview" component={DeviceManagementStack} />
    <Stack.Screen name="PromotionalProducts" component={PromotionalProducts} />
  </Stack.Navigator>
)
