/*
 * Draws one choice of the toggles: a picture with its name below, as a radio button. It holds no
 * state; the row above it decides which one is active and gives that one another picture and a
 * greater height.
 */
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { ToggleImage } from '../artwork/AssessmentToggleImages'
import { onPlate } from './onPicture'

type Props = {
  /**
   * A component, renamed to `Picture` below because JSX takes a lower-case name for a built-in
   * element.
   */
  svg: ToggleImage
  text: string
  height: number
  isActive: boolean
  onButtonPress: () => void
  isLast: boolean
}

export const ToggleItem = ({
  svg: Picture,
  text,
  height,
  isActive,
  onButtonPress,
  isLast,
}: Props) => (
  <Pressable
    role="radio"
    aria-checked={isActive}
    onPress={onButtonPress}
    style={[styles.item, !isLast && styles.overlapping]}
  >
    <Picture width={100} height={height} />
    <View style={styles.name}>
      <Text numberOfLines={2} style={[styles.label, isActive && styles.active]}>
        {text}
      </Text>
    </View>
  </Pressable>
)

/**
 * Neighbours overlap by 25, so items 100 wide stand 75 apart. Names are at most 74 wide and
 * therefore do not run into each other.
 */
const styles = StyleSheet.create({
  item: { width: 100, alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  overlapping: { marginRight: -25 },
  // Two lines, so that the pictures stand in a row
  name: { height: 2 * textStyles.bodyXSmall.lineHeight, maxWidth: 74 },
  label: { ...textStyles.bodyXSmall, ...onPlate, textAlign: 'center' },
  active: { fontFamily: fontFamily.black },
})
