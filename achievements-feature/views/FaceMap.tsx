/*
 * Draws the face map of a treatment with a column over its right side. The background picture and
 * the tinted layers go to MeasuredOverlay, which sets the height of the whole; the column is laid
 * over it and adds none. The score in its disc and the logo depend on a score being given, while
 * the legend is there in any case. Texts may still be empty while content loads, and then the rows
 * show their dots alone.
 */
import type { ImageOverlayType } from '@qv/mobile-ui/imageOverlay/ImageOverlay'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { MeasuredOverlay } from './MeasuredOverlay'
import type { SummaryTexts } from './summaryContent'

type Props = {
  texts: SummaryTexts
  /**
   * Drawn once there is a background address; until then MeasuredOverlay keeps an empty box and
   * leaves the layers out.
   */
  overlays: ImageOverlayType[]
  /** Without it there is only the legend. */
  score?: number
  /**
   * Shown together with a score; without one it is left out even if the picture exists.
   */
  logo?: Picture
}

/** The treated face in the colours of the legend, and the score beside it. */
export function FaceMap({ texts, overlays, score, logo }: Props) {
  // May be undefined, which leaves out the disc behind the logo too. The score is compared with
  // undefined instead of tested for truth, because 0 is a score to be shown.
  const logoSource = pictureSource(logo)
  return (
    <View style={styles.map}>
      <MeasuredOverlay
        background={pictureSource(texts.kexi_score_overlay_background_imageConnection)?.uri}
        overlays={overlays}
      />
      <View style={styles.side}>
        <View>
          {score !== undefined && (
            <View style={styles.badge}>
              <View style={styles.disc}>
                <Text adjustsFontSizeToFit numberOfLines={1} style={styles.score}>
                  {score}
                </Text>
              </View>
            </View>
          )}
          <View style={styles.legend}>
            <LegendRow color={colors.primaryWhite} label={texts.kexi_score_complete_label} />
            <LegendRow color={colors.glisanePrimaryA} label={texts.kexi_score_partial_label} />
            <LegendRow color={colors.secondaryA80} label={texts.kexi_score_missed_label} />
          </View>
          {score !== undefined && logoSource && (
            <View style={styles.logoDisc}>
              <Image
                source={logoSource}
                tintColor={colors.white}
                contentFit="contain"
                style={styles.logo}
              />
            </View>
          )}
        </View>
      </View>
    </View>
  )
}

/**
 * The dot sits in a paler ring made by padding: 10 for the dot and 5 on either side give 20, and
 * the ring's radius of 10 makes that a circle. Change the three together.
 */
const LegendRow = ({ color, label }: { color: string; label?: string }) => (
  <View style={styles.legendRow}>
    <View style={styles.ring}>
      <View style={[styles.dot, { backgroundColor: color }]} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </View>
)

/**
 * Partly transparent, so the picture shines through around the score's disc and the legend's dots.
 */
const halo = addAlpha(colors.primaryWhite, 0.35)

/**
 * The logo's disc is 60 high and starts 30 above the column's content, so it lies half over the
 * top edge of the badge. Being drawn last, it covers the badge there. The radius of 999 is more
 * than half of any badge, which keeps it round at every width.
 */
const styles = StyleSheet.create({
  // Dark enough for the white letters while the picture loads
  map: { backgroundColor: colors.secondaryA80 },
  side: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 8,
    width: '44%',
    justifyContent: 'center',
  },
  badge: { aspectRatio: 1, padding: 14, borderRadius: 999, backgroundColor: halo },
  disc: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.white,
  },
  score: {
    fontFamily: fontFamily.secondaryRegular,
    fontSize: 56,
    lineHeight: 64,
    color: colors.secondaryA80,
  },
  legend: { alignSelf: 'center', maxWidth: '100%', gap: 4, paddingVertical: 12 },
  legendRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  ring: { padding: 5, borderRadius: 10, backgroundColor: halo },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { ...textStyles.bodySmall, flexShrink: 1, color: colors.white },
  logoDisc: {
    position: 'absolute',
    top: -30,
    alignSelf: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: colors.glisanePrimaryB,
  },
  logo: { width: 60, height: 60 },
})
