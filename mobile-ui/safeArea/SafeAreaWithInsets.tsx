/*
 * Wraps its content in a `SafeArea` for the top edge alone, which fills its parent and paints the
 * given colour, white by default, behind it.
 */
import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet } from 'react-native'
import { colors } from '../tokens/colors'
import { SafeArea } from './SafeArea'

type Props = { children?: ReactNode; backgroundColor?: ColorValue }

/** Keeps its content below the phone's top inset only. */
export const SafeAreaWithInsets = ({ children, backgroundColor = colors.white }: Props) => (
  <SafeArea edges={['top']} style={[styles.fill, { backgroundColor }]}>
    {children}
  </SafeArea>
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
