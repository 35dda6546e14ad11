/*
 * Draws a ring for the progress beside a title and a line that gives the same number in words. It
 * holds no state: the caller passes the number and the page texts, and both the ring and the line
 * are drawn from them.
 */
import { CircularProgress } from '@qv/common-consultation/CircularProgress'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import type { OverviewPage } from '../content/consultationPages'
import { progressImage } from '../widgets/progressImage'

/**
 * progress is a percentage from 0 to 100, not a fraction, since it goes unchanged to a ring whose
 * maxValue is 100 and stands before the percent sign. With 50 and the description "complete" the
 * line reads "50% complete"; with no description the trim removes the trailing space and leaves
 * "50%".
 */
type Props = { page: OverviewPage; progress: number }

/** How far the whole consultation has come */
export const ProgressBlock = ({ page, progress }: Props) => (
  <View style={styles.block} {...accessibility('section-landing-progress-container')}>
    <CircularProgress
      isMiniProgressBar
      size={75}
      strokeWidth={6}
      maxValue={100}
      currentValue={progress}
      bgColor={colors.neutral400}
      pgColor={colors.accentC400}
      consultImage={progressImage}
    />
    <View style={styles.texts}>
      <Heading
        numberOfLines={2}
        style={styles.title}
        {...accessibility('section-landing-progress-title')}
      >
        {page.progress_title}
      </Heading>
      <Text style={styles.text} {...accessibility('section-landing-progress-description')}>
        {`${progress}% ${page.progress_description ?? ''}`.trim()}
      </Text>
    </View>
  </View>
)

const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  title: { ...textStyles.headlineMedium_H5, ...dark },
  text: { ...textStyles.bodyMedium, ...dark },
})
