/*
 * Lays out a progress ring with a picture in it beside a column of texts. Two progress values come
 * in and stay apart: the overall one fills the ring, while the section's is compared with the
 * maximum to choose between the complete and the incomplete texts. The progress label arrives
 * ready made and is not worked out from the number, so the caller has to keep the two in step.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { CircularProgress } from '@qv/common-consultation/CircularProgress'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ImageProps } from 'expo-image'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** Of the whole consultation */
  overallProgress: number
  overallProgressLabel?: string
  /**
   * Serves both as the full mark of the ring and as the threshold for the section, so the two
   * progress values must be on the same scale.
   */
  maxProgressValue?: number
  /** In the middle of the ring */
  progressImg: ImageProps['source']
  /** That of the section decides which of the texts are shown. */
  currentSectionProgress: number
  completeTitle?: string
  incompleteTitle?: string
  /**
   * Unless this is true, neither subtitle appears, even when both are given.
   */
  showSubTitle?: boolean
  completeSubtitle?: string
  incompleteSubtitle?: string
}

/** How far the consultation has come, and whether the section is answered */
export function SummaryHeader({
  overallProgress,
  overallProgressLabel = '',
  maxProgressValue = 100,
  progressImg,
  currentSectionProgress,
  completeTitle = '',
  incompleteTitle = '',
  showSubTitle = false,
  completeSubtitle = '',
  incompleteSubtitle = '',
}: Props) {
  // Reaching the maximum is enough: with 100, a section at 100 is complete and one at 99 is not.
  const isComplete = currentSectionProgress >= maxProgressValue
  return (
    <Arrival style={styles.bar} {...accessibility('summary-header')}>
      <CircularProgress
        isMiniProgressBar
        size={75}
        strokeWidth={7}
        bgColor={colors.neutral400}
        pgColor={colors.accentC40}
        currentValue={overallProgress}
        maxValue={maxProgressValue}
        consultImage={progressImg}
      />
      <View style={styles.texts} {...accessibility('summary-header-content')}>
        <Heading numberOfLines={2} style={styles.title} {...accessibility('summary-header-title')}>
          {isComplete ? completeTitle : incompleteTitle}
        </Heading>
        {showSubTitle && (
          <ContentText style={styles.subtitle} {...accessibility('summary-header-subtitle')}>
            {isComplete ? completeSubtitle : incompleteSubtitle}
          </ContentText>
        )}
        <ContentText style={styles.progress} {...accessibility('summary-header-progress-text')}>
          {overallProgressLabel}
        </ContentText>
      </View>
    </Arrival>
  )
}

/**
 * Spread after the text style in each entry below, so that this colour wins over one the style may
 * bring.
 */
const ink = { color: colors.primaryBlack } as const

const styles = StyleSheet.create({
  bar: {
    minHeight: 110,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...textStyles.headlineMedium_H5, ...ink },
  subtitle: { ...textStyles.bodyXSmallBold, ...ink, textTransform: 'uppercase' },
  progress: { ...textStyles.titleSmall, ...ink, textTransform: 'uppercase' },
})
