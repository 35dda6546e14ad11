import { useConsultationProgress } from '@pelto/services/consultations/useConsultationProgress'
import { type PageContent, usePageContent } from '@pelto/services/content/usePageContent'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { useIsFocused } from '@react-navigation/native'
import { ProfileCards } from './ProfileCards'
import { FETCH_ALL_MY_PROFILE, type ProfilePageContent } from './profilePage'

/** An empty answer is no failure here: the person and the sign-in need no content. */
function pageOf(content: PageContent<ProfilePageContent>): Partial<ProfilePageContent> | undefined {
  if (content.status === 'ready') return content.item
  return content.status === 'failed' && content.isEmpty ? {} : undefined
}

/** Who the person is, and how far they have come in their consultations. */
export function MyProfile() {
  const content = usePageContent(FETCH_ALL_MY_PROFILE, 'MyProfile')
  const page = pageOf(content)
  const { progress, reload } = useConsultationProgress('MyProfile', useIsFocused())
  const refresh = () => {
    if (content.status !== 'loading') content.refresh()
    void reload()
  }

  return (
    <TabPage title={page?.title ?? ''}>
      {content.status === 'loading' && <PageBusy label="my-profile-activity-indicator" />}
      {content.status === 'failed' && !page && (
        <PageError label="my-profile-error" errorCode={content.errorCode} refresh={refresh} />
      )}
      {page && (
        <ProfileCards
          page={page}
          progress={progress}
          reloading={content.status === 'ready' && content.reloading}
          refresh={refresh}
        />
      )}
    </TabPage>
  )
}
