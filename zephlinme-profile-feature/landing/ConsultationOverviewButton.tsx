/*
 * Draws a row with an optional tick, icon and right-hand part around a title, and by default opens
 * a section when pressed. The theme is split in two: the colours and border go to the row and
 * icon, the rest to the text. Opening logs a visit and then navigates to a route built from the
 * questionnaire's id and the section's name, so both must match a screen of the consultation's
 * stack.
 */
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import type { ComponentType, ReactNode } from 'react'
import { type ColorValue, Pressable, StyleSheet, Text, type TextStyle, View } from 'react-native'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { type ProfileNavigation, sectionRoute } from '../entry/profileRoutes'
import { eventIdentifier, type SectionId } from '../store/constants'

/**
 * Begins the test identifiers, which end in `name`, such as
 * `consultation-overview-button-title-Lifestyle`.
 */
export const TEST_ID_BASE = 'consultation-overview-button'

/** One of `themes`, with the style of its text */
export type ButtonTheme = TextStyle & {
  /**
   * These four are taken out before the theme is used as a text style. The border's colour is not
   * among them: it is the same for all themes, and a width of 0 hides it.
   */
  backgroundColor: ColorValue
  borderWidth: number
  iconColor: ColorValue
  textColor: ColorValue
}

type Props = {
  questionnaireId: OpenQuestionnaireId
  /** That of a section, which is the last part of its route; and of test identifiers */
  name: string
  /**
   * Used only in the name of the logged event, so a button with an `onPress` of its own can do
   * without it.
   */
  sectionId?: SectionId
  title: string | undefined
  leftIcon?: ComponentType<VectorIconProps>
  rigthComponent?: ReactNode
  /**
   * Adds the tick and nothing else; the colours of a completed section have to come with
   * `buttonTheme`.
   */
  isCompleted?: boolean
  disabled?: boolean
  buttonTheme?: ButtonTheme
  /** Instead of opening the section */
  onPress?: () => void
}

/**
 * For a button without a theme: dark text on white, with a thin border.
 */
const plain: ButtonTheme = {
  ...textStyles.bodyMedium,
  backgroundColor: colors.white,
  borderWidth: 1,
  iconColor: colors.accentAA90,
  textColor: colors.black,
}

/** Opens a section. */
export function ConsultationOverviewButton({
  questionnaireId,
  name,
  sectionId,
  title,
  leftIcon: Icon,
  rigthComponent,
  isCompleted = false,
  disabled = false,
  buttonTheme,
  onPress,
}: Props) {
  // The nearest navigator's, so without an `onPress` the button belongs on a page of the
  // consultation's own stack.
  const navigation = useNavigation<ProfileNavigation>()
  const { backgroundColor, borderWidth, iconColor, textColor, ...textStyle } = buttonTheme ?? plain

  function openSection() {
    // Of two presses the second would open another section over the first.
    if (!navigation.isFocused()) return
    // Logged after the check for focus, so a second press that opens nothing is not counted as a
    // visit.
    const event = `visit_${sectionId}_${eventIdentifier[questionnaireId]}`
    const component = 'ConsultationOverviewButton'
    Logger.event(event, component, {}, 'ZephlinProfile-ConsultationOverviewBtnClick')
    // `skin_consultation` and `Your Skin` give `skin_consultationYour Skin`. The translated
    // `title` must not be used here, as no route is called by it.
    navigation.navigate(sectionRoute(questionnaireId, { name }))
  }

  // A given `onPress` replaces `openSection` whole, with its check for focus and its logging. The
  // tick lies on a white disc and takes the row's background colour; without a theme that would be
  // white on white, hence the accent colour.
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress ?? openSection}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor, borderWidth },
        pressed && styles.pressed,
      ]}
      {...accessibility(`${TEST_ID_BASE}-container-${name}`)}
    >
      {isCompleted && (
        <View style={styles.badge}>
          <CheckIcon
            size={16}
            strokeWidth={2.5}
            color={buttonTheme ? backgroundColor : colors.accentAA90}
          />
        </View>
      )}
      {Icon && (
        <Icon size={24} color={iconColor} {...accessibility(`${TEST_ID_BASE}-leftIcon-${name}`)} />
      )}
      <Text
        numberOfLines={2}
        style={[textStyle, styles.title, { color: textColor }]}
        {...accessibility(`${TEST_ID_BASE}-title-${name}`)}
      >
        {title}
      </Text>
      <View style={styles.right}>{rigthComponent}</View>
    </Pressable>
  )
}

/**
 * The title takes the width that is left, and the right-hand part gets 75 at most, so a long title
 * wraps to its second line and is then cut off.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
    borderColor: colors.neutral50,
  },
  pressed: { opacity: 0.7 },
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  title: { flex: 1 },
  right: { maxWidth: 75 },
})
