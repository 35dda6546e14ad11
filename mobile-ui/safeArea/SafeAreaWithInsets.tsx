import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors } from '../tokens/colors'

type Props = { children?: ReactNode; backgroundColor?: ColorValue }

/** Keeps its content below the phone's top inset only. */
export function SafeAreaWithInsets({ children, backgroundColor = colors.white }: Props) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <View style={[styles.fill, { marginTop: top }]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
