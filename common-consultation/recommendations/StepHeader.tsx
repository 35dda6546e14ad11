/*
 * Draws a step's number in a round badge with the title beside it; the caller does the counting.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'

/**
 * Without a title the heading is empty, and the number still stands.
 */
type Props = { number: number; title?: string | null }

/** Which step of a routine the products below it are for */
export const StepHeader = ({ number, title }: Props) => (
  <View style={styles.row}>
    <View style={styles.badge}>
      <Text style={styles.number}>{number}</Text>
    </View>
    <Heading style={styles.title}>{title}</Heading>
  </View>
)

/**
 * A width and height of 20 with a radius of 10 make a circle. Since the width is just a minimum, a
 * longer number stretches the badge sideways.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.primaryBlack,
  },
  number: { ...textStyles.bodySmallBold, color: colors.white },
  title: { ...textStyles.titleMedium, flex: 1, color: colors.primaryBlack },
})
