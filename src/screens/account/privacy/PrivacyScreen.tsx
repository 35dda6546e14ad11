import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { colors, textStyles } from '@qv/mobile-ui'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AccountHeader } from '../AccountHeader'
import { Option } from './Option'
import { Privacy } from './Privacy'
import { FETCH_ALL_PRIVACY_SETTINGS, type PrivacySettingsContent } from './privacyPage'

/** The person's privacy: switches where the market has them, else a list of pages. */
export function PrivacyScreen() {
  const hasSwitches = useFeatureFlagStore(s => s.isEnabled(toggles.privacySwitches))
  const content = useContent(FETCH_ALL_PRIVACY_SETTINGS, 'Profile')

  // The switches need nothing of the page but its title.
  if (content.status === 'failed' && !hasSwitches) {
    return <PageError label="privacy-error-container" {...content} />
  }
  const page = content.status === 'ready' ? content.page : undefined
  const isBusy = content.status === 'loading' || (content.status === 'ready' && content.reloading)
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.page}>
      <AccountHeader title={page?.title || (hasSwitches ? 'Privacy' : '')} backLabel="back-btn" />
      {isBusy && <PageBusy label="privacy-screen-activity-indicator" />}
      {hasSwitches ? <Privacy /> : page && <OptionList page={page} />}
    </SafeAreaView>
  )
}

const OptionList = ({ page }: { page: PrivacySettingsContent }) => (
  <View style={styles.panel} {...accessibility('privacy-screen-container')}>
    <ScrollView style={styles.list} {...accessibility('privacy-screen-scroll-container')}>
      <Text style={styles.subtitle}>{page.sub_title}</Text>
      {page.options_list?.map(
        (option, index) =>
          option.enabled && (
            <Option key={option.accessibility_label} option={option} index={index} />
          ),
      )}
    </ScrollView>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  panel: { flex: 1 },
  list: { flex: 1, paddingHorizontal: 20 },
  subtitle: {
    paddingVertical: 16,
    ...textStyles.bodyLarge,
    color: colors.primaryBlack,
  },
})
