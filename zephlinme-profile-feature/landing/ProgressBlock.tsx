import { CircularProgress } from '@qv/common-consultation/CircularProgress'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import type { OverviewPage } from '../content/consultationPages'

const size = 75

/** A face */
const ProgressImage = vectorIcon({
  line: 'M5 10.5a7 7 0 0 1 14 0c0 5-3.2 9.5-7 9.5s-7-4.5-7-9.5ZM9 11v.5M15 11v.5M9.75 15.5c1.3 1 3.2 1 4.5 0M5.4 8.5c3.6.3 6-1 7.6-3.5 1 2 3 3.2 5.6 3.4',
})

type Props = { page: OverviewPage; progress: number }

/** How far the whole consultation has come */
export const ProgressBlock = ({ page, progress }: Props) => (
  <View style={styles.block} {...accessibility('section-landing-progress-container')}>
    <View>
      <CircularProgress
        isMiniProgressBar
        size={size}
        strokeWidth={6}
        maxValue={100}
        currentValue={progress}
        bgColor={colors.neutral400}
        pgColor={colors.accentC400}
      />
      <View style={styles.middle}>
        <ProgressImage size={40} strokeWidth={1.2} color={colors.accentAA90} />
      </View>
    </View>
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
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 4 },
  title: { ...textStyles.headlineMedium_H5, ...dark },
  text: { ...textStyles.bodyMedium, ...dark },
})
