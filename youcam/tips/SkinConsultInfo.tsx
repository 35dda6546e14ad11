/*
 * Draws a sheet of advice with a title, a description, a list of tips, a note and one button. The
 * texts scroll while the button stays below them. It keeps no state: the button calls `onPress`, a
 * touch beside the sheet or a request to close calls `onClose`, and the owner has to stop drawing
 * it in either case.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { OutsideSafeArea, SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'

/**
 * Each field may be missing. The title, description and note are drawn even then, without text,
 * while missing tips give no rows.
 */
export type PhotoTips = {
  title?: string
  description?: string
  /**
   * `text` is also the key of its row, so two tips in one list need different texts. The test
   * identifiers count by position instead, from 0.
   */
  tips?: { icon?: Picture; text?: string }[]
  /** Below the tips */
  note?: string
  /**
   * Where it is missing or empty, the button says the shared text for "Next".
   */
  button?: string
}

type Props = {
  /**
   * With `part` as "tips-", the title is "tips-title" and the first tip's text "tips-tip-text-0".
   * `note` and `button` are used whole, and the button's text adds "-text" to the latter.
   */
  content: PhotoTips
  /** The test identifiers: `part` begins those of the texts. */
  labels: { part: string; note: string; button: string }
  onPress: () => void
  /** Not now: a touch beside the sheet, or the phone's back key */
  onClose: () => void
}

/** What makes a good photo of a face, in a sheet that comes up from below before the camera opens */
export function SkinConsultInfo({ content, labels, onPress, onClose }: Props) {
  const { title, description, tips = [], note, button } = content
  // Read on each drawing, even if the content names the button, because a hook may not depend on a
  // condition.
  const next = useSharedText('next', 'Next')
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      animationType="slide"
      aria-label={title}
      onRequestClose={onClose}
    >
      <View
        onStartShouldSetResponder={() => true}
        onResponderRelease={onClose}
        style={styles.beside}
      />
      <OutsideSafeArea>
        <SafeArea edges={['bottom']} style={styles.panel}>
          <ScrollView style={styles.scroller}>
            {/* The sheet leads the keyboard to the first place that takes it: these texts, not the button. */}
            <View tabIndex={-1} style={styles.content}>
              <Heading style={styles.title} {...accessibility(`${labels.part}title`)}>
                {title}
              </Heading>
              <ContentText style={styles.text} {...accessibility(`${labels.part}description`)}>
                {description}
              </ContentText>
              {tips.map(({ icon, text }, index) => (
                <View key={text} style={styles.tip}>
                  <Image
                    source={pictureSource(icon)}
                    contentFit="contain"
                    accessibilityLabel=""
                    style={styles.icon}
                    {...accessibility(`${labels.part}tip-icon-${index}`)}
                  />
                  <ContentText
                    style={[styles.text, styles.tipText]}
                    {...accessibility(`${labels.part}tip-text-${index}`)}
                  >
                    {text}
                  </ContentText>
                </View>
              ))}
              <ContentText style={styles.note} {...accessibility(labels.note)}>
                {note}
              </ContentText>
            </View>
          </ScrollView>
          <QVButton
            btnText={button || next}
            adjustsFontSizeToFit={false}
            btnStyles={styles.button}
            btnTextStyles={styles.buttonText}
            onPress={onPress}
            btnAccessibilityLabel={labels.button}
            btnTextAccessibilityLabel={`${labels.button}-text`}
          />
        </SafeArea>
      </OutsideSafeArea>
    </PhoneModal>
  )
}

const dark = { color: colors.primaryBlack }

/**
 * `beside` takes the height that the panel leaves, and so catches the touches that close the
 * sheet. The panel is as high as its content up to 85%; beyond that `scroller` is what shrinks, so
 * long tips scroll and do not push the button out of view. `content` can be given the focus, and
 * its outline of width 0 keeps a ring from showing around the texts. `tipText` fills the row
 * beside the icon, so that long tips wrap there.
 */
const styles = StyleSheet.create({
  beside: { flex: 1 },
  panel: {
    maxHeight: '85%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.25)',
    backgroundColor: colors.white,
  },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16, padding: 20, outlineStyle: 'solid', outlineWidth: 0 },
  title: { ...textStyles.headlineMedium_H5, ...dark },
  text: { ...textStyles.bodyLarge, ...dark },
  tip: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 40, height: 40 },
  tipText: { flex: 1 },
  note: { ...textStyles.bodySmallBold, ...dark },
  button: { marginVertical: 12, marginHorizontal: 20, backgroundColor: colors.primaryBlack },
  buttonText: { ...textStyles.bodyLargeBold, color: colors.white },
})
