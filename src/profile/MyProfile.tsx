import { useApolloClient } from '@apollo/client/react'
import { accessibility } from '@pelto/accessibility'
import { useConsultationProgress } from '@pelto/consultations/useConsultationProgress'
import { getLocalization, LocalizationFormat } from '@pelto/localization/localization'
import { PageBusy } from '@pelto/pageContent/PageBusy'
import { PageError } from '@pelto/pageContent/PageError'
import { usePageContent } from '@pelto/pageContent/usePageContent'
import { PeltoLogo, PeltoLogoName, QVSafeAreaView, SafeAreaWithInsets } from '@qv/mobile-ui'
import { useIsFocused } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { HeaderButtons } from './HeaderButtons'
import { ProfileCards } from './ProfileCards'
import { FETCH_ALL_MY_PROFILE, type ProfilePageContent } from './profilePage'

/** Who the person is, and how far they have come in their consultations. */
export function MyProfile() {
  const content = useProfileContent()
  const { progress, reload } = useConsultationProgress('MyProfile', useIsFocused())
  const refresh = () => {
    if (content.status !== 'loading') content.refresh()
    void reload()
  }

  return (
    <SafeAreaWithInsets>
      <QVSafeAreaView
        headerTitle={content.status === 'ready' ? content.item.title : ''}
        headerLeft={
          <View style={styles.logo} {...accessibility('logo')}>
            <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} />
          </View>
        }
        headerRight={<HeaderButtons />}
      >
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
      </QVSafeAreaView>
    </SafeAreaWithInsets>
  )
}

/** An answer without an entry is no failure here: the person and the sign-in need no content. */
function useProfileContent() {
  const content = usePageContent(FETCH_ALL_MY_PROFILE, 'MyProfile')
  const client = useApolloClient()
  if (content.status !== 'failed') return content
  const variables = { locale: getLocalization(LocalizationFormat.CONTENT_STACK) }
  const answer = client.readQuery({ query: FETCH_ALL_MY_PROFILE, variables })
  if (answer?.result?.items.length !== 0) return content
  const item: Partial<ProfilePageContent> = {}
  return { ...content, status: 'ready' as const, item, reloading: false }
}

const styles = StyleSheet.create({ logo: { left: 20 } })
