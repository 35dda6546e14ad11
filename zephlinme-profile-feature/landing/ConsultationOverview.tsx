/*
 * Lists the sections in two groups, first those still to do and then those done, each with a
 * heading, a theme and a button per section. The caller has already sorted the sections into the
 * two lists; nothing here checks them against each other. The buttons do the navigating, so this
 * component keeps no state.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import type { ConsultationSection, OpenQuestionnaireId } from '../entry/ConsultationSection'
import { type ButtonTheme, ConsultationOverviewButton } from './ConsultationOverviewButton'
import { RemainingTime } from './RemainingTime'

type Props = {
  questionnaireId: OpenQuestionnaireId
  /**
   * The headings of the two groups. A group with sections is shown even where its label is
   * undefined, with an empty heading.
   */
  completeLabel: string | undefined
  incompleteLabel: string | undefined
  completeSections: ConsultationSection[]
  incompleteSections: ConsultationSection[]
  buttonCompleteTheme: ButtonTheme
  buttonIncompleteTheme: ButtonTheme
}

/** The sections that are still to do, and those that are done */
export function ConsultationOverview({
  questionnaireId,
  completeLabel,
  incompleteLabel,
  completeSections,
  incompleteSections,
  buttonCompleteTheme,
  buttonIncompleteTheme,
}: Props) {
  // The order here is the order on the screen. `name` serves as React key, as part of the test
  // identifiers and to tell the groups apart, so it is never shown.
  const groups = [
    {
      name: 'incomplete',
      title: incompleteLabel,
      sections: incompleteSections,
      buttonTheme: buttonIncompleteTheme,
    },
    {
      name: 'complete',
      title: completeLabel,
      sections: completeSections,
      buttonTheme: buttonCompleteTheme,
    },
  ]
  // An empty group gives `false`, which React renders as nothing, so its heading goes as well.
  return groups.map(({ name, title, sections, buttonTheme }) => {
    // For example `skin_consultation-consultation-overview-incomplete-sections`; the heading adds
    // `-title` to it.
    const label = `${questionnaireId}-consultation-overview-${name}-sections`
    // Worked out before the inner `map`, where `name` and `title` are those of a section and hide
    // the group's. A section without a duration, such as the focus areas, passes 0 minutes on.
    const isCompleted = name === 'complete'
    return (
      sections.length > 0 && (
        <View key={name} style={styles.group}>
          <Heading level={3} style={styles.title} {...accessibility(`${label}-title`)}>
            {title}
          </Heading>
          <View style={styles.group} {...accessibility(label)}>
            {sections.map(({ id, icon, title, name, duration = 0 }) => (
              <ConsultationOverviewButton
                key={id}
                {...{ questionnaireId, name, title, isCompleted, buttonTheme }}
                sectionId={id}
                leftIcon={icon}
                rigthComponent={
                  <RemainingTime
                    minutes={duration}
                    style={[styles.time, isCompleted && styles.light]}
                  />
                }
              />
            ))}
          </View>
        </View>
      )
    )
  })
}

/**
 * `light` comes after `time` in the list of styles, so its white replaces the black for completed
 * sections.
 */
const styles = StyleSheet.create({
  group: { gap: 8 },
  title: { ...textStyles.bodySmallBold, textTransform: 'uppercase', color: colors.primaryBlack },
  time: { ...textStyles.bodySmall, color: colors.primaryBlack },
  light: { color: colors.white },
})
