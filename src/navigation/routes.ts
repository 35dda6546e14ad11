/*
 * Holds, for each root route, its screen or a way to load it, and how it is presented. Only the
 * splash screen is imported outright; the other entries call `import()` inside a function, so
 * reading this table does not load their screens. `screens.ts` turns the entries into components
 * and passes the loaders to `lazyScreen`, while `pageOptions` reads the presentations to find out
 * whether a page lies over a modal. A changed presentation can therefore alter how ordinary pages
 * opened above that route are shown, too.
 */
import { Splash } from '@pelto/screens/firstRun/splash/Splash'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import type { RootRouteName } from './rootRoutes'

/**
 * An entry has either `screen` or `load`. `screens.ts` relies on this when it falls back to the
 * loader wherever `screen` is missing.
 */
type RouteEntry = {
  /**
   * `pageOptions` looks only at the presentation in here. Left out, it marks an ordinary page,
   * which `isOverModal` tells by its being undefined.
   */
  options?: NativeStackNavigationOptions
  /** What the screen shows, where something else is to open over it and not in its place. */
  // biome-ignore lint/suspicious/noExplicitAny: each screen takes the parameters of its own route
  getId?: ({ params }: { params?: any }) => string | undefined
} & (
  | {
      /** Only the route at start brings its screen along. */
      // biome-ignore lint/suspicious/noExplicitAny: each screen takes the properties of its own route
      screen: ComponentType<any>
    }
  | {
      /**
       * Declared so that `screen` can be read on both variants; where it is undefined, the
       * compiler knows that `load` exists.
       */
      screen?: undefined
      /** Loads the screen when the route is first opened. */
      // biome-ignore lint/suspicious/noExplicitAny: each screen takes the properties of its own route
      load: () => Promise<ComponentType<any>>
    }
)

/**
 * `isModal` says no to such a page itself, as it covers the whole phone, but yes to an ordinary
 * page opened over it.
 */
const sheet: NativeStackNavigationOptions = { presentation: 'transparentModal' }
/**
 * A swipe cannot close these, so work under way inside is not lost by a stray gesture. `goBack`,
 * which `useBackKey` calls, does not depend on this option.
 */
const heldSheet: NativeStackNavigationOptions = { ...sheet, gestureEnabled: false }

