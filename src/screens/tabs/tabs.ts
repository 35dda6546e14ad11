/*
 * Describes the app's tabs and picks the ones a market gets. The entries are constants that pair a
 * route name with its component, icon, label and test id, and tabsOf strings them together from
 * the market's flags and the feature toggles. Home is imported outright, while the other four wait
 * behind lazyScreen until they are opened or preloadTabs fetches them. Preloading does not ask
 * tabsOf, so it also loads tabs that the market may not show.
 */
import { HomeNavigationV2, type HomeRoutes } from '@pelto/screens/home/HomeNavigator'
import type { DeviceRoutes } from '@qv/device-management-feature/navigation/deviceRoutes'
import { IconName } from '@qv/mobile-ui'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { type ToggleName, toggles } from '@qv/services/featureToggles/toggles'
import type { NavigatorScreenParams } from '@react-navigation/native'
import type { ComponentType } from 'react'
import type { ProductsRoutes } from '../products/ProductsNavigation'
import type { MyProfileRoutes } from '../profile/MyProfileNavigation'
import type { RoutineRoutes } from '../routine/RoutineStack'

/**
 * Undefined lets a tab be opened without naming a screen inside it.
 */
export type TabRoutes = {
  Home: NavigatorScreenParams<HomeRoutes> | undefined
  Products: NavigatorScreenParams<ProductsRoutes> | undefined
  Routine: NavigatorScreenParams<RoutineRoutes> | undefined
  MyProfile: NavigatorScreenParams<MyProfileRoutes> | undefined
  Devices: NavigatorScreenParams<DeviceRoutes> | undefined
}

type TabEntry = {
  name: keyof TabRoutes
  component: ComponentType
  icon: IconName
  /** Its text among the shared strings, and the one it has without them. */
  labelKey: string
  label: string
  /**
   * Not to be derived from the name: Products has 'product' and MyProfile has 'my-profile'.
   */
  testId: string
}

/**
 * The import stands inside the function, so the module is not loaded along with this one.
 */
const ProductsTab = lazyScreen(
  async () => (await import('@pelto/screens/products/ProductsNavigation')).ProductsNavigation,
)
const RoutineTab = lazyScreen(
  async () => (await import('@pelto/screens/routine/RoutineStack')).RoutineStack,
)
const MyProfileTab = lazyScreen(
  async () => (await import('@pelto/screens/profile/MyProfileNavigation')).MyProfileNavigation,
)
const DevicesTab = lazyScreen(
  async () =>
    (await import('@qv/device-management-feature/navigation/MyDevicesNavigator'))
      .MyDevicesNavigator,
)

/** Loads what stands behind the tabs, while the home page has nothing more to do. */
export function preloadTabs() {
  // A failure shows when the tab is opened, with a way to try again.
  for (const tab of [ProductsTab, RoutineTab, MyProfileTab, DevicesTab])
    tab.preload().catch(() => {})
}

const home: TabEntry = {
  name: 'Home',
  component: HomeNavigationV2,
  icon: IconName.HOME_PELTO,
  labelKey: 'home',
  label: 'Home',
  testId: 'home',
}
const products: TabEntry = {
  name: 'Products',
  component: ProductsTab,
  icon: IconName.PRODUCT,
  labelKey: 'products',
  label: 'Products',
  testId: 'product',
}
const routine: TabEntry = {
  name: 'Routine',
  component: RoutineTab,
  icon: IconName.ROUTINE,
  labelKey: 'routine',
  label: 'Routine',
  testId: 'routine',
}
const myProfile: TabEntry = {
  name: 'MyProfile',
  component: MyProfileTab,
  icon: IconName.MYSKIN,
  labelKey: 'myProfile',
  label: 'My Profile',
  testId: 'my-profile',
}
const devices: TabEntry = {
  name: 'Devices',
  component: DevicesTab,
  icon: IconName.DEVICES,
  labelKey: 'devices',
  label: 'Devices',
  testId: 'devices',
}

/**
 * A missing withoutShop means that there is a shop, and a missing withDevices leaves the tab to
 * its toggle.
 */
type Market = { withoutShop?: boolean; withDevices?: boolean }

/** The tabs of a market, in their order. */
export function tabsOf(market: Market, isEnabled: (toggle: ToggleName) => boolean): TabEntry[] {
  // A condition that fails leaves false in its place, which the filter drops without touching the
  // order. With withoutShop set and both toggles off, Home and MyProfile remain.
  return [
    home,
    !market.withoutShop && products,
    isEnabled(toggles.routineTab) && routine,
    myProfile,
    (market.withDevices || isEnabled(toggles.devicesTab)) && devices,
  ].filter(tab => tab !== false)
}
