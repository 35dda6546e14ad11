import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'

const { accentAA10, accentAA70, accentAA90, accentBB60, neutral50, white, black } = colors

const suggestion = {
  iconColor: white,
  textColor: white,
  borderWidth: 0,
  fontWeight: '600',
  ...textStyles.bodyMediumBold,
} as const

/** The colours of each questionnaire */
export const themes = {
  skin_consultation: {
    /** Marks the sections that are done, and the current one. */
    sectionSummary: { completedSectionIconColor: accentAA90 },
    /** A chosen option, and its check box */
    option: { backgroundColor: accentAA10, checkIconColor: accentAA70 },
    consultationOverviewButtonIncompleted: {
      backgroundColor: white,
      iconColor: accentAA90,
      textColor: black,
      borderWidth: 1,
      ...textStyles.bodyMedium,
    },
    consultationOverviewButtonCompleted: {
      backgroundColor: accentAA90,
      iconColor: white,
      textColor: white,
      borderWidth: 0,
      ...textStyles.bodyMedium,
    },
    /** What the answers lead to, once there are some */
    consultationOverviewButtonCompletedAlt: { ...suggestion, backgroundColor: accentBB60 },
    consultationOverviewButtonDisabled: { ...suggestion, backgroundColor: neutral50 },
    consultationOverviewButtonFooter: {
      ...suggestion,
      backgroundColor: white,
      iconColor: black,
      textColor: black,
      borderWidth: 1,
    },
  },
  wellness_consultation: {
    sectionSummary: { completedSectionIconColor: colors.accentC400 },
    option: { backgroundColor: colors.accentC300, checkIconColor: colors.accentC500 },
  },
} as const
