export type StartFacts = {
  inMaintenance: boolean
  signedIn: boolean
  /** Signing in on the way in asks for the face or finger first. */
  biometricSignIn: boolean
  /** The link that referred the person to the app, if one did. */
  branchUrl?: string
  /** The route that this link names. */
  navReference?: unknown
  firstTimeMarketSelection: boolean
  firstTimeOnBoardingScreen: boolean
}

/** Where the app starts; 'link' means that the link decides. */
export function firstRoute(facts: StartFacts) {
  if (facts.inMaintenance) return 'Maintenance'
  if (!facts.signedIn && facts.branchUrl && facts.navReference) return 'link'
  if (facts.signedIn && !facts.biometricSignIn) return 'TabNavEntry'
  if (facts.firstTimeMarketSelection) return 'MarketSelection'
  if (facts.firstTimeOnBoardingScreen) return 'OnBoarding'
  return 'PreSignIn'
}
