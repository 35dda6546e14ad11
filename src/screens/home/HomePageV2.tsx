import { type PageContent, usePageContent } from '@pelto/services/content/usePageContent'
import { Logger } from '@pelto/services/logging/Logger'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { HomeSections } from './HomeSections'
import { FETCH_HOME_V2_DATA, type HomeEntry } from './homeContent'
import { useAppTerms } from './useAppTerms'
import { useIncomingLinks } from './useIncomingLinks'
import { useSurvey } from './useSurvey'

/** The first page of the app: what is new, what the person owns, and what they can do next. */
export function HomePageV2() {
  const content = usePageContent(FETCH_HOME_V2_DATA, 'HomePageV2')
  const failure = useFailure(content)
  useFocusEffect(useCallback(() => Logger.info('User navigated to the Home page.'), []))
  useAppTerms()
  useIncomingLinks()
  useSurvey()

  return (
    <TabPage>
      {content.status === 'loading' && <PageBusy label="home-activity-indicator" />}
      {failure && <PageError label="home-error" {...failure} />}
      {content.status === 'ready' && <HomeSections {...content} />}
    </TabPage>
  )
}

type Content = PageContent<HomeEntry>

/** A failure stays in view while the page is asked for again. */
function useFailure(content: Content) {
  const last = useRef<Extract<Content, { status: 'failed' }>>(undefined)
  if (content.status !== 'loading') last.current = content.status === 'failed' ? content : undefined
  return last.current
}
