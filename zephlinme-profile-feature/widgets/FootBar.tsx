/*
 * Sets its children in a padded white bar that keeps clear of the bottom safe area. The
 * identifying props go to the outer SafeArea, not to the inner view that spaces the children.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'

type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  children: ReactNode
}

/** Below a page, and raised over it: the buttons that lead on */
export const FootBar = ({ children, ...identity }: Props) => (
  <SafeArea edges={['bottom']} style={styles.bar} {...identity}>
    <View style={styles.buttons}>{children}</View>
  </SafeArea>
)

/**
 * The negative offset casts the shadow upwards, onto the page above.
 */
const styles = StyleSheet.create({
  bar: { backgroundColor: colors.white, boxShadow: '0 -2px 4px rgba(23, 23, 23, 0.1)' },
  buttons: { gap: 8, paddingVertical: 12, paddingHorizontal: 20 },
})
