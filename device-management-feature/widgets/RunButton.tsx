import { PlayIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image, type ImageSource } from 'expo-image'
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'

type Props = {
  /** What it starts, for a screen reader */
  name: string
  label: string
  color: string
  /** From the CMS */
  icon?: ImageSource
  iconSize: number
  /** The icon may still come: nothing stands in for it yet. */
  isLoading: boolean
  onPress: () => void
  /** Its place on the card */
  style: StyleProp<ViewStyle>
}

export const runButtonSize = 50

/** Starts what a card shows, from the list. */
export function RunButton({
  name,
  label,
  color,
  icon,
  iconSize,
  isLoading,
  onPress,
  style,
}: Props) {
  const word = useSharedText('start', 'Start')
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${word}: ${name}`}
      activeOpacity={0.7}
      onPress={() => onPress()}
      style={[styles.button, style]}
      {...accessibility(label)}
    >
      {icon ? (
        <Image
          source={icon}
          tintColor={color}
          contentFit="contain"
          style={{ width: iconSize, height: iconSize }}
        />
      ) : (
        !isLoading && <PlayIcon size={24} color={color} />
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    width: runButtonSize,
    height: runButtonSize,
    borderRadius: runButtonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
})
