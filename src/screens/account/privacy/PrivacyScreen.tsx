/*
 * Picks one of two privacy pages by a feature flag, which is read from the store so that a change
 * of the flag swaps the page. Both variants ask for the same CMS entry: the switches take just the
 * title from it, while the list also builds its rows from the entry's options. The switches sit
 * inside MembersOnly, but the list has no such wrapper.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import { AccountHeader } from '../AccountHeader'
import { hasWords, listContent } from '../listContent'
import { MembersOnly } from '../MembersOnly'
import { Option } from './Option'
import { Privacy } from './Privacy'
import { FETCH_ALL_PRIVACY_SETTINGS } from './privacyPage'

/** The person's privacy: switches where the market has them, else a list of pages. */
export const PrivacyScreen = () =>
  useFeatureFlagStore(s => s.isEnabled(toggles.privacySwitches)) ? <Switches /> : <PageList />

/** The switches have built-in texts: only the title comes from the CMS. */
function Switches() {
  // Used as the key of Privacy: another account number mounts it afresh, so state inside the
  // component doesn't pass from one person to the next.
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  // The content isn't needed to show the switches. While it loads, or if it fails, the title falls
  // back to 'Privacy' and the switches work without it.
  const content = useContent(FETCH_ALL_PRIVACY_SETTINGS, 'Profile')
  return (
    <AccountFrame title={content.page?.title || 'Privacy'} backLabel="back-btn">
      {(content.status === 'loading' || content.reloading) && (
        <PageBusy label="privacy-screen-activity-indicator" />
      )}
      <MembersOnly>
        <Privacy key={accountNumber} />
      </MembersOnly>
    </AccountFrame>
  )
}

function PageList() {
  const content = useContent(FETCH_ALL_PRIVACY_SETTINGS, 'Profile')
  // The index is attached before the filter, so it stays the option's place in the CMS list. Of
  // three options with the second disabled, rows 0 and 2 remain, and their keys don't move when
  // the second is enabled. Options without words are dropped as well.
  const options = (content.page?.options_list ?? [])
    .map((option, index) => ({ option, index }))
    .filter(({ option }) => option.enabled && hasWords(option))
  // listContent gets the filtered rows beside the content, so the page state can depend on what
  // would really be listed and not just on the CMS answer.
  return (
    <ContentPage
      label="privacy-screen"
      header={<AccountHeader title={content.page?.title} backLabel="back-btn" />}
      content={listContent(content, options)}
      busyLabel="privacy-screen-activity-indicator"
      errorLabel="privacy-error-container"
    >
      {page => (
        <View style={styles.panel} {...accessibility('privacy-screen-container')}>
          <ScrollView style={styles.list} {...accessibility('privacy-screen-scroll-container')}>
            <ContentText style={styles.subtitle}>{page.sub_title}</ContentText>
            {options.map(row => (
              <Option key={row.index} {...row} />
            ))}
          </ScrollView>
        </View>
      )}
    </ContentPage>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  list: { flex: 1, paddingHorizontal: 20 },
  subtitle: { paddingVertical: 16, ...textStyles.bodyLarge, color: colors.primaryBlack },
})
