/*
 * Lists the sections of a questionnaire with a mark for how each one stands. The formatting helper
 * first keeps the sections that count towards the progress and gives each its percentage, with 0
 * where none is known. The list then draws one line per section, and each line derives its colours
 * and its mark from two facts: whether anything is answered, and whether it is the section
 * somebody has just come from. The components hold no state and only show what they are given.
 */
import { SummaryLine } from '@qv/common-consultation/summary/SummaryLine'
import { CheckIcon, MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import type { ConsultationSection, OpenQuestionnaireId } from '../entry/ConsultationSection'
import type { SectionId } from '../store/constants'
import { themes } from '../widgets/themes'

/** A section, and how much of it is answered, in per cent */
export type SummarySection = ConsultationSection & { progress: number }

/** Those that count in the progress of the whole, in their order */
export const formatSummarySectionList = (
  sections: ConsultationSection[],
  progress: { [Id in SectionId]?: number },
): SummarySection[] =>
  sections
    .filter(({ affectsProgress }) => affectsProgress)
    .map(section => ({ ...section, progress: progress[section.id] ?? 0 }))

/**
 * The sectionList is expected to be filtered and in order already, as formatSummarySectionList
 * returns it: it is drawn as it comes, and the last entry is the one treated as the end of the
 * list.
 */
type Props = {
  questionnaireId: OpenQuestionnaireId
  currentSection: SectionId
  sectionList: SummarySection[]
}

/** How all sections stand */
export const SectionSummary = ({ questionnaireId, currentSection, sectionList }: Props) => (
  <View style={styles.page} {...accessibility('summary-container')}>
    <View {...accessibility('summary-content')}>
      <View role="list" {...accessibility('summary-section-list')}>
        {sectionList.map((section, index) => (
          <SectionLine
            key={section.id}
            section={section}
            isOwn={section.id === currentSection}
            index={index}
            isLast={index === sectionList.length - 1}
            iconColor={themes[questionnaireId].sectionSummary.completedSectionIconColor}
          />
        ))}
      </View>
    </View>
  </View>
)

type LineProps = {
  section: SummarySection
  isOwn: boolean
  index: number
  isLast: boolean
  iconColor: string
}

function SectionLine({ section, isOwn, index, isLast, iconColor }: LineProps) {
  const { id, title, icon: Icon, progress } = section
  // Any progress above 0 counts as answered, so a section at 10 per cent gets the same tick as one
  // at 100.
  const isAnswered = progress > 0
  // The current section stands out even at 0 per cent; other sections without an answer are
  // greyed, both icon and title.
  const isHighlighted = isAnswered || isOwn
  // Index and id both go into the identifier: name('icon') in the third line begins with
  // "summary-list-item-icon-2-" and ends with the section's id.
  const name = (part: string) => accessibility(`summary-list-item-${part}-${index}-${id}`)
  return (
    <SummaryLine
      title={title}
      mark={<StatusMark isAnswered={isAnswered} isOwn={isOwn} {...name('status-mark')} />}
      icon={
        <View aria-hidden {...name('icon')}>
          <Icon size={24} color={isHighlighted ? iconColor : colors.neutral500} />
        </View>
      }
      isOwn={isOwn}
      isLast={isLast}
      color={isHighlighted ? colors.primaryBlack : colors.neutral600}
      titleIdentity={name('title')}
    />
  )
}

type MarkProps = { isAnswered: boolean; isOwn: boolean }

/** Done, left without an answer just now, or still to come */
function StatusMark({ isAnswered, isOwn, ...identity }: MarkProps) {
  // The mark shows its state by colour and sign alone, so these texts are its label for screen
  // readers. Both hooks run on every render, whichever text is needed.
  const answered = useSharedText('answered', 'Answered')
  const unanswered = useSharedText('unanswered', 'Not answered yet')
  const Sign = isAnswered ? CheckIcon : MultiplyIcon
  // An answer outweighs being the current section: answered gives the tick, unanswered and current
  // the cross, and unanswered elsewhere a plain dot.
  const look = isAnswered ? styles.done : isOwn ? styles.missing : styles.open
  // The dot gets no sign, as one of 16 would not fit its width of 12.
  return (
    <View role="img" aria-label={isAnswered ? answered : unanswered} style={look} {...identity}>
      {(isAnswered || isOwn) && <Sign size={16} strokeWidth={2.5} color={colors.white} />}
    </View>
  )
}

/**
 * The radius of 14 is half the side of 28, which makes the badge a circle; change them together.
 * The open dot follows the same rule with 6 and 12.
 */
const badge = {
  width: 28,
  height: 28,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 14,
} as const

const styles = StyleSheet.create({
  page: { padding: 20 },
  done: { ...badge, backgroundColor: colors.accentC400 },
  missing: { ...badge, backgroundColor: colors.error400 },
  open: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.neutral400 },
})
