import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Pressable, StyleSheet, Text } from 'react-native'
import type { ToggleImage } from '../artwork/AssessmentToggleImages'
import { onPicture } from './onPicture'

type Props = {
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
    <Text numberOfLines={2} style={[styles.label, isActive && styles.active]}>
      {text}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  item: { width: 100, alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  overlapping: { marginRight: -25 },
  label: {
    ...textStyles.bodyXSmall,
    ...onPicture,
    // Two lines, so that the pictures stand in a row
    height: 2 * textStyles.bodyXSmall.lineHeight,
    width: 74,
    textAlign: 'center',
  },
  active: { fontWeight: '900' },
})
