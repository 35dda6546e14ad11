/*
 * Chooses the texts at the top of a summary and hands them, with the progress and a picture, to
 * `ProgressHead`. Title and subtitle depend on the one section, while the status line and the
 * head's progress depend on the whole consultation, so the two can differ: a section without
 * answers may stand under a total of 50 per cent.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet } from 'react-native'
import { fillPercentage } from '../answers/savedProgress'
import { ProgressHead } from '../ProgressHead'
import type { SummaryTexts } from './SummaryTexts'

type Props = {
  /**
   * The texts come in pairs, completed and not completed. A missing one is not replaced by its
   * counterpart; its place gets no text.
   */
  item: SummaryTexts
  /** Of the whole consultation, in per cent */
  totalProgress: number
  /** Whether the section has answers */
  sectionProgress: boolean
}

/** At the top of a section's summary: whether it has answers, and how far the consultation is. */
export const CommonSubtitle = ({ item, totalProgress, sectionProgress }: Props) => (
  <ProgressHead
    progress={totalProgress}
    picture={item.consult_imgConnection}
    {...accessibility('common-sub-title-container')}
  >
    <Heading style={styles.title} {...accessibility('common-sub-title-title')}>
      {sectionProgress ? item.completed_title : item.not_completed_title}
    </Heading>
    <ContentText style={styles.subtitle} {...accessibility('common-sub-title-sub-title')}>
      {sectionProgress ? item.completed_subtitle : item.not_completed_subtitle}
    </ContentText>
    <ContentText style={styles.status} {...accessibility('common-sub-title-status')}>
      {fillPercentage(item.completed_status, totalProgress)}
    </ContentText>
  </ProgressHead>
)

/**
 * All three share one colour and differ in type only, so the title stands out by its size.
 */
const styles = StyleSheet.create({
  title: { ...textStyles.headlineMedium_H5, color: colors.primaryBlack },
  subtitle: { ...textStyles.bodyXSmallBold, color: colors.primaryBlack },
  status: { ...textStyles.bodySmallBold, color: colors.primaryBlack },
})
