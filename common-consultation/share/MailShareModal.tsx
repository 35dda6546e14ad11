/*
 * Shows a form for a mail with a subject, a message and a box to accept the terms, and hands the
 * two texts to the caller on sending. Typing goes two ways at once: into the form's own state,
 * which the fields show, and to the caller through `keepMail`. The second copy outlives the form,
 * so the caller can give it back as `mail` after the terms were read. Acceptance is held in the
 * form alone, and sending stays disabled without it.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { CheckBox } from '@qv/mobile-ui/base/CheckBox'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { useBackKeyCloses, useCoversApp } from '@qv/mobile-ui/overlay/dialog'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { Picture } from '@qv/services/content/picture'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'
import { MailField } from './MailField'
import { ShareButton } from './ShareButton'

/** What the person has typed */
export type Mail = { subject: string; message: string }

type Props = {
  /**
   * Texts from the content service, any of which may be missing. The two buttons have shared texts
   * to fall back on; a missing heading or term is simply not shown.
   */
  shareData: Fields<{
    title: string
    email_text: string
    email_subject: string
    email_subject_text: string
    lead_up_message: string
    lead_up_text: string
    terms_condition: Fields<{ terms_text: string; terms_link: string }>
    send_button: string
    cancel_button: string
    mail_iconConnection: Picture
  }>
  /** Begins the test identifier of the panel */
  testIdentifier: string
  /** What `keepMail` was given, so that it is there again after a look at the terms */
  mail: Mail | undefined
  /**
   * Called on each change with both texts, not just the changed one, so the caller can store it as
   * it comes.
   */
  keepMail: (mail: Mail) => void
  /**
   * Gets the texts as they stand. Nothing asks for them to be filled, so both may be empty.
   */
  sendAction: (subject: string, message: string) => void
  cancelModal: () => void
  /**
   * The caller may replace the form with the terms here, as all that was typed has already gone to
   * `keepMail`.
   */
  navigateToTermsandCondition: () => void
}

const label = 'common-mail-share'

/** Asks what to write in a mail about the results. Whoever asks puts it on an overlay. */
export function MailShareModal({
  shareData,
  testIdentifier,
  mail = { subject: '', message: '' },
  keepMail,
  sendAction,
  cancelModal,
  navigateToTermsandCondition,
}: Props) {
  // `mail` counts only when the form appears. Later changes of the prop are ignored, so what
  // `keepMail` stores can't overwrite what is being typed.
  const [typed, setTyped] = useState(mail)
  // Not part of `Mail`, so it begins as false whenever the form appears again: after a look at the
  // terms they have to be accepted anew.
  const [isAccepted, setAccepted] = useState(false)
  // Stands in for a send text that is missing or empty, as `cancel` does for the other button.
  const goOn = useSharedText('continue', 'Continue')
  const cancel = useSharedText('cancel', 'Cancel')
  useCoversApp()
  // The back key cancels, just like the button at the bottom.
  useBackKeyCloses(cancelModal)

  // Takes one field and keeps the other. With "Hello" as subject and no message, a change of `{
  // message: 'See this' }` gives "Hello" and "See this".
  function type(change: Partial<Mail>) {
    const next = { ...typed, ...change }
    setTyped(next)
    // Has to be given `next`, since `typed` still holds the old texts until the form is drawn
    // again.
    keepMail(next)
  }
  // The empty record lets both names be read when the terms are missing. Neither text nor link is
  // drawn then, but the box must still be ticked before sending.
  const { terms_text, terms_link } = shareData.terms_condition ?? {}
  return (
    <AlertPanel>
      <View style={styles.dialog} {...accessibility(`${label}-container`)}>
        <View testID={`${testIdentifier}ShareModal`} style={styles.dialog}>
          <Heading style={styles.title}>{shareData.title}</Heading>
          <ContentText style={styles.text}>{shareData.email_text}</ContentText>
          <MailField
            heading={shareData.email_subject}
            placeholder={shareData.email_subject_text}
            value={typed.subject}
            onChangeText={subject => type({ subject })}
            {...accessibility(`${label}-subject-input`)}
          />
          <MailField
            isLong
            heading={shareData.lead_up_message}
            placeholder={shareData.lead_up_text}
            value={typed.message}
            onChangeText={message => type({ message })}
            {...accessibility(`${label}-lead-up-input`)}
          />
          <View style={styles.terms}>
            <CheckBox
              isTicked={isAccepted}
              accessibilityLabel={[terms_text, terms_link].filter(Boolean).join(' ')}
              onPress={() => setAccepted(!isAccepted)}
              {...accessibility(`${label}-checkbox`)}
            />
            <Text style={[styles.text, styles.termsText]}>
              {terms_text && `${terms_text} `}
              {terms_link && (
                <InlineLink
                  onPress={() => navigateToTermsandCondition()}
                  style={styles.link}
                  {...accessibility(`${label}-terms-conditions`)}
                >
                  {terms_link}
                </InlineLink>
              )}
            </Text>
          </View>
          <ShareButton
            text={shareData.send_button || goOn}
            icon={shareData.mail_iconConnection}
            disabled={!isAccepted}
            onPress={() => sendAction(typed.subject, typed.message)}
            textLabel="edit-btn-text"
            testID="sendBtn"
            {...accessibility(`${label}-send-btn`)}
          />
          <ShareButton
            isOutlined
            text={shareData.cancel_button || cancel}
            onPress={() => cancelModal()}
            textLabel="cancel-btn-text"
            testID="cancelBtn"
            {...accessibility(`${label}-cancel-btn`)}
          />
        </View>
      </View>
    </AlertPanel>
  )
}

/**
 * Spread after a text style, so that this colour replaces any that the style brings.
 */
const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  dialog: { gap: 16 },
  title: { ...textStyles.headlineSmall_H6, ...dark },
  text: { ...textStyles.bodyMedium, ...dark },
  terms: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  termsText: { flex: 1 },
  link: { color: colors.accentB600, textDecorationLine: 'underline' },
})
