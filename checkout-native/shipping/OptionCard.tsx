/*
 * Shows a choice as a card with a radio mark. It keeps no state: the caller says whether it is
 * `selected` and decides what a press changes. `action` stands beside the pressable part, not
 * within it, so pressing it does not choose the card.
 */
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { RadioMark } from '../look/RadioMark'
import { themes } from '../look/theme'

type Props = {
  onPress: () => void
  selected?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
  /** Can be pressed by itself. It stands at the end of the card, on narrow phones below the rest. */
  action?: ReactNode
  testId?: string
}

/** One of several things to choose from */
export const OptionCard = ({
  onPress,
  selected = false,
  style,
  children,
  action,
  testId = 'option-card',
}: Props) => (
  <View style={[styles.card, style]}>
    <Pressable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}
      {...accessibility(testId)}
    >
      <RadioMark selected={selected} />
      <View style={styles.content}>{children}</View>
    </Pressable>
    {action}
  </View>
)

/**
 * The target asks for 200 and grows into what is left. On a card 320 wide an action of 100 fits
 * beside it, while one of 140 makes 340 and wraps below, at the end of its row.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    marginBottom: 20,
    backgroundColor: themes.colors.white,
  },
  target: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 200,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 20,
  },
  pressed: { opacity: 0.4 },
  content: { flex: 1 },
})
