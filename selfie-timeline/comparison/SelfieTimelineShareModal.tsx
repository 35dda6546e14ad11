/*
 * Shows the agreement with a checkbox, an optional link and two buttons, and reports the choice
 * through `onContinue` or `onCancel`. Its only state is whether the box is ticked, and the accept
 * button is disabled until then. It neither shares nor closes anything itself; that is left to the
 * parent. The text scrolls, while the title above and the buttons below stay in place.
 */
import { CheckBox } from '@qv/mobile-ui/base/CheckBox'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { InlineLink } from '@qv/mobile-ui/base/InlineLink'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Color } from '../selfies/Color'

type Props = {
  title?: string
  subtitle?: string
  /**
   * Stands beside the checkbox and is also its accessibility label, so that a screen reader says
   * what the tick agrees to.
   */
  body: string
  /**
   * The link is drawn only if both its text and its address are there.
   */
  linkText?: string
  linkURL?: string
  acceptString: string
  cancelString: string
  /**
   * Can be reached only with the box ticked, as the button is disabled otherwise.
   */
  onContinue: () => void
  onCancel: () => void
}

/** Asks for the consent without which no selfie leaves the phone. It fills its sheet. */
export function SelfieTimelineShareModal({
  title,
  subtitle,
  body,
  linkText,
  linkURL,
  acceptString,
  cancelString,
  onContinue,
  onCancel,
}: Props) {
  // Lives as long as the component is mounted. A new mount begins unticked, so an earlier consent
  // is not carried over.
  const [hasAgreed, setHasAgreed] = useState(false)
  return (
    <>
      <Heading style={styles.title}>{title}</Heading>
      <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
        <ContentText style={styles.subtitle}>{subtitle}</ContentText>
        <View style={styles.consent}>
          <CheckBox
            isTicked={hasAgreed}
            color={Color.BRAND_BLUE}
            accessibilityLabel={body}
            onPress={() => setHasAgreed(!hasAgreed)}
            {...accessibility('s-t-share-modal-checkbox')}
          />
          <Text style={styles.body}>
            {body}{' '}
            {linkText && linkURL && (
              <InlineLink
                onPress={() => openWebPage(linkURL)}
                style={styles.link}
                {...accessibility('s-t-share-modal-link')}
              >
                {linkText}
              </InlineLink>
            )}
          </Text>
        </View>
      </ScrollView>
      <View style={styles.buttons}>
        <QVButton
          disableAutoCapitalize
          variant="outlined"
          btnText={cancelString}
          btnAccessibilityLabel="s-t-share-modal-cancel-btn"
          btnStyles={[styles.button, styles.cancel]}
          btnTextStyles={[styles.label, styles.cancelLabel]}
          onPress={onCancel}
        />
        <QVButton
          disableAutoCapitalize
          disabled={!hasAgreed}
          btnText={acceptString}
          btnAccessibilityLabel="s-t-share-modal-accept-btn"
          btnStyles={[styles.button, styles.accept]}
          btnTextStyles={styles.label}
          onPress={onContinue}
        />
      </View>
      <View style={styles.foot} />
    </>
  )
}

/**
 * The margin left and right of title and text, in points. Both use it, so that their edges line
 * up.
 */
const side = 44

/**
 * When height is short, scroller and foot give way in proportion to height times `flexShrink`.
 * With a scroller of 300 points and 30 points too few, the weights are 300 and 60 × 20 = 1200, so
 * the foot gives 24 points and the scroller 6. Once the foot is down to 20, the scroller bears the
 * rest. When there is height to spare, `marginTop: 'auto'` keeps the buttons at the bottom.
 */
const styles = StyleSheet.create({
  title: {
    ...textStyles.headlineMedium_H5,
    marginVertical: 20,
    marginHorizontal: side,
    color: Color.PRIMARY_BLACK,
  },
  scroller: { flexGrow: 0, flexShrink: 1, height: '60%' },
  content: { gap: 40, paddingTop: 10, paddingBottom: 20, paddingHorizontal: side },
  subtitle: { ...textStyles.bodyLarge, color: Color.PRIMARY_BLACK },
  consent: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  body: { ...textStyles.bodyMedium, flex: 1, color: Color.PRIMARY_BLACK },
  link: { textDecorationLine: 'underline', color: Color.BRAND_BLUE },
  buttons: {
    flexDirection: 'row',
    marginTop: 'auto',
    paddingTop: 10,
    paddingHorizontal: 10,
  },
  // Where there is little room, the text needs it more.
  foot: { height: 60, minHeight: 20, flexShrink: 20 },
  button: { flex: 1, minHeight: 44, paddingVertical: 0, borderRadius: 0 },
  cancel: {
    marginRight: 10,
    borderColor: Color.PRIMARY_BLACK,
    backgroundColor: Color.PRIMARY_GHOST,
  },
  accept: { marginLeft: 10, backgroundColor: Color.BRAND_BLUE },
  label: { ...textStyles.bodyLarge, textTransform: 'uppercase', color: Color.PRIMARY_GHOST },
  cancelLabel: { color: Color.PRIMARY_BLACK },
})
