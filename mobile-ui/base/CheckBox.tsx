import type { ComponentRef, Ref } from 'react'
import {
  type ColorValue,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { CheckIcon } from '../icons/markIcons'
import { colors } from '../tokens/colors'

export type CheckBoxProps = Omit<PressableProps, 'style' | 'children'> & {
  ref?: Ref<ComponentRef<typeof Pressable>>
  isTicked: boolean
  /** The colour of a ticked box */
  color?: ColorValue
  /** For the box itself */
  style?: StyleProp<ViewStyle>
}

/** A box to tick. Its name for screen readers comes with it, its label stands beside it. */
export const CheckBox = ({
  isTicked,
  color = colors.primaryBlack,
  style,
  ...props
}: CheckBoxProps) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isTicked }}
    aria-checked={isTicked}
    style={styles.target}
    {...props}
  >
    <View style={[styles.box, style, isTicked && { borderColor: color, backgroundColor: color }]}>
      {isTicked && <CheckIcon size={16} color={colors.white} strokeWidth={3} />}
    </View>
  </Pressable>
)

/** Room around the box that takes a touch as well. */
const reach = 12

const styles = StyleSheet.create({
  target: { padding: reach, margin: -reach },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral600,
    backgroundColor: colors.white,
  },
})
