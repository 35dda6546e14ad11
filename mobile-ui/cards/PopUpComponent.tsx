/*
 * Draws a white card, centred in the height it is given, with an icon, a title and a close button
 * in its header, then a subtitle and up to two pill-shaped buttons. It holds no state and never
 * hides itself: each press only calls the function it was given, and the parent decides whether
 * the card stays.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ColorValue, Pressable, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CloseXIcon } from '../artwork/headerIcons'
import { Heading } from '../base/Heading'
import { vectorIcon } from '../icons/vectorIcon'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'

/**
 * `borderColor` and `backgroundColor` are named like style properties because `Pill` hands them on
 * as a style. A field added here has to be taken out there, or it lands in that style too.
 */
type PopUpButton = {
  text: string
  borderColor: ColorValue
  backgroundColor: ColorValue
  textColor: ColorValue
  buttonAction: () => void
}

type Props = {
  title: string
  subTitle: string
  leftButton?: PopUpButton
  rightButton?: PopUpButton
  /**
   * The two answers do not call this. A `buttonAction` that is meant to close the card has to do
   * so itself.
   */
  closeButtonAction: () => void
}

/** A notice with up to two answers. */
export const PopUpComponent = ({
  title,
  subTitle,
  leftButton,
  rightButton,
  closeButtonAction,
}: Props) => (
  <View style={styles.area}>
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.side}>
          <InfoIcon size={28} />
        </View>
        <Heading style={[styles.middle, styles.title]}>{title}</Heading>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={useSharedText('close', 'Close')}
          onPress={closeButtonAction}
          style={styles.side}
          {...accessibility('close-icon')}
        >
          <CloseXIcon width={28} color="#000" />
        </Pressable>
      </View>
      <Text style={[styles.middle, styles.subTitle]}>{subTitle}</Text>
      <View style={styles.buttons}>
        {leftButton && <Pill {...leftButton} />}
        {rightButton && <Pill {...rightButton} />}
      </View>
    </View>
  </View>
)

/**
 * `look` is what remains of the props: the border and background colours. `styles.pill` supplies
 * the border's width, without which its colour would not show.
 */
const Pill = ({ text, textColor, buttonAction, ...look }: PopUpButton) => (
  <Pressable
    accessibilityRole="button"
    onPress={buttonAction}
    style={[styles.pill, look]}
    {...accessibility('button')}
  >
    <Text style={[styles.pillText, { color: textColor }]}>{text}</Text>
  </Pressable>
)

/**
 * Two half arcs of radius 9 make the circle around (12, 12), since one arc cannot end where it
 * starts. The stem then runs from 11 down to 16.5, and the dot is a stroke 0.1 long at 7.6.
 */
const InfoIcon = vectorIcon({ line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm9-1v5.5M12 7.6v.1' })

/**
 * Two `side` columns of 13% and a `middle` of 74% fill the header exactly, so a change to one
 * needs a change to the others. The subtitle shares `middle` and so lines up with the title. Two
 * pills of 47% leave 6% to be spread around them.
 */
const styles = StyleSheet.create({
  area: { height: '100%', alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '96%',
    borderRadius: 7,
    borderLeftWidth: 12,
    borderLeftColor: colors.glisaneRegularPurple,
    paddingVertical: 20,
    paddingHorizontal: 5,
    backgroundColor: colors.white,
  },
  header: { flexDirection: 'row', paddingVertical: 5 },
  side: { width: '13%', alignItems: 'center' },
  middle: { width: '74%', alignSelf: 'center' },
  title: { fontFamily: fontFamily.bold, fontSize: 22 },
  subTitle: { fontFamily: fontFamily.regular, fontSize: 20, paddingBottom: 5 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 5 },
  pill: {
    width: '47%',
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 50,
  },
  pillText: { fontFamily: fontFamily.bold, fontSize: 18, textAlign: 'center' },
})
