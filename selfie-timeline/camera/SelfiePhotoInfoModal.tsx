/*
 * Draws the guide as a sheet with a title, a subtitle, up to three rows of icon and text, and a
 * button that closes it. The numbered props are gathered into a list first, so that one piece of
 * markup serves every row. Long texts scroll while the button stays in view below them.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'

/**
 * The numbers build the names of the props below: 2 gives `takeSelfieGuideModalText2` and
 * `selfieGuideModalIcon2`.
 */
type Row = 1 | 2 | 3

/**
 * Texts and icons may be missing, but the button always has its text prop and its action, so the
 * sheet can be closed.
 */
type Props = {
  takeSelfieGuideModalTitle?: string
  takeSelfieGuideModalSubtitle?: string
  takeSelfieGuideButtonText: string
  onClose: () => void
} & { [Text in `takeSelfieGuideModalText${Row}`]?: string } & {
  [Icon in `selfieGuideModalIcon${Row}`]?: string
}

/** How to take a selfie that can be compared, at the foot of its modal window */
export function SelfiePhotoInfoModal(props: Props) {
  // `as const` keeps the numbers as 1, 2 and 3 instead of any number; without it the built names
  // would not fit the props. A row without text is left out below even if it has an icon.
  const rows = ([1, 2, 3] as const).map(row => ({
    row,
    text: props[`takeSelfieGuideModalText${row}`],
    icon: props[`selfieGuideModalIcon${row}`],
  }))
  return (
    <SafeArea edges={['bottom']} style={styles.sheet}>
      <ScrollView style={styles.scroller}>
        {/* The window leads the keyboard to the first place that takes it: these texts. */}
        <View tabIndex={-1} style={styles.content}>
          <Heading style={styles.title}>{props.takeSelfieGuideModalTitle}</Heading>
          <ContentText style={styles.text}>{props.takeSelfieGuideModalSubtitle}</ContentText>
          {rows.map(
            ({ row, text, icon }) =>
              text && (
                <View key={row} style={styles.row}>
                  <Image
                    source={icon}
                    contentFit="contain"
                    accessibilityLabel=""
                    style={styles.icon}
                  />
                  <ContentText style={styles.rowText}>{text}</ContentText>
                </View>
              ),
          )}
        </View>
      </ScrollView>
      <QVButton
        block
        disableAutoCapitalize
        btnText={props.takeSelfieGuideButtonText}
        btnAccessibilityLabel="s-t-info-modal-guide-btn"
        btnStyles={styles.button}
        btnTextStyles={styles.label}
        onPress={props.onClose}
      />
    </SafeArea>
  )
}

/**
 * Spread after the text styles, so that its colour wins over one they may bring.
 */
const dark = { color: Color.PRIMARY_BLACK }

/**
 * The sheet takes at most 80% of the height. The scroller does not grow, so a short guide makes a
 * low sheet, and it shrinks when the texts are long, which leaves the button its room.
 */
const styles = StyleSheet.create({
  sheet: {
    maxHeight: '80%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.25)',
    backgroundColor: colors.white,
  },
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16, padding: 24, outlineStyle: 'solid', outlineWidth: 0 },
  title: { ...textStyles.headlineMedium_H5, ...dark },
  text: { ...textStyles.bodyMedium, ...dark },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icon: { width: 35, height: 35 },
  rowText: { ...textStyles.bodySmall, ...dark, width: '85%' },
  button: {
    minHeight: 44,
    paddingVertical: 12,
    borderRadius: 0,
    backgroundColor: Color.PRIMARY_BLACK,
  },
  label: { ...textStyles.labelSmall, color: Color.PRIMARY_GHOST },
})
