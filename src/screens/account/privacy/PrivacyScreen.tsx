import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import { AccountHeader } from '../AccountHeader'
import { hasWords } from '../OptionRow'
import { Option } from './Option'
import { Privacy } from './Privacy'
import { FETCH_ALL_PRIVACY_SETTINGS, type PrivacySettingsPage } from './privacyPage'

/** The person's privacy: switches where the market has them, else a list of pages. */
export function PrivacyScreen() {
  const hasSwitches = useFeatureFlagStore(s => s.isEnabled(toggles.privacySwitches))
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const content = useContent(FETCH_ALL_PRIVACY_SETTINGS, 'Profile')
  const title = content.page?.title

  // The switches need nothing of the page but its title.
  if (hasSwitches) {
    return (
      <AccountFrame title={title || 'Privacy'} backLabel="back-btn">
        {(content.status === 'loading' || content.reloading) && (
          <PageBusy label="privacy-screen-activity-indicator" />
        )}
        <Privacy key={accountNumber} />
      </AccountFrame>
    )
  }
  return (
    <ContentPage
      label="privacy-screen"
      header={<AccountHeader title={title} backLabel="back-btn" />}
      content={content}
      busyLabel="privacy-screen-activity-indicator"
      errorLabel="privacy-error-container"
    >
      {(page, { refresh }) => <OptionList page={page} refresh={refresh} />}
    </ContentPage>
  )
}

type OptionListProps = { page: PrivacySettingsPage; refresh: () => void }

function OptionList({ page, refresh }: OptionListProps) {
  const options = (page.options_list ?? [])
    .map((option, index) => ({ option, index }))
    .filter(({ option }) => option.enabled && hasWords(option))
  if (options.length === 0) return <PageError label="privacy-error-container" refresh={refresh} />
  return (
    <View style={styles.panel} {...accessibility('privacy-screen-container')}>
      <ScrollView style={styles.list} {...accessibility('privacy-screen-scroll-container')}>
        <ContentText style={styles.subtitle}>{page.sub_title}</ContentText>
        {options.map(row => (
          <Option key={row.index} {...row} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  list: { flex: 1, paddingHorizontal: 20 },
  subtitle: { paddingVertical: 16, ...textStyles.bodyLarge, color: colors.primaryBlack },
})
