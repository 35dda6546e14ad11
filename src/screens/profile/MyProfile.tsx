/*
 * Puts the profile tab together from two independent sources: the page's content and the progress
 * in the consultations. PageBody gives the cards the page once there is one, while progress is
 * passed as it stands, so cards can appear before it is known.
 */
import { useQuickStartBanner } from '@qv/device-management-feature'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { useConsultationProgress } from '@qv/services/consultations/useConsultationProgress'
import { useContent } from '@qv/services/content/useContent'
import { useIsFocused } from '@react-navigation/native'
import { ProfileCards } from './ProfileCards'
import { FETCH_ALL_MY_PROFILE } from './profilePage'

/** Who the person is, and how far they have come in their consultations. */
export function MyProfile() {
  const content = useContent(FETCH_ALL_MY_PROFILE, 'MyProfile')
  const QuickStartBanner = useQuickStartBanner()
  // The focus is passed on so that the progress is asked for again when the person returns to the
  // tab.
  const { progress, reload } = useConsultationProgress('MyProfile', useIsFocused())
  const refresh = () => {
    // A first load that is still running is left alone; the progress is asked for either way.
    if (content.status !== 'loading') content.refresh()
    void reload()
  }

  return (
    <TabPage title={content.page?.title} QuickStartBanner={QuickStartBanner}>
      <PageBody
        content={content}
        refresh={refresh}
        busyLabel="my-profile-activity-indicator"
        errorLabel="my-profile-error"
      >
        {(page, { reloading }) => (
          <ProfileCards page={page} progress={progress} reloading={reloading} refresh={refresh} />
        )}
      </PageBody>
    </TabPage>
  )
}
