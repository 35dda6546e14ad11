/*
 * Draws one option as a row that can be pressed, with an optional picture, a text and subtext, a
 * mark for a suggestion, and a tick box where several can be chosen. It keeps no state: the parent
 * says whether it is selected or refused and learns of a press through `onPressHandler`. The
 * questionnaire picks the colours of a selected row.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { ConcernMark } from '../widgets/ConcernMark'
import { themes } from '../widgets/themes'

type Props = {
  questionnaireId: OpenQuestionnaireId
  text: string
  subtext?: string
  isSelected: boolean
  /** Several can be chosen. */
  isMultipleOption: boolean
  /** As many as possible are chosen already. */
  isRefused: boolean
  leftImage?: Picture
  /** The answers and the photo speak for it. */
  isSuggested: boolean
  /**
   * Not called while `isRefused` is set, because the row is disabled then.
   */
  onPressHandler: () => void
  /** Its test identifier, which those of its texts begin with */
  label: string
}

/** Something to choose, as wide as the page: the whole row takes the touch. */
export function ShareableOption({
  questionnaireId,
  text,
  subtext,
  isSelected,
  isMultipleOption,
  isRefused,
  leftImage,
  isSuggested,
  onPressHandler,
  label,
}: Props) {
  // Both colours show only on a selected row. A single choice has no box, so there the background
  // alone shows the selection to the eye.
  const { backgroundColor, checkIconColor } = themes[questionnaireId].option
  // Without a source no picture is drawn and no gap is left for one; the texts begin at the edge
  // of the padding.
  const source = pictureSource(leftImage)
  // The role follows the group around it: checkboxes for several choices, radio buttons for one. A
  // refused row fades only its texts, so picture, mark and box keep their strength.
  return (
    <Pressable
      accessibilityRole={isMultipleOption ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      disabled={isRefused}
      onPress={onPressHandler}
      style={[styles.row, isSelected && { backgroundColor }]}
      {...accessibility(label)}
    >
      {source && <Image source={source} contentFit="contain" style={styles.picture} />}
      <View style={[styles.texts, isRefused && styles.faded]}>
        <ContentText numberOfLines={3} style={styles.text} {...accessibility(`${label}-text`)}>
          {text}
        </ContentText>
        <ContentText style={styles.subtext} {...accessibility('shareable-option-subtext')}>
          {subtext}
        </ContentText>
      </View>
      {isSuggested && <ConcernMark size={30} />}
      {isMultipleOption && (
        <View
          style={[styles.box, isSelected && [styles.ticked, { backgroundColor: checkIconColor }]]}
        >
          {isSelected && <CheckIcon size={16} strokeWidth={3} color={colors.white} />}
        </View>
      )}
    </Pressable>
  )
}

/**
 * The row height is a minimum, so long texts can make it grow. A picture already needs 35 + 2 × 12
 * = 59, more than the 56. The border lies inside the 20 of the box, so dropping it on a ticked box
 * moves nothing.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  picture: { width: 35, height: 35 },
  texts: { flex: 1, gap: 15 },
  text: { ...textStyles.bodyXLarge, color: colors.primaryBlack },
  subtext: { ...textStyles.bodyMedium, color: colors.neutral70 },
  faded: { opacity: 0.5 },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral40,
  },
  ticked: { borderWidth: 0 },
})
