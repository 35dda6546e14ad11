/*
 * Gathers what the stores, the deep link and the sensor gate know at the start, and turns it into
 * the one route that the splash resets to. firstRoute picks from these facts by priority; only its
 * answer 'link' leads on into followLink. That switches the market first, loads what depends on
 * it, and then has linkTarget name the route and perhaps a page outside the app. Whatever throws
 * on the way ends at the welcome page.
 */
import { useStartStore } from '@pelto/start/startStore'
import { deepLinks, type LinkParams } from '@qv/platform/deepLinks'
import { openAddress } from '@qv/platform/openAddress'
import { loadCommonStrings } from '@qv/services/cms/commonStrings'
import { getConfigState } from '@qv/services/configuration/configurationStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import {
  areGlobalVariablesKnown,
  getBranchUrl,
  getFirstTimeMarketSelection,
  getFirstTimeOnBoardingScreen,
  getJapanRegulatoryScreen,
  getSponsorId,
  setFirstTimeMarketSelection,
  setFirstTimeOnBoardingScreen,
} from '@qv/services/globalVariables/globalStore'
import { inTime } from '@qv/services/inTime'
import {
  getLocalization,
  LocalizationFormat,
  setLocalization,
} from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { isBiometricGateActive, mayHoldSession } from '@qv/services/signIn/biometrics/biometricGate'
import { takeProofOfStart } from '@qv/services/signIn/biometrics/proof'
import { firstRoute } from './firstRoute'
import { linkTarget, type RouteTarget } from './linkTarget'
import { loadPersonAgreements } from './loadPersonAgreements'

/** The market as the splash finds it; a link changes it on the way. */
export const readMarket = () => ({
  country: getLocalization(LocalizationFormat.JUST_COUNTRY),
  language: getLocalization(LocalizationFormat.CS_JUST_LANGUAGE),
  signUpOutside: Boolean(useMarketFlagsStore.getState().flags.forceExternalLinkSignUpByMarket),
})
export type Market = ReturnType<typeof readMarket>

/** Takes the person into the market that the link names, past the first-run screens. */
async function followLink(
  link: LinkParams,
  market: Market,
  routeNames: readonly string[],
): Promise<RouteTarget> {
  // Has to finish before the loads below, because the agreements are those of the current market.
  await setLocalization(link.country, link.language)
  // A load that rejects does not stop the link; it is followed without that answer.
  await Promise.allSettled([
    inTime(loadCommonStrings()),
    inTime(loadPersonAgreements()),
    // Markets sign people up on different pages.
    inTime(useStartStore.getState().followLocale()),
  ])
  // Both flags fall before the link's target is worked out, so they stay down even if its
  // parameters turn out unreadable.
  setFirstTimeMarketSelection(false)
  setFirstTimeOnBoardingScreen(false)
  const configuration = await getConfigState()
  const signUpPage = configuration[`${market.country}_SIGN_UP_EXTERNAL_LINK`]
  // The outside page needs both the market's flag and a configured address. Without either,
  // linkTarget treats "SignUp" like any other route.
  const { route, page } = linkTarget({
    navReference: link.navReference,
    paramsRoute: link.paramsRoute,
    routeNames,
    noticeDue: !getJapanRegulatoryScreen() && market.country === 'JP' && market.language === 'ja',
    externalSignUp: market.signUpOutside && signUpPage ? String(signUpPage) : undefined,
    sponsorId: getSponsorId(),
    configuration,
  })
  // The splash stays until this settles, since the route is returned only afterwards.
  if (page) await openAddress(page)
  return route
}

/** The one route that the app goes on with. Never fails: the welcome page serves everybody. */
export async function decideFirstRoute(
  market: Market,
  routeNames: readonly string[],
): Promise<RouteTarget> {
  try {
    const link = await deepLinks.latestParams()
    // A proof of start makes this false without the gate being asked.
    const biometricSignIn = !takeProofOfStart() && isBiometricGateActive()
    // Not "nobody", where only the answer is late: a link would lead into the session.
    const isShut = biometricSignIn && (await mayHoldSession())
    // Whoever has a session has seen them.
    const mayBeFirstRun = !isShut || areGlobalVariablesKnown()
    // With the sensor on and a possible session, signedIn and biometricSignIn are both true:
    // firstRoute then refuses the link and the tabs alike, and ends at PreSignIn. If the global
    // variables are unknown as well, both first-run flags count as false.
    const route = firstRoute({
      inMaintenance: useDowntimeConfigStore.getState().isAppInMaintenance(),
      signedIn: isShut || useAuthStore.getState().isAuthenticated,
      biometricSignIn,
      branchUrl: getBranchUrl(),
      navReference: link.navReference,
      firstTimeMarketSelection: mayBeFirstRun && getFirstTimeMarketSelection(),
      firstTimeOnBoardingScreen: mayBeFirstRun && getFirstTimeOnBoardingScreen(),
    })
    // The await keeps a rejection of followLink inside this try; a bare return would let it past
    // the catch.
    return route === 'link' ? await followLink(link, market, routeNames) : { name: route }
  } catch (error) {
    console.error('Error get access token: ', JSON.stringify(describeError(error), null, 2))
    return { name: 'PreSignIn' }
  }
}
