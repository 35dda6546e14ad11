import { firstRoute } from '@pelto/screens/firstRun/splash/firstRoute'
import { identity } from '@qv/platform/identity'
import type { ContentQuery } from '@qv/services/content/contentQuery'
import {
  getEnableBiometricLogin,
  getFirstTimeMarketSelection,
  getFirstTimeOnBoardingScreen,
} from '@qv/services/globalVariables/globalStore'
import { firstPage } from '@qv/services/navigation/firstPage'
import { preloadScreens } from './screens'

// The first pages are drawn with these. By themselves they would come in dozens of small files.
import '@pelto/screens/firstRun/marketSelection/MarketSelector'
import '@qv/mobile-ui/page/ContentPage'

type FirstPage = Exclude<ReturnType<typeof firstRoute>, 'Maintenance' | 'link'>
// biome-ignore lint/suspicious/noExplicitAny: each page asks for its own content
type Queries = ContentQuery<any>[]

/** What the pages on which the app can start ask the CMS for. */
const contentOf: Record<FirstPage, () => Promise<Queries>> = {
  async MarketSelection() {
    const page = await import('@pelto/screens/firstRun/marketSelection/marketSelectionPage')
    const form = await import('@pelto/screens/marketSelection/MarketSelectionForm')
    return [page.FETCH_ALL_MARKET_SELECTION, form.FETCH_ALL_MARKET_SELECTION_FORM]
  },
  async OnBoarding() {
    return [
      (await import('@pelto/screens/firstRun/onboarding/onBoardingPage')).FETCH_ALL_ONBOARDING,
    ]
  },
  async PreSignIn() {
    return [(await import('@pelto/screens/welcome/preSignInPage')).FETCH_ALL_PRE_SIGN_IN]
  },
  async TabNavEntry() {
    return [(await import('@pelto/screens/home/homePage')).FETCH_HOME_V2_DATA]
  },
}

/**
 * Brings the code of the page that will probably come first, while the start waits for its first
 * answers. Gives what the page will ask the CMS for.
 */
export async function preloadFirstPage(): Promise<Queries> {
  const { authenticated } = await identity.isAuthenticated()
  const name = firstRoute({
    inMaintenance: false,
    signedIn: authenticated,
    biometricSignIn: getEnableBiometricLogin(),
    firstTimeMarketSelection: getFirstTimeMarketSelection(),
    firstTimeOnBoardingScreen: getFirstTimeOnBoardingScreen(),
  }) as FirstPage
  preloadScreens(name)
  void firstPage.then(() => preloadScreens('TabNavEntry'))
  return contentOf[name]()
}
