/*
 * Draws a labelled progress bar from plain views: a row with the name and the percentage, and
 * below it a track with a filled part and a check badge at its right end. The track is a single
 * element for assistive technology and carries the name and the value itself. The percentage is
 * used as it comes, without clamping.
 */
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  /**
   * Shown above the bar and also read out as its name.
   */
  title: string
  /** 0 to 100 */
  percentageCompleted: number
  /** Follows the percentage */
  completed: string
}

/** A bar that fills, with its name and how much of it is done */
export const CommonProgressIndex = ({ title, percentageCompleted, completed }: Props) => (
  <View style={styles.block} {...accessibility('common-progress-bar-container')}>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.title}>{`${percentageCompleted}% ${completed}`}</Text>
    </View>
    <View
      accessible
      role="progressbar"
      aria-label={title}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentageCompleted)}
      style={styles.track}
    >
      <View style={[styles.fill, { width: `${percentageCompleted}%` }]} />
      <View style={styles.badge}>
        <CheckIcon size={14} strokeWidth={3} color={colors.white} />
      </View>
    </View>
  </View>
)

/**
 * Width and height of the round badge. It is larger than the track of 8, so `top` becomes (8 - 22)
 * / 2 = -7 and the badge stands out by 7 above and below.
 */
const badge = 22
/**
 * The 8 in `badge.top` is the height of `track` and `fill`; all three have to change together, or
 * the badge is no longer centred on the bar.
 */
const styles = StyleSheet.create({
  block: { gap: 12 },
  texts: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { ...textStyles.bodySmallBold, color: colors.primaryBlack },
  track: { height: 8, borderRadius: 4, backgroundColor: colors.neutral400 },
  fill: { height: 8, borderRadius: 4, backgroundColor: colors.accentA400 },
  badge: {
    position: 'absolute',
    top: (8 - badge) / 2,
    right: 0,
    width: badge,
    height: badge,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: badge / 2,
    backgroundColor: colors.accentA400,
  },
})
