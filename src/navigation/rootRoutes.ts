/*
 * Ties route names to the types of their parameters, so that the compiler can check calls that
 * navigate. The parameter types come from the features that own the screens, by type-only imports
 * that vanish when compiled, so this loads no screen. The names derived from the map shape the
 * table in `routes.ts` and the lists in `leadToTabs.ts` and `screens.ts`. The global declaration
 * hands the same map to React Navigation's own hooks.
 */
import type { AccountRoutes } from '@pelto/screens/account/AccountNavigation'
import type { ProductDetailRouteParams } from '@pelto/screens/productDetail/ProductDetail'
import type { RoutineRoutes } from '@pelto/screens/routine/RoutineStack'
import type { SignUpParams } from '@pelto/screens/signUp/SignUp'
import type { TabRoutes } from '@pelto/screens/tabs/tabs'
import type { AchievementsRoutes } from '@qv/achievements-feature/navigation/achievementsRoutes'
import type { FirmwareRoutes } from '@qv/device-management-feature/firmware/firmwareRoutes'
import type { HelpRoutes } from '@qv/device-management-feature/help/helpRoutes'
import type { DeviceRoutes } from '@qv/device-management-feature/navigation/deviceRoutes'
import type { PairingRoutes } from '@qv/device-management-feature/pairing/pairingRoutes'
import type { EditingRoutes } from '@qv/device-management-feature/treatments/editing/editingRoutes'
import type { PresetRoutes } from '@qv/device-management-feature/treatments/presets/presetRoutes'
import type { RunTreatmentRoutes } from '@qv/device-management-feature/treatments/run/runTreatmentRoutes'
import type { TroubleshootingRoutes } from '@qv/device-management-feature/troubleshooting/troubleshootingRoutes'
import type { ConsultationRouteParams } from '@qv/skin-consultation/navigation/skinRoutes'
import type { NavigatorScreenParams } from '@react-navigation/native'

/** Every top-level route with its parameters. Screens reach each other by these names. */
export type RootRoutes = {
  /**
   * Plain `undefined` means that the route takes no parameters; in a union it means that they may
   * be left out.
   */
  SplashScreen: undefined
  MarketSelection: undefined
  OnBoarding: undefined
  JapanRegulatory: undefined
  PreSignIn: undefined
  SignUp: SignUpParams | undefined
  'WebView Container': { url: string; title?: string }
  /**
   * A caller can name a screen inside the nested navigator along with its parameters, or pass
   * nothing, as `leadToTabs` does.
   */
  TabNavEntry: NavigatorScreenParams<TabRoutes> | undefined
  Account: NavigatorScreenParams<AccountRoutes> | undefined
  DEVICE_MANAGEMENT_STACK: NavigatorScreenParams<DeviceRoutes> | undefined
  DEVICE_PAIRING_STACK: NavigatorScreenParams<PairingRoutes> | undefined
  CREATE_EDIT_TREATMENT_STACK: NavigatorScreenParams<EditingRoutes> | undefined
  RUN_TREATMENT_STACK: NavigatorScreenParams<RunTreatmentRoutes> | undefined
  /**
   * With `object` the compiler accepts parameters of any shape, so it will not notice a misspelt
   * one.
   */
  RUN_ROUTINE_STACK: object | undefined
  UPDATE_DEVICE_TREATMENTS_STACK: NavigatorScreenParams<PresetRoutes> | undefined
  DEVICE_UPDATE_STACK: NavigatorScreenParams<FirmwareRoutes> | undefined
  DEVICE_TROUBLESHOOTING_STACK: NavigatorScreenParams<TroubleshootingRoutes> | undefined
  HELP_STACK: NavigatorScreenParams<HelpRoutes> | undefined
  SELFIE_TIMELINE_STACK: object | undefined
  /**
   * This stack and the next two share one map of screens, though `routes.ts` loads a different
   * navigator for each.
   */
  ACHIEVEMENTS_STACK: NavigatorScreenParams<AchievementsRoutes> | undefined
  ACTIVE_CHALLENGE_STACK: NavigatorScreenParams<AchievementsRoutes> | undefined
  AWARD_STACK: NavigatorScreenParams<AchievementsRoutes> | undefined
  CORVESSA_ONBOARDING_STACK: object | undefined
  CORVESSA_CUSTOMIZE_ROUTINE_STACK: object | undefined
  CORVESSA_SET_GOALS_STACK: object | undefined
  CORVESSA_LUMBRA_STACK: object | undefined
  Routine: NavigatorScreenParams<RoutineRoutes> | undefined
  Checkout: object | undefined
  'Native Checkout': object | undefined
  'Wellness Consultation': object | undefined
  SkinConsultationFeature: ConsultationRouteParams | undefined
  'Product Detail': ProductDetailRouteParams
  SELFIE_TIMELINE_COMPARE_STACK: object | undefined
  SELFIE_TIMELINE_PHOTO_STACK: object | undefined
  Maintenance: undefined
}
/**
 * A name added above does not compile until `routes.ts` has an entry for it.
 */
export type RootRouteName = keyof RootRoutes

/**
 * Merges into the library's own interface. `declare global` is allowed only in a module, which the
 * imports above make of this.
 */
declare global {
  namespace ReactNavigation {
    /** What `useNavigation()` leads to, in the packages as well. */
    interface RootParamList extends RootRoutes {}
  }
}
