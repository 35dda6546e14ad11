/*
 * Draws a number with an optional label on a round disc, and the logo on a smaller disc that
 * callers lay over its edge. The caller gives the width; margins, letter sizes and the switch to
 * smaller letters follow from it and from the named size.
 */
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

type Props = {
  picture?: Parameters<typeof pictureSource>[0]
  width: number
  value: string
  /**
   * One of the names in the table of letter sizes below, so a new size needs just an entry there.
   */
  size: keyof typeof sizes
  label?: string
  labelLines?: number
}

/** A score, or another number, on a disc. */
export function ScoreDial({ picture, width, value, size, label, labelLines = 1 }: Props) {
  // Without a picture the disc turns plain white, so that the dark letters keep a ground to stand
  // on.
  const source = pictureSource(picture)
  // The logo reaches into a large one.
  const margin = width * (size === 'large' ? 0.19 : 0.14)
  // With the 128.52 of a window 390 wide the letters keep their size; a window 320 wide gives
  // 99.12, and number and label both shrink.
  const isNarrow = size === 'middle' && width < 115
  // The padding keeps the letters off the curved rim: a large disc of 168 loses 31.92 on each
  // side, leaving about 104 for them.
  const disc = { width, height: width, borderRadius: width / 2, paddingHorizontal: margin }
  return (
    <View style={[styles.dial, disc, !source && styles.plain]}>
      <Image source={source} contentFit="contain" style={StyleSheet.absoluteFill} />
      <FittingText fits style={[styles.value, sizes[size], isNarrow && styles.narrow]}>
        {value}
      </FittingText>
      {label && (
        <FittingText
          fits
          numberOfLines={labelLines}
          style={[styles.label, (isNarrow || size === 'small') && styles.smallLabel]}
        >
          {label}
        </FittingText>
      )}
    </View>
  )
}

/**
 * Takes its size from the caller alone, as it holds no letters that would have to fit.
 */
type LogoProps = { picture?: Picture; size: number }

/** The score's logo on a disc of its own */
export const ScoreLogoDisc = ({ picture, size }: LogoProps) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <Image source={pictureSource(picture)} contentFit="contain" style={StyleSheet.absoluteFill} />
  </View>
)

/**
 * Each line is just as high as its letters, so number and label sit close together in the middle
 * of the disc.
 */
const sizes = StyleSheet.create({
  small: { fontSize: 26, lineHeight: 26 },
  middle: { fontSize: 56, lineHeight: 56 },
  large: { fontSize: 64, lineHeight: 64 },
})

/**
 * The narrow style comes after the named size in the list of styles and so overrides its 56 with
 * 42.
 */
const styles = StyleSheet.create({
  dial: { alignItems: 'center', justifyContent: 'center' },
  plain: { backgroundColor: colors.white },
  value: { maxWidth: '100%', fontFamily: fontFamily.regular, color: colors.primaryBlack },
  // On a narrow phone the label would else lie on the rim.
  narrow: { fontSize: 42, lineHeight: 42 },
  label: {
    ...textStyles.bodySmall,
    maxWidth: '100%',
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  smallLabel: textStyles.bodyXSmall,
  disc: { overflow: 'hidden', backgroundColor: colors.glisanePrimaryB },
})
