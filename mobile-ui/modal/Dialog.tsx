import type { ReactNode } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

export type ModalTheme = {
  colors: { white: ColorValue; primary: ColorValue; neutral100: ColorValue }
  /** Names of faces */
  font: { regular: string }
}

type Props = {
  theme: ModalTheme
  /** Of the area around the card */
  additionalStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A card in the middle of the room that it gets. */
export const Dialog = ({ theme, additionalStyle, children }: Props) => (
  <View style={[styles.area, additionalStyle]}>
    <View style={[styles.card, { backgroundColor: theme.colors.white }]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center' },
  card: { maxHeight: '100%', padding: 16 },
})
