import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import type { Award } from '../records/Award'
import { isInProgress } from './awardFacts'
import { BadgePicture } from './BadgePicture'

type Props = { award: Award; width: number; height?: number }

/** In colours once the person has earned it, pale while they are on the way, else in grey. */
export function AwardBadge({ award, width, height = width }: Props) {
  const isBegun = isInProgress(award)
  const uri = award.lastAwarded || isBegun ? award.badgeImageUrl : award.disabledBadgeImageUrl
  const opacity = isBegun && !award.lastAwarded ? 0.5 : 1
  return <BadgePicture uri={uri} style={{ width, height, opacity }} />
}

/** With how many times it has been earned, if there can be more than one. */
export const CountedBadge = (props: Props) => (
  <View>
    <AwardBadge {...props} />
    {props.award.multiple && props.award.awardedCount > 0 && (
      <View style={styles.countRow}>
        <Text style={styles.count}>{props.award.awardedCount}</Text>
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  // Its upper edge lies 15 above the badge's lower one.
  countRow: { position: 'absolute', bottom: -11, left: 0, right: 0, alignItems: 'center' },
  count: {
    ...textStyles.labelSmall,
    minWidth: 34,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 13,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.primaryBlack,
    backgroundColor: colors.white,
  },
})
