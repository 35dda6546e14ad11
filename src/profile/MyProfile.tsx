/*
 * Draws the profile tab from two sources that load apart: the page content, which decides between
 * spinner, error and cards, and the consultation progress, which goes to the cards alone. One
 * refresh serves both the error page and the cards. Before the page chooses, a failed content read
 * is checked against the Apollo cache, and a cached answer with an empty list becomes a ready page
 * without texts.
 */
import { useApolloClient } from '@apollo/client/react'
import { useConsultationProgress } from '@pelto/consultations/useConsultationProgress'
import { getLocalization, LocalizationFormat } from '@pelto/localization/localization'
import { PageBusy } from '@pelto/pageContent/PageBusy'
import { PageError } from '@pelto/pageContent/PageError'
import { TabPage } from '@pelto/pageContent/TabPage'
import { usePageContent } from '@pelto/pageContent/usePageContent'
import { useIsFocused } from '@react-navigation/native'
import { ProfileCards } from './ProfileCards'
import { FETCH_ALL_MY_PROFILE, type ProfilePageContent } from './profilePage'

/** Who the person is, and how far they have come in their consultations. */
export function MyProfile() {
  const content = useProfileContent()
  const { progress, reload } = useConsultationProgress('MyProfile', useIsFocused())
  const refresh = () => {
    // A content read still under way is not asked for a second time; the progress is read again
    // either way.
    if (content.status !== 'loading') content.refresh()
    void reload()
  }

  return (
    <TabPage title={content.status === 'ready' ? content.item.title : ''}>
      {content.status === 'loading' && <PageBusy label="my-profile-activity-indicator" />}
      {content.status === 'failed' && (
        <PageError label="my-profile-error" errorCode={content.errorCode} refresh={refresh} />
      )}
      {content.status === 'ready' && (
        <ProfileCards
          page={content.item}
          progress={progress}
          reloading={content.reloading}
          refresh={refresh}
        />
      )}
    </TabPage>
  )
}

/** An answer without an entry is no failure here: the person and the sign-in need no content. */
function useProfileContent() {
  const content = usePageContent(FETCH_ALL_MY_PROFILE, 'MyProfile')
  const client = useApolloClient()
  if (content.status !== 'failed') return content
  // The cache finds an answer only under the variables it was stored with, so the locale belongs
  // to the lookup.
  const variables = { locale: getLocalization(LocalizationFormat.CONTENT_STACK) }
  const answer = client.readQuery({ query: FETCH_ALL_MY_PROFILE, variables })
  // Only a list that is there and has length 0 gets past this. With nothing cached the left side
  // is undefined, which also differs from 0, and the failure stands.
  if (answer?.result?.items.length !== 0) return content
  const item: Partial<ProfilePageContent> = {}
  // The spread keeps refresh from the failed content, so the cards can still ask for the entry
  // again.
  return { ...content, status: 'ready' as const, item, reloading: false }
}
