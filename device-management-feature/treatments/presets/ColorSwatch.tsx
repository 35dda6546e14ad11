/*
 * Draws one colour as a round radio button in one of three states: free, chosen or already in use.
 * It keeps no state; the parent decides both flags and handles the press.
 */
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text } from 'react-native'
import { colorNames, type TreatmentColor } from './colorNames'

type Props = {
  color: TreatmentColor
  /**
   * Takes precedence in the drawing: a swatch that is both chosen and in use shows the check mark,
   * not the label.
   */
  isChosen: boolean
  /**
   * Disables the press, fades the background to a quarter of its strength and adds the label to
   * the spoken name.
   */
  isInUse: boolean
  inUseLabel: string
  onPress: () => void
  label: string
}

/** One of the colours in which a device can show a preset. */
export function ColorSwatch({ color, isChosen, isInUse, inUseLabel, onPress, label }: Props) {
  const name = useSharedText(...colorNames[color])
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={isInUse ? `${name}, ${inUseLabel}` : name}
      aria-checked={isChosen}
      disabled={isInUse}
      onPress={onPress}
      style={[
        styles.swatch,
        { backgroundColor: isInUse ? addAlpha(color, 0.25) : color },
        isChosen && styles.chosen,
      ]}
      {...accessibility(label)}
    >
      {isChosen ? (
        <CheckIcon size={32} color={colors.primaryBlack} />
      ) : (
        isInUse && <Text style={[styles.inUse, { color }]}>{inUseLabel}</Text>
      )}
    </Pressable>
  )
}

/**
 * Equal sides and a large radius make a circle: in a row 320 wide, a swatch is 80 by 80.
 */
const styles = StyleSheet.create({
  swatch: {
    width: '25%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
  },
  chosen: { borderWidth: 2, borderColor: colors.primaryBlack },
  inUse: { ...textStyles.bodySmallBold, textAlign: 'center' },
})
