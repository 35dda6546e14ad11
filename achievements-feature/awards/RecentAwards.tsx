/*
 * Shows awards as a row of badges with their titles and hands the pressed award to the caller,
 * which decides where to go. It neither sorts nor cuts the list, so the caller passes at most
 * three, in the order in which they are to stand.
 */
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Award } from '../records/Award'
import { BadgePicture } from './BadgePicture'

/**
 * The ids must differ within awards, since they serve as React keys and as part of the
 * accessibility labels.
 */
type Props = { awards: Award[]; onPress: (award: Award) => void }

/** Up to three badges side by side. */
export const RecentAwards = ({ awards, onPress }: Props) => (
  <View style={styles.row}>
    {awards.map(award => (
      <Pressable
        key={award.id}
        role="button"
        onPress={() => onPress(award)}
        style={({ pressed }) => [styles.award, pressed && styles.pressed]}
        {...accessibility(`recent-award-${award.id}`)}
      >
        <BadgePicture uri={award.badgeImageUrl} style={styles.badge} />
        <FittingText fits numberOfLines={3} style={styles.title}>
          {award.title}
        </FittingText>
      </Pressable>
    ))}
  </View>
)

/**
 * Three awards share the row evenly. In a row of 360 a single one gets about 120, and the rest
 * stays empty.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // One award alone is no larger than one of three.
  award: { flex: 1, maxWidth: '33.3%', alignItems: 'center', gap: 8, paddingHorizontal: 4 },
  pressed: { opacity: 0.6 },
  badge: { width: '70%', aspectRatio: 1 },
  title: {
    ...textStyles.bodySmallBold,
    // Else a long word would stand over its neighbours.
    alignSelf: 'stretch',
    textAlign: 'center',
    color: colors.primaryBlack,
  },
})
