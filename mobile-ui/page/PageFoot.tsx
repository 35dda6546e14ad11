import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../tokens/colors'

/** Below a scrolling page: its main button, always in view. */
export const PageFoot = ({ children }: { children: ReactNode }) => (
  <View style={styles.foot}>{children}</View>
)

const styles = StyleSheet.create({
  foot: {
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: colors.neutral30,
    backgroundColor: colors.white,
  },
})
