/*
 * Shows a person's consents as a list of options and saves what is changed. The outer component
 * checks the feature flag and ties the page to one person, the middle one gathers content, sponsor
 * and consents, and the inner one draws the options, the save button and the panel about the
 * saving. Choosing, saving, retrying and cancelling all go through the one object from
 * useConsents, so list, button and panel follow the same state.
 */
import { colors, QVButton } from '@qv/mobile-ui'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { sharingCondition } from '@qv/services/sponsor/sharingConsent'
import { useSponsor } from '@qv/services/sponsor/useSponsor'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AccountHeader } from '../AccountHeader'
import { hasWords, listContent } from '../listContent'
import { MembersOnly } from '../MembersOnly'
import { NotRead } from '../NotRead'
import { useHeldWhileAway } from '../useHeldWhileAway'
import { useUnsavedInAccount } from '../useUnsavedInAccount'
import {
  type DataOption,
  defaults,
  FETCH_ALL_MANAGE_MY_DATA,
  type ManageMyDataPage,
} from './manageMyDataPage'
import { Option } from './Option'
import { SavingPanel } from './SavingPanel'
import { useConsents } from './useConsents'

/** The person's consents, to be looked at and changed. */
export function ManageMyData() {
  const navigation = useNavigation()
  const isOffered = useFeatureFlagStore(s => s.isEnabled(toggles.appTerms))
  // This id is the key of DataPage, so another person gets a freshly mounted page. Taken straight
  // from the store, it would become undefined as soon as the user is cleared, and the page would
  // be mounted anew at once.
  const personId = useHeldWhileAway(useAuthStore(s => s.user?.person_id))
  // The content may still lead here while the page is switched off.
  useEffect(() => {
    // As the first route of a stack the page has nothing to go back to; it then stays open and
    // renders nothing.
    if (!isOffered && navigation.canGoBack()) navigation.goBack()
  }, [isOffered, navigation])
  return isOffered ? <DataPage key={personId} /> : null
}

function DataPage() {
  const content = useContent(FETCH_ALL_MANAGE_MY_DATA, 'Profile')
  const sponsor = useSponsor()
  // Until the sponsor is known an empty id goes in, and isBusy below keeps the page busy for that
  // time.
  const consents = useConsents(sponsor.id ?? '')
  // Without content this is an empty list. The sharing option is taken out later, where the
  // options are handed on, since it makes sense only with a sponsor to share with.
  const options = content.page?.options_list?.filter(hasWords) ?? []
  const { saving, isChanged } = consents
  // A running save is looked at first, because choices may still count as changed while it runs
  // and "saving" must win then.
  useUnsavedInAccount(saving === 'saving' ? 'saving' : isChanged ? 'changed' : 'unchanged')
  return (
    <ContentPage
      label="manage-screen"
      header={<AccountHeader cartInEveryMarket title={content.page?.title} backLabel="back-btn" />}
      content={listContent(content, options)}
      isBusy={consents.isLoading || sponsor.id === undefined}
      refresh={() => {
        // Content that is still loading is not asked for again; consents and sponsor are refreshed
        // in either case.
        if (content.status !== 'loading') content.refresh()
        consents.refresh()
        sponsor.refresh()
      }}
      busyLabel="manage-screen-activity-indicator"
      errorLabel="manage-screen-error-container"
    >
      {page => (
        <MembersOnly hasBegun={isChanged}>
          <Options
            texts={withDefaults(page, defaults)}
            options={options.filter(({ key }) => key !== sharingCondition || sponsor.id)}
            consents={consents}
          />
        </MembersOnly>
      )}
    </ContentPage>
  )
}

/**
 * The texts come with their defaults filled in, so the labels covered by those need no fallback
 * here.
 */
type OptionsProps = {
  texts: ManageMyDataPage & typeof defaults
  options: DataOption[]
  consents: ReturnType<typeof useConsents>
}

/**
 * The notice about a failed reading and the card do not exclude each other: once loading has
 * ended, the options stay usable below the notice. A failed save is only hidden while an overlay
 * is open; its state is kept, so the panel returns when the overlay closes.
 */
function Options({ texts, options, consents }: OptionsProps) {
  // The panel would cover a question, as for whoever leaves by a push.
  const isAsked = useOverlayStore(s => s.overlays.length > 0)
  const notRead = useSharedText('privacyNotRead', 'We couldn’t load all of your privacy settings.')
  return (
    <View style={styles.body} {...accessibility('manage-screen-container')}>
      <ScrollView style={styles.body} {...accessibility('manage-screen-scroll-container')}>
        {consents.hasFailed && (
          <View style={styles.notRead}>
            <NotRead message={notRead} refresh={consents.refresh} />
          </View>
        )}
        {!consents.isLoading && (
          <View style={styles.card}>
            {options.map((option, index) => {
              // An option without a key is told apart by its index in the list.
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
        saving={consents.saving === 'failed' && isAsked ? 'none' : consents.saving}
        texts={texts}
        onRetry={consents.save}
        onCancel={consents.cancel}
      />
    </View>
  )
}

/**
 * `body` is also the style of the scroll area; its flex 1 keeps the footer with the save button at
 * the bottom, however short or long the list is.
 */
const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.primaryGray },
  notRead: { marginTop: 16, marginHorizontal: 16 },
  card: { margin: 16, paddingHorizontal: 16, backgroundColor: colors.white },
  footer: { padding: 16, backgroundColor: colors.white },
  buttonText: { textTransform: 'uppercase' },
  disabled: { backgroundColor: colors.greybackground },
  disabledText: { color: colors.primaryBlack },
})
