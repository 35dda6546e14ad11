/*
 * Runs firstRoute through a table of starts, each row giving only the facts that differ from a
 * later start by somebody signed out. Several rows set competing facts on purpose, so the table
 * pins the order of the checks as well as their results.
 */
import { firstRoute, type StartFacts } from './firstRoute'

const facts = (known: Partial<StartFacts>): StartFacts => ({
  inMaintenance: false,
  signedIn: false,
  biometricSignIn: false,
  firstTimeMarketSelection: false,
  firstTimeOnBoardingScreen: false,
  ...known,
})

/**
 * Spread beside other facts, it shows which of them win over the first-run screens; alone, it
 * shows that the market comes before onboarding.
 */
const firstStart = { firstTimeMarketSelection: true, firstTimeOnBoardingScreen: true }
/**
 * Two rows blank one half each, because firstRoute follows a link only when both are there.
 */
const link = { branchUrl: 'https://pelto.example/a', navReference: 'SignUp' }

test.each<[string, Partial<StartFacts>, string]>([
  [
    'maintenance, whatever else holds',
    { inMaintenance: true, ...firstStart, ...link },
    'Maintenance',
  ],
  ['maintenance, for a signed-in user too', { inMaintenance: true, signedIn: true }, 'Maintenance'],
  ['a link while signed out', { ...firstStart, ...link }, 'link'],
  ['a link that nobody recorded', { ...link, branchUrl: undefined }, 'PreSignIn'],
  ['a link that names no route', { ...link, navReference: '' }, 'PreSignIn'],
  ['a link while signed in', { signedIn: true, ...link }, 'TabNavEntry'],
  ['signed in', { signedIn: true, ...firstStart }, 'TabNavEntry'],
  ['signed in behind the sensor', { signedIn: true, biometricSignIn: true }, 'PreSignIn'],
  [
    'a link while signed in behind the sensor',
    { signedIn: true, biometricSignIn: true, ...link },
    'PreSignIn',
  ],
  [
    'signed in behind the sensor, no market yet',
    { signedIn: true, biometricSignIn: true, ...firstStart },
    'MarketSelection',
  ],
  ['the first start', firstStart, 'MarketSelection'],
  ['a market but no onboarding yet', { firstTimeOnBoardingScreen: true }, 'OnBoarding'],
  ['a later start, signed out', {}, 'PreSignIn'],
  ['a later start, signed out with the sensor on', { biometricSignIn: true }, 'PreSignIn'],
])('%s', (_, known, route) => {
  expect(firstRoute(facts(known))).toBe(route)
})
