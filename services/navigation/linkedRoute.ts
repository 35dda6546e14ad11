import { isRecord } from '../isRecord'

type RouteName = keyof ReactNavigation.RootParamList
type Route = { name: string; params?: object }
type Params = Record<string, unknown>

/**
 * No link may open these: they lead on by themselves, hold the app, show any address, set a device to
 * work, or have nothing to show but what their opener chose.
 */
const closed: readonly string[] = [
  'SplashScreen',
  'Maintenance',
  'WebView Container',
  'CREATE_EDIT_TREATMENT_STACK',
  'RUN_TREATMENT_STACK',
  'UPDATE_DEVICE_TREATMENTS_STACK',
  'CORVESSA_CUSTOMIZE_ROUTINE_STACK',
  'RUN_ROUTINE_STACK',
  'CORVESSA_LUMBRA_STACK',
  'HELP_STACK',
] satisfies RouteName[]

/** These show a person's own data: visitors are led to My Profile instead. */
const forMembers: readonly string[] = [
  'SkinConsultationFeature',
  'Wellness Consultation',
  'SELFIE_TIMELINE_STACK',
  'SELFIE_TIMELINE_COMPARE_STACK',
  'SELFIE_TIMELINE_PHOTO_STACK',
  'ACHIEVEMENTS_STACK',
  'ACTIVE_CHALLENGE_STACK',
  'AWARD_STACK',
  'CORVESSA_SET_GOALS_STACK',
] satisfies RouteName[]

const text = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** The pages within a tab that links lead to; the others are about something that was chosen before. */
const withinTabs: unknown[] = ['PromotionalProducts', 'Selfie Timeline']

function tabParams(given: unknown) {
  if (!isRecord(given)) return undefined
  // `state` could open any page.
  const { screen, state } = given
  return state === undefined && (screen === undefined || withinTabs.includes(screen))
    ? given
    : undefined
}

/** By route, what of a link's parameters reaches the screen: anybody can write a link. */
const readParams: { [Name in RouteName]?: (params: Params) => object | undefined } = {
  SignUp: ({ afterSignUpNav, afterSignUpParam, goBack }) => ({
    afterSignUpNav: text(afterSignUpNav),
    afterSignUpParam: tabParams(afterSignUpParam),
    goBack: text(goBack),
  }),
  'Product Detail': ({ productId, initialSku }) => ({
    productId: text(productId),
    initialSku: text(initialSku),
  }),
  TabNavEntry: ({ screen }) => ({ screen: text(screen) }),
  // The other pages of the account need a sign-in, which its first page offers.
  Account: ({ screen }) => (screen === 'ProfileMarketSelector' ? { screen } : undefined),
  Routine: () => undefined,
  'Native Checkout': () => undefined,
  // Without parameters these stacks open their first page; the others need a chosen device.
  DEVICE_MANAGEMENT_STACK: () => undefined,
  DEVICE_PAIRING_STACK: () => undefined,
  DEVICE_UPDATE_STACK: () => undefined,
  DEVICE_TROUBLESHOOTING_STACK: () => undefined,
}

/** Where a link to a route leads a visitor; nothing for one that no link may open. */
export function linkedRoute(name: string, params: object): Route | undefined {
  if (closed.includes(name)) return undefined
  if (forMembers.includes(name)) return { name: 'TabNavEntry', params: { screen: 'MyProfile' } }
  const read = Object.hasOwn(readParams, name) ? readParams[name as RouteName] : undefined
  return { name, params: read ? read(params as Params) : params }
}
