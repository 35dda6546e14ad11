/*
 * Lists a button for each section it is given, in the given order, below a message. The single
 * flag isOpen decides whether the message shows, whether the buttons can be pressed and which
 * theme they wear, so these three can't disagree. No press handler is set here; the shared button
 * gets the questionnaire and section ids instead.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { IconName } from '@qv/mobile-ui/icons/iconMap'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import type { ConsultationSection, OpenQuestionnaireId } from '../entry/ConsultationSection'
import { themes } from '../widgets/themes'
import { ConsultationOverviewButton } from './ConsultationOverviewButton'

type Props = {
  id: OpenQuestionnaireId
  /**
   * The ids serve as React keys, so no two sections in the list may share one.
   */
  sections: ConsultationSection[]
  /** There are answers that they can build on. */
  isOpen: boolean
  /** Above them, once they are open */
  message: string | undefined
}

/** What the answers lead to */
export function SuggestionButtons({ id, sections, isOpen, message }: Props) {
  // Both looks belong to the questionnaire's own theme, so a new questionnaire needs an entry for
  // each of them in themes.
  const { consultationOverviewButtonCompletedAlt: open, consultationOverviewButtonDisabled: shut } =
    themes[id]
  return (
    <View style={styles.list}>
      {isOpen && (
        <ContentText
          style={styles.message}
          {...accessibility('section-landing-recommendations-ready')}
        >
          {message}
        </ContentText>
      )}
      {sections.map(section => (
        <ConsultationOverviewButton
          key={section.id}
          questionnaireId={id}
          name={section.name}
          sectionId={section.id}
          title={section.title}
          leftIcon={section.icon}
          disabled={!isOpen}
          buttonTheme={isOpen ? open : shut}
          rigthComponent={
            section.showChevron && (
              <Icon
                iconName={IconName.CHEVRON_RIGHT}
                size={24}
                strokeWidth={2}
                color={colors.white}
              />
            )
          }
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  message: { ...textStyles.bodyLarge, color: colors.primaryBlack },
})