/** In the order of registration; the first is the route at start. */
export const routes: { [Name in RootRouteName]: RouteEntry } = {
  SplashScreen: { screen: Splash },
  MarketSelection: {
    // The path has to be a literal for the bundler to find the module. The component is a named
    // export, so it is picked from the module once that has arrived.
    load: async () =>
      (await import('@pelto/screens/firstRun/marketSelection/MarketSelector')).MarketSelector,
  },
  OnBoarding: {
    load: async () => (await import('@pelto/screens/firstRun/onboarding/OnBoarding')).OnBoarding,
  },
  JapanRegulatory: {
    load: async () =>
      (await import('@pelto/screens/firstRun/regulatoryNotice/JapanRegulatory')).JapanRegulatory,
  },
  PreSignIn: {
    load: async () => (await import('@pelto/screens/welcome/PreSignIn')).PreSignIn,
  },
  SignUp: { load: async () => (await import('@pelto/screens/signUp/SignUp')).SignUp },
  'WebView Container': {
    load: async () => (await import('@pelto/screens/webView/WebViewContainer')).WebViewContainer,
  },
  TabNavEntry: {
    // Below may lie the welcome page, where a visitor would lose their place.
    options: { gestureEnabled: false },
    // `preloadFirstPage` asks for this screen ahead of time, and `leadToTabs` puts the route in
    // place of a page that has nothing behind it.
    load: async () => (await import('@pelto/screens/tabs/TabNavEntry')).TabNavEntry,
  },
  Account: {
    load: async () => (await import('@pelto/screens/account/AccountNavigation')).AccountNavigation,
  },
  DEVICE_MANAGEMENT_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/navigation/DeviceNavigator')).DeviceNavigator,
  },
  DEVICE_PAIRING_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/pairing/PairingNavigator')).PairingNavigator,
  },
  CREATE_EDIT_TREATMENT_STACK: {
    options: heldSheet,
    load: async () =>
      (
        await import(
          '@qv/device-management-feature/treatments/editing/CreateEditTreatmentNavigator'
        )
      ).CreateEditTreatmentNavigator,
  },
  RUN_TREATMENT_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/treatments/run/RunTreatmentNavigator'))
        .RunTreatmentNavigator,
  },
  RUN_ROUTINE_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/routines/run/RunRoutineNavigator'))
        .RunRoutineNavigator,
  },
  UPDATE_DEVICE_TREATMENTS_STACK: {
    options: heldSheet,
    load: async () =>
      (
        await import(
          '@qv/device-management-feature/treatments/presets/UpdateDeviceTreatmentsNavigator'
        )
      ).UpdateDeviceTreatmentsNavigator,
  },
  DEVICE_UPDATE_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/firmware/DeviceUpdateNavigator'))
        .DeviceUpdateNavigator,
  },
  DEVICE_TROUBLESHOOTING_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/troubleshooting/DeviceTroubleshootingNavigator'))
        .DeviceTroubleshootingNavigator,
  },
  HELP_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/help/HelpNavigator')).HelpNavigator,
  },
  SELFIE_TIMELINE_STACK: {
    options: heldSheet,
    // The compare and photo routes below import this same package. A module is loaded once, so
    // whichever of the three opens first brings it for the others.
    load: async () => (await import('@qv/selfie-timeline')).SelfieTimelineStack,
  },
  ACHIEVEMENTS_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/achievements-feature/navigation/AchievementsNavigator'))
        .AchievementsNavigator,
  },
  ACTIVE_CHALLENGE_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/achievements-feature/navigation/ActiveChallengeNavigator'))
        .ActiveChallengeNavigator,
  },
  AWARD_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/achievements-feature/navigation/AwardNavigator')).AwardNavigator,
  },
  CORVESSA_ONBOARDING_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/goals/onboarding/CorvessaOnboardingNavigator'))
        .CorvessaOnboardingNavigator,
  },
  CORVESSA_CUSTOMIZE_ROUTINE_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/routines/editing/CustomizeRoutineNavigator'))
        .CustomizeRoutineNavigator,
  },
  CORVESSA_SET_GOALS_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/goals/setting/SetGoalsNavigator'))
        .SetGoalsNavigator,
  },
  CORVESSA_LUMBRA_STACK: {
    options: heldSheet,
    load: async () =>
      (await import('@qv/device-management-feature/routines/quickStart/CorvessaLumbraNavigator'))
        .CorvessaLumbraNavigator,
  },
  Routine: { load: async () => (await import('@pelto/screens/routine/RoutineStack')).RoutineStack },
  Checkout: { load: async () => (await import('@pelto/screens/webCart/Cart')).Cart },
  'Native Checkout': {
    // Without options this is an ordinary page. Opened from a product over the tabs, the
    // presentations are undefined, 'modal', undefined, so `pageOptions` makes it cover the whole
    // phone where there are sheets.
    load: async () => (await import('@qv/checkout-native/navigation/CheckoutStack')).CheckoutStack,
  },
  'Wellness Consultation': {
    load: async () => (await import('@qv/wellness-consultation')).WellnessConsultationStack,
  },
  SkinConsultationFeature: {
    load: async () => (await import('./SkinConsultationFeature')).SkinConsultationFeature,
  },
  'Product Detail': {
    options: { presentation: 'modal', animation: 'slide_from_bottom' },
    // Two products get a page each, while navigating to an id that is already open finds that
    // page. The SKU counts only when `productId` is null or undefined. `keepPagesInPlace` steps in
    // when the page found lies further down.
    getId: ({ params }) => params?.productId ?? params?.initialSku,
    load: async () => (await import('@pelto/screens/productDetail/ProductDetail')).ProductDetail,
  },
  SELFIE_TIMELINE_COMPARE_STACK: {
    options: sheet,
    // Unlike the timeline itself, this page and the photo page keep the swipe that closes them.
    load: async () => (await import('@qv/selfie-timeline')).SelfieTimelineCompareStack,
  },
  SELFIE_TIMELINE_PHOTO_STACK: {
    options: sheet,
    load: async () => (await import('@qv/selfie-timeline')).SelfieTimelinePhotoStack,
  },
  Maintenance: {
    options: { presentation: 'modal' },
    // When this is the only open page, `isModal` answers false despite the presentation, since a
    // modal needs something behind it.
    load: async () =>
      (await import('@pelto/screens/firstRun/maintenance/MaintenanceScreen')).MaintenanceScreen,
  },
}

/**
 * `Object.keys` gives plain strings, hence the cast. It keeps the order in which these names are
 * written, so moving an entry above `SplashScreen` would change the route at start.
 */
export const routeNames = Object.keys(routes) as RootRouteName[]
