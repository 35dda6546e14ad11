import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** The cards of a day, with a line between any two. */
export const LogList = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Heading style={styles.title}>{title}</Heading>
    <View style={styles.cards}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 16 },
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  // What shows between the cards is the line.
  cards: { gap: 1, backgroundColor: colors.neutral40 },
})
