import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { colors, fontFamily, QVButton } from '@qv/mobile-ui'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AccountHeader } from '../AccountHeader'
import { FETCH_ALL_MANAGE_MY_DATA, type ManageMyDataContent } from './manageMyDataPage'
import { Option } from './Option'
import { SavingPanel } from './SavingPanel'
import { sharingKey } from './saveConsents'
import { useConsents } from './useConsents'
import { useSponsor } from './useSponsor'

/** The person's consents, to be looked at and changed. */
export function ManageMyData() {
  const navigation = useNavigation()
  const isOffered = useFeatureFlagStore(s => s.isEnabled(toggles.appTerms))
  // The content may still lead here while the page is switched off.
  useEffect(() => {
    if (!isOffered && navigation.canGoBack()) navigation.goBack()
  }, [isOffered, navigation])
  return isOffered ? <DataPage /> : null
}

function DataPage() {
  const content = useContent(FETCH_ALL_MANAGE_MY_DATA, 'Profile')
  const sponsorId = useSponsor()
  const consents = useConsents(sponsorId ?? '')

  if (content.status === 'failed') {
    return <PageError label="manage-screen-error-container" {...content} />
  }
  const page = content.status === 'ready' ? content.page : undefined
  const isBusy =
    !page ||
    consents.isLoading ||
    sponsorId === undefined ||
    ('reloading' in content && content.reloading)
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.page}>
      <AccountHeader cartInEveryMarket title={page?.title} backLabel="back-btn" />
      <View style={styles.body} {...accessibility('manage-screen-container')}>
        {isBusy && <PageBusy label="manage-screen-activity-indicator" />}
        {page && <Options page={page} sponsorId={sponsorId} consents={consents} />}
      </View>
    </SafeAreaView>
  )
}

type OptionsProps = {
  page: ManageMyDataContent
  sponsorId: string | undefined
  consents: ReturnType<typeof useConsents>
}

function Options({ page, sponsorId, consents }: OptionsProps) {
  const options = page.options_list?.filter(({ key }) => key !== sharingKey || sponsorId) ?? []
  return (
    <>
      <ScrollView style={styles.body} {...accessibility('manage-screen-scroll-container')}>
        {!consents.isLoading && (
          <View style={styles.card}>
            {options.map((option, index) => (
              <Option
                key={option.accessibility_label}
                option={option}
                index={index}
                consent={consents.consentOf(option.key)}
                onChoose={isGiven => consents.press(option.key, isGiven)}
              />
            ))}
          </View>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <QVButton
          block
          disableAutoCapitalize
          btnText={page.button_label}
          disabled={!consents.isChanged}
          btnStyles={!consents.isChanged && styles.disabled}
          btnTextStyles={[styles.buttonText, !consents.isChanged && styles.disabledText]}
          btnAccessibilityLabel="submit-button"
          onPress={consents.save}
        />
      </View>
      <SavingPanel
        saving={consents.saving}
        texts={page}
        onRetry={consents.save}
        onCancel={consents.cancel}
      />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1, backgroundColor: colors.primaryGray },
  card: { margin: 16, paddingHorizontal: 16, backgroundColor: colors.white },
  footer: { padding: 16 },
  buttonText: { fontFamily: fontFamily.bold, textTransform: 'uppercase' },
  disabled: { backgroundColor: colors.greybackground },
  disabledText: { color: colors.primaryBlack },
})
