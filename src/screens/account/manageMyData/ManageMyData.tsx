import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { withDefaults } from '@pelto/services/content/withDefaults'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { colors, QVButton } from '@qv/mobile-ui'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AccountHeader } from '../AccountHeader'
import { hasWords } from '../OptionRow'
import { defaults, FETCH_ALL_MANAGE_MY_DATA, type ManageMyDataPage } from './manageMyDataPage'
import { Option } from './Option'
import { SavingPanel } from './SavingPanel'
import { sharingKey } from './saveConsents'
import { useConsents } from './useConsents'
import { useSponsor } from './useSponsor'

/** The person's consents, to be looked at and changed. */
export function ManageMyData() {
  const navigation = useNavigation()
  const isOffered = useFeatureFlagStore(s => s.isEnabled(toggles.appTerms))
  const personId = useAuthStore(s => s.user?.person_id)
  // The content may still lead here while the page is switched off.
  useEffect(() => {
    if (!isOffered && navigation.canGoBack()) navigation.goBack()
  }, [isOffered, navigation])
  return isOffered ? <DataPage key={personId} /> : null
}

function DataPage() {
  const content = useContent(FETCH_ALL_MANAGE_MY_DATA, 'Profile')
  const sponsorId = useSponsor()
  const consents = useConsents(sponsorId ?? '')
  return (
    <ContentPage
      label="manage-screen"
      header={<AccountHeader cartInEveryMarket title={content.page?.title} backLabel="back-btn" />}
      content={content}
      isBusy={consents.isLoading || sponsorId === undefined}
      busyLabel="manage-screen-activity-indicator"
      errorLabel="manage-screen-error-container"
    >
      {(page, { refresh }) => (
        <Options page={page} sponsorId={sponsorId} consents={consents} refresh={refresh} />
      )}
    </ContentPage>
  )
}

type OptionsProps = {
  page: ManageMyDataPage
  sponsorId: string | undefined
  consents: ReturnType<typeof useConsents>
  refresh: () => void
}

function Options({ page, sponsorId, consents, refresh }: OptionsProps) {
  const texts = withDefaults(page, defaults)
  const written = page.options_list?.filter(hasWords) ?? []
  if (written.length === 0) {
    return <PageError label="manage-screen-error-container" refresh={refresh} />
  }
  const options = written.filter(({ key }) => key !== sharingKey || sponsorId)
  return (
    <View style={styles.body} {...accessibility('manage-screen-container')}>
      <ScrollView style={styles.body} {...accessibility('manage-screen-scroll-container')}>
        {!consents.isLoading && (
          <View style={styles.card}>
            {options.map((option, index) => {
              const { key = '' } = option
              return (
                <Option
                  key={key || index}
                  option={option}
                  index={index}
                  consent={consents.consentOf(key)}
                  onChoose={isGiven => consents.press(key, isGiven)}
                />
              )
            })}
          </View>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <QVButton
          block
          disableAutoCapitalize
          btnText={texts.button_label}
          disabled={!consents.isChanged}
          btnStyles={!consents.isChanged && styles.disabled}
          btnTextStyles={[styles.buttonText, !consents.isChanged && styles.disabledText]}
          btnAccessibilityLabel="submit-button"
          onPress={consents.save}
        />
      </View>
      <SavingPanel
        saving={consents.saving}
        texts={texts}
        onRetry={consents.save}
        onCancel={consents.cancel}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.primaryGray },
  card: { margin: 16, paddingHorizontal: 16, backgroundColor: colors.white },
  footer: { padding: 16, backgroundColor: colors.white },
  buttonText: { textTransform: 'uppercase' },
  disabled: { backgroundColor: colors.greybackground },
  disabledText: { color: colors.primaryBlack },
})
