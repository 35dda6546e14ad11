/*
 * Shows a sheet that warns a visitor before they leave, with ways to sign in, sign up, leave or
 * stay. Its texts come from the content, with defaults for the title, the description and the
 * button. The message about accounts arrives in pieces, plain words and links, which are filtered
 * and then set in one line of text. The sheet only calls the functions it is given; closing it is
 * up to them.
 */
import { SheetPanel } from '@qv/mobile-ui/agreements/SheetParts'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { WarningIcon } from '@qv/mobile-ui/icons/runIcons'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { withDefaults } from '@qv/services/content/withDefaults'
import { StyleSheet, Text, View } from 'react-native'
import type { OverviewPage } from '../content/consultationPages'

/**
 * The message about accounts has no default: without one from the content, that paragraph is left
 * out.
 */
const defaults = {
  title: 'Exit and lose progress?',
  description: 'Your answers will be lost if you leave now!',
  button_label: 'Exit Consultation',
}

/**
 * Taken from the type of the content, so that it follows a change there. Both the modal and its
 * message may be missing, hence the two `NonNullable`.
 */
type Piece = NonNullable<
  NonNullable<OverviewPage['warning_modal']>['authentication_message']
>[number]

/**
 * Takes undefined too, since the neighbours of the first and the last piece do not exist.
 */
const isLink = (piece?: Piece) => piece !== undefined && piece.reference !== 'none'

/** The ways to keep the answers where nobody can sign up: no second link, and no "or" before it */
function withoutSignUp(pieces: Piece[]) {
  // Without a link to sign in, nothing in the message could be pressed, so all of it goes, plain
  // words included.
  if (!pieces.some(({ reference }) => reference === 'sign_in')) return []
  // Neighbours are looked up in the unfiltered list. Of "Please", "sign in", "or", "sign up", the
  // first stays, as it has no link before it; "sign in" stays; "or" stands between two links and
  // goes; "sign up" goes too. That leaves "Please sign in".
  return pieces.filter(({ reference }, index) =>
    reference === 'none'
      ? !(isLink(pieces[index - 1]) && isLink(pieces[index + 1]))
      : reference === 'sign_in',
  )
}

type Props = {
  texts: OverviewPage['warning_modal']
  signIn: () => void
  signUp: () => void
  /**
   * `leave` belongs to the large button and `stay` to the cross in the head.
   */
  leave: () => void
  stay: () => void
}

/** Tells a visitor what they would lose, and how to keep it. Each of the ways takes it away. */
export function ExitWarning({ texts = {}, signIn, signUp, leave, stay }: Props) {
  const { title, description, button_label, authentication_message } = withDefaults(texts, defaults)
  const hideSignUp = useMarketFlagsStore(s => s.flags.hideSignUpFeatureByMarket)
  // Empty labels go before the sign-up is taken out: one between a link and the "or" would hide
  // that the two are neighbours, and the "or" would stay.
  const message = authentication_message?.filter(({ label }) => label) ?? []
  const pieces = hideSignUp ? withoutSignUp(message) : message
  // A piece that is neither `none` nor `sign_in` is treated as the link to sign up. A space
  // follows each piece, so the labels need none of their own, and the links use their labels as
  // keys.
  return (
    <SheetPanel style={styles.sheet}>
      <SafeArea edges={['bottom']}>
        <View style={styles.head}>
          <WarningIcon size={28} color={colors.warningMain} />
          <Heading style={styles.title} {...accessibility('warning-modal-title')}>
            {title}
          </Heading>
          <CloseButton pressHandler={stay} accessibilityLabel="warning-modal-close-btn" />
        </View>
        <View style={styles.body}>
          <ContentText style={styles.text} {...accessibility('warning-modal-description')}>
            {description}
          </ContentText>
          {pieces.length > 0 && (
            <Text style={styles.text}>
              {pieces.map(({ label, reference }) => [
                reference === 'none' ? (
                  label
                ) : (
                  <InlineLink
                    key={label}
                    onPress={reference === 'sign_in' ? signIn : signUp}
                    style={styles.link}
                  >
                    {label}
                  </InlineLink>
                ),
                ' ',
              ])}
            </Text>
          )}
          <QVButton
            block
            disableAutoCapitalize
            btnText={button_label}
            onPress={leave}
            btnAccessibilityLabel="warning-modal-exit-btn"
          />
        </View>
      </SafeArea>
    </SheetPanel>
  )
}

/**
 * Spread after the text styles in `title` and `text`, so that this colour wins over any they
 * bring.
 */
const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12, paddingLeft: 24 },
  title: { ...textStyles.labelLarge, ...dark, flex: 1 },
  body: { gap: 16, paddingTop: 8, paddingHorizontal: 24, paddingBottom: 24 },
  text: { ...textStyles.bodyMedium, ...dark },
  link: { ...textStyles.bodyMediumBold, textDecorationLine: 'underline' },
})
