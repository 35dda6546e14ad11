import { Logger } from '@pelto/logging/Logger'
import { PageBusy } from '@pelto/pageContent/PageBusy'
import { PageError } from '@pelto/pageContent/PageError'
import { TabPage } from '@pelto/pageContent/TabPage'
import { type PageContent, usePageContent } from '@pelto/pageContent/usePageContent'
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
