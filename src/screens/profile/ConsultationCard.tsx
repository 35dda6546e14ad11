/*
 * Draws a consultation's card as a row: its picture inside a progress ring, its title with an
 * optional line of progress, and an arrow. It keeps no state and decides nothing about sign-in;
 * the caller says through the props what is dimmed, shown and known.
 */
import { CircularProgress } from '@qv/common-consultation/CircularProgress'
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import type { SectionProgress } from '@qv/services/consultations/HttpService'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { ProfileCardEntry } from './profilePage'

/**
 * The stroke takes 7 on either side of 77, which leaves an opening of 63, so a picture of 64
 * reaches the ring without a gap.
 */
const ring = { size: 77, stroke: 7, picture: 64 }

type Props = {
  item: ProfileCardEntry
  isDimmed: boolean
  /**
   * Concerns the line of text only; the ring is drawn in any case.
   */
  showsProgress: boolean
  /** Whether it is known how far the person has come */
  isKnown: boolean
  /**
   * Undefined is drawn like no completed sections.
   */
  progress: SectionProgress | undefined
}

export function ConsultationCard({ item, isDimmed, showsProgress, isKnown, progress }: Props) {
  // With 3 of 4 sections the ring stands at 75. Without progress both numbers are 0, and the check
  // before the division keeps NaN from the ring.
  const { completedSections = 0, numberOfSections = 0 } = progress ?? {}
  // Only the completed number is filled in: "{completedSections} of 4" becomes "3 of 4", with the
  // total coming from the text itself. A missing text gives undefined, which is dropped before the
  // parts are joined.
  const done = item.complete_sections?.replace('{completedSections}', String(completedSections))
  return (
    <View style={[styles.row, isDimmed && styles.dimmed]}>
      <CircularProgress
        isMiniProgressBar
        size={ring.size}
        strokeWidth={ring.stroke}
        maxValue={100}
        currentValue={numberOfSections ? (completedSections / numberOfSections) * 100 : 0}
        bgColor={colors.neutral400}
        pgColor={colors.accentA400}
        consultImage={pictureSource(item.imageConnection)}
        circularStyles={styles.picture}
      />
      <View style={styles.texts}>
        <ContentText style={styles.title}>{item.title}</ContentText>
        {showsProgress && (
          // Unseen until the number is known, so that nothing moves when it comes.
          <ContentText aria-hidden={!isKnown} style={[styles.progress, !isKnown && styles.unknown]}>
            {[done, item.complete_status].filter(Boolean).join(' ')}
          </ContentText>
        )}
      </View>
      <Image
        source={pictureSource(item.arrow_iconConnection)}
        contentFit="contain"
        transition={200}
        style={styles.arrow}
      />
    </View>
  )
}

/**
 * The picture is moved down by (77 - 64) / 2 = 6.5 to sit in the middle of the ring, and a radius
 * of half its width makes it round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    paddingHorizontal: 20,
  },
  dimmed: { opacity: 0.25 },
  picture: {
    top: (ring.size - ring.picture) / 2,
    width: ring.picture,
    height: ring.picture,
    borderRadius: ring.picture / 2,
    backgroundColor: colors.neutral20,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  progress: { ...textStyles.bodySmallBold, color: colors.accentB700 },
  unknown: { opacity: 0 },
  arrow: { width: 16, height: 18 },
})
