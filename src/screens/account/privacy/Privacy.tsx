/*
 * Shows the contact consent and the order sharing as switches, each fed by an answer from the
 * account service. The account type decides which readers are possible, and the sharing answer
 * narrows them to those the service knows for this person. Every switch gets three functions: one
 * to save a choice, one to read the value from the service, and one to keep a value in the answer
 * already held. The page therefore has no state of its own for the choices. Both answers are asked
 * again when the person returns to the app.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { sharedTexts } from '@qv/services/cms/sharedTexts'
import { isAsking } from '@qv/services/content/PageState'
import { useService } from '@qv/services/http/useService'
import { accountTypeOf } from '@qv/services/signIn/accountTypeOf'
import { type BusinessEntityType, useAuthStore } from '@qv/services/signIn/authStore'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { NotRead } from '../NotRead'
import { useAskOnReturn } from '../useAskOnReturn'
import { PreferenceSwitch } from './PreferenceSwitch'
import {
  getContactConsent,
  getOrderSharing,
  type OrderReader,
  saveContactConsent,
  saveOrderSharing,
} from './privacyPreferences'

/** By the names of the shared texts; the CMS has no entry for these. */
const texts = sharedTexts({
  privacy: 'Privacy',
  privacyContact: 'Opt in to be contacted by a Orvanta Brand Representative',
  privacySharing: 'Select the users below with which to share your order information.',
  privacyNotRead: 'We couldn’t load all of your privacy settings.',
  sponsor: 'Sponsor',
  groupLeaders: 'Group Leaders',
  uplineRepresentatives: 'Upline Brand Representatives',
})
/**
 * Record demands a title for each OrderReader, so a new reader doesn't compile until it has one.
 */
const titles: Record<OrderReader, keyof typeof texts> = {
  'D-1': 'sponsor',
  'D-2': 'groupLeaders',
  'D-3': 'uplineRepresentatives',
}

/** The readers whom a person of each kind can choose. */
const readersOf: Record<BusinessEntityType, OrderReader[]> = {
  CUST: ['D-1'],
  PREF: ['D-1', 'D-2', 'D-3'],
  DIST: [],
}

/** Who may write to the person, and who sees what they order. */
export function Privacy() {
  const accountType = useAuthStore(s => s.user && accountTypeOf(s.user))
  // Without a user, or with a type that has no entry, there are no readers, and the contact switch
  // stands alone.
  const possible = (accountType && readersOf[accountType]) || []
  const contact = useService('contact consent', getContactConsent)
  // With no possible readers there is no function to call, so a DIST account isn't asked about
  // order sharing.
  const sharing = useService('order sharing', possible.length > 0 ? getOrderSharing : undefined)
  // Who has no sponsor, for example, can't share with one.
  const readers = possible.filter(reader => sharing.page?.[reader])
  // Sharing that isn't asked for stays out of the list, so its state can't show the busy sign, the
  // failure message or a refresh.
  const asked = possible.length > 0 ? [contact, sharing] : [contact]
  const failed = asked.filter(answer => answer.status === 'failed')

  useAskOnReturn(asked)

  // Changes one reader within the held answer and leaves the others and the note alone. With D-1
  // held as shared with a note, keepShared('D-1', false) gives D-1 the same note and isShared
  // false.
  const keepShared = (reader: OrderReader, isShared: boolean) =>
    sharing.keep(held => {
      // A reader missing from the answer has no note to carry over, so the updater returns
      // undefined and doesn't invent an entry.
      const known = held?.[reader]
      return known && { ...held, [reader]: { ...known, isShared } }
    })

  return (
    <ScrollView contentContainerStyle={styles.content}>
      {asked.some(it => it.status !== 'ready' && isAsking(it)) && (
        <PageBusy label="privacy-activity-indicator" />
      )}
      <Heading style={styles.heading}>{texts.privacy}</Heading>
      {failed.length > 0 && (
        <View style={styles.notRead}>
          <NotRead
            message={texts.privacyNotRead}
            refresh={() => {
              // An answer that did arrive isn't asked for again: if just the sharing failed, the
              // contact switch is left as it is.
              for (const { refresh } of failed) refresh()
            }}
          />
        </View>
      )}
      <PreferenceSwitch
        choice="contact"
        label={texts.privacyContact}
        name={texts.privacyContact}
        isOn={contact.page}
        save={saveContactConsent}
        read={getContactConsent}
        keep={isGiven => contact.keep(() => isGiven)}
      />
      {readers.length > 0 && <Text style={styles.sharing}>{texts.privacySharing}</Text>}
      {readers.map(reader => (
        <View key={reader} style={styles.block}>
          <Heading level={3} style={styles.title}>
            {texts[titles[reader]]}
          </Heading>
          <PreferenceSwitch
            choice={reader}
            label={sharing.page?.[reader]?.note ?? ''}
            name={texts[titles[reader]]}
            isOn={sharing.page?.[reader]?.isShared}
            save={isShared => saveOrderSharing(reader, isShared)}
            read={async () => (await getOrderSharing())[reader]?.isShared}
            keep={isShared => keepShared(reader, isShared)}
          />
        </View>
      ))}
    </ScrollView>
  )
}

/**
 * Keys written after a spread text style win over it, so the colour and alignment must stay below
 * the spread.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 32 },
  heading: {
    marginVertical: 24,
    ...textStyles.pageTitleBold,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  notRead: { marginBottom: 24 },
  sharing: {
    marginTop: 32,
    marginBottom: 20,
    ...textStyles.bodyMedium,
    textAlign: 'center',
    color: colors.neutral70,
  },
  block: { gap: 6, paddingVertical: 20, borderTopWidth: 1, borderTopColor: colors.neutral40 },
  title: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
})
