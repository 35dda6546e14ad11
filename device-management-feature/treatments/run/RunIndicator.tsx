import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { screenReader } from '@qv/platform/screenReader'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** The element's test identifier */
  label: string
  size: number
  isAlarming: boolean
  picture?: Picture
  text?: string
}

/** Between two of them */
export const indicatorGap = 24
/** Between their words */
const textGap = 4
/** Two short words that need more stand below each other, apart from those beside them. */
const longestLine = 86

/** How the person holds the device: good, or in red what to change. */
export function RunIndicator({ label, size, isAlarming, picture, text }: Props) {
  // Longer words take most of the room between the two.
  const width = Math.min(size + indicatorGap - textGap, longestLine)
  // Said aloud, since the person looks into a mirror
  useAnnounced(isAlarming ? text : undefined, { atOnce: true })
  return (
    <View
      style={[styles.column, { width: size }]}
      {...(isAlarming && screenReader.live(true))}
      {...accessibility(label)}
    >
      <View
        style={[
          styles.disc,
          { width: size, height: size, borderRadius: size / 2 },
          isAlarming && styles.alarming,
        ]}
      >
        <Image
          source={pictureSource(picture)}
          contentFit="contain"
          style={{ width: size * 0.7, height: size * 0.7 }}
        />
      </View>
      <FittingText
        fits
        numberOfLines={2}
        style={[styles.text, { width, maxWidth: width }, isAlarming && styles.alarmingText]}
      >
        {text}
      </FittingText>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.glisanePrimaryB,
  },
  alarming: { backgroundColor: colors.errorMain },
  text: {
    ...textStyles.titleSmall,
    // Keeps room for a second line
    height: 2 * textStyles.titleSmall.lineHeight,
    marginTop: 10,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  alarmingText: { color: colors.errorMain },
})
