/*
 * Lists the genders as radio buttons, with the longer list just where a feature flag and the
 * country both allow it. It is fully controlled: a press reports the value through `onChoose`, and
 * the dot moves when the `gender` prop changes. The values passed around are those of the lists;
 * `genderName` turns them into the text on screen.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { genderName, sixGenders, threeGenders } from '../genderName'
import { texts } from './texts'

/**
 * Compared with the country part of the localization, so entries have to be two-letter codes in
 * capitals.
 */
const countriesWithSix = ['US', 'CA']

type Props = {
  /** One that is not among the choices selects none */
  gender: string | undefined
  /**
   * Applies to the whole group, since a save concerns one gender at a time.
   */
  disabled: boolean
  /**
   * Called for the marked choice too; nothing here filters out a press that changes nothing.
   */
  onChoose: (gender: string) => void
}

/** The genders to choose from, in the current country. */
export function RadioButton({ gender, disabled, onChoose }: Props) {
  const hasMore = useFeatureFlagStore(s => s.isEnabled(toggles.commercePlatform))
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // Both conditions must hold. With the flag on, 'CA' gives six choices and 'DE' three; with the
  // flag off, 'US' gives three as well.
  const choices = hasMore && countriesWithSix.includes(country) ? sixGenders : threeGenders
  return (
    <View accessibilityRole="radiogroup" aria-label={texts.gender}>
      {choices.map(value => (
        <Pressable
          key={value}
          accessibilityRole="radio"
          aria-checked={value === gender}
          disabled={disabled}
          style={styles.choice}
          onPress={() => onChoose(value)}
        >
          <Text style={styles.text}>{genderName(value)}</Text>
          <View style={styles.ring}>{value === gender && <View style={styles.dot} />}</View>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * Each radius is half of its size, 16 of 32 and 8 of 16, which makes the ring and the dot circles.
 */
const styles = StyleSheet.create({
  choice: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: {
    flex: 1,
    ...textStyles.bodyLarge,
    color: colors.primaryBlack,
  },
  ring: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.primaryBlack,
  },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: colors.primaryBlack },
})
