import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { ReactElement } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'

type Props = {
  /** Its test identifier */
  label: string
  /** What a screen reader says */
  name: string
  /** Of a button that switches something on and off */
  isOn?: boolean
  isDark?: boolean
  onPress: () => void
  children: ReactElement
}

/** A round button on a picture. */
export const PictureButton = ({ label, name, isOn, isDark, onPress, children }: Props) => (
  <TouchableOpacity
    accessibilityRole={isOn === undefined ? 'button' : 'checkbox'}
    accessibilityLabel={name}
    aria-checked={isOn}
    activeOpacity={0.7}
    onPress={() => onPress()}
    style={[styles.circle, isDark && styles.dark]}
    {...accessibility(label)}
  >
    {children}
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  dark: { backgroundColor: colors.black },
})
