/*
 * Draws the bar with the single button that leads into a consultation. The words come from
 * `footerLabels`, which weighs the texts against the saved profile; the colours and the border
 * come from the caller. The whole button is one target, and title and time are read out together
 * as its name.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { type ColorValue, Pressable, StyleSheet, Text, type TextStyle } from 'react-native'
import type { StoredProfile } from '../answers/ConsultationSectionData'
import type { FooterTexts } from './FooterTexts'
import { footerLabels } from './footerLabels'

/**
 * The look is left to the caller: colours and border that are not given stay undefined, and no
 * default is put in their place.
 */
type Props = {
  data: FooterTexts
  /**
   * Decides the title and the time, and nothing else here.
   */
  profileData: StoredProfile
  bgColor?: ColorValue
  /**
   * Colours the title, the time, the border and the arrow alike.
   */
  textColor?: string
  /** Of the bar around the button */
  containerBg?: ColorValue
  /**
   * Drawn in `textColor`, so the two belong together.
   */
  borderWidth?: number
  /**
   * Applies to the title and the time, not to the arrow.
   */
  textDecorationLine?: TextStyle['textDecorationLine']
  onPress: () => void
}

/** Below the sections of a consultation: the way on, and how long it takes. */
export function CommonConsultationFooter({
  data,
  profileData,
  bgColor,
  textColor,
  containerBg,
  borderWidth,
  textDecorationLine,
  onPress,
}: Props) {
  const next = useSharedText('next', 'Next')
  // The default works because `footerLabels` turns an empty title into undefined. `time` may be
  // missing too; the spoken name leaves it out then, so "Begin" and "10 min" give "Begin, 10 min",
  // and "Begin" alone gets no comma.
  const { title = next, time } = footerLabels(data, profileData)
  const look = { color: textColor, textDecorationLine }
  // The arrow is that of the first button entry, even when the title comes from the texts for
  // going on or looking again.
  const arrow = data.consultation_buttons?.[0]?.consultation_arrowConnection
  return (
    <SafeArea
      edges={['bottom']}
      style={[styles.bar, { backgroundColor: containerBg }]}
      {...accessibility('consultation-footer')}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[title, time].filter(Boolean).join(', ')}
        onPress={onPress}
        style={({ pressed }) => [
          styles.button,
          { backgroundColor: bgColor, borderWidth, borderColor: textColor },
          pressed && styles.pressed,
        ]}
        {...accessibility('consultation-footer-btn')}
      >
        <Text numberOfLines={1} style={[styles.title, look]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={[styles.time, look]}>
          {time}
        </Text>
        <Image
          source={pictureSource(arrow ?? undefined)}
          contentFit="contain"
          tintColor={textColor}
          style={styles.arrow}
        />
      </Pressable>
    </SafeArea>
  )
}

/**
 * `title` takes the width that is left, which pushes the time and the arrow to the far end and
 * cuts a long title to its one line. `minHeight` rather than a fixed height lets the button grow
 * with larger type.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderColor: colors.neutral30 },
  button: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  pressed: { opacity: 0.7 },
  title: { ...textStyles.bodyMediumBold, flex: 1 },
  time: { ...textStyles.bodySmallBold, textTransform: 'uppercase' },
  arrow: { width: 16, height: 16 },
})
