/*
 * Asks for the home content and gives it to the page body, which calls back with the loaded page
 * so that the sections can be drawn from it. Three hooks that return nothing used here run beside
 * it while the page is mounted.
 */
import { useQuickStartBanner } from '@qv/device-management-feature'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { HomeSections } from './HomeSections'
import { FETCH_HOME_V2_DATA } from './homePage'
import { useAppTerms } from './useAppTerms'
import { useIncomingLinks } from './useIncomingLinks'
import { useSurvey } from './useSurvey'

/** The first page of the app: what is new, what the person owns, and what they can do next. */
export function HomePageV2() {
  const content = useContent(FETCH_HOME_V2_DATA, 'HomePageV2')
  const QuickStartBanner = useQuickStartBanner()
  // The empty dependency list keeps the callback the same between renders. A new function each
  // time would run the effect again and log on every render in focus.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the Home page.'), []))
  useAppTerms()
  useIncomingLinks()
  useSurvey()

  return (
    <TabPage QuickStartBanner={QuickStartBanner}>
      <PageBody content={content} busyLabel="home-activity-indicator" errorLabel="home-error">
        {(page, { reloading, refresh }) => (
          <HomeSections item={page} reloading={reloading} refresh={refresh} />
        )}
      </PageBody>
    </TabPage>
  )
}
