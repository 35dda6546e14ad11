/*
 * Turns the state of a section into what its line shows: the picture and size of the mark, the
 * colour of the text and the tint of the icon. The layout itself is left to `SummaryLine`. An
 * answered section appears in the caller's colour and black ink, and the other two states share a
 * paler ink and differ by their mark.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { SummaryLine } from './SummaryLine'
import type { SummarySection, SummaryTexts } from './SummaryTexts'
import type { sectionState } from './summaryProgress'

type Props = {
  section: SummarySection
  /**
   * Taken from the function that computes it, so a state added there fails to compile here until
   * `looks` has an entry for it.
   */
  state: ReturnType<typeof sectionState>
  /** Whether it is the section that is summed up */
  isOwn: boolean
  /**
   * Only goes into the identifiers; the order is that of the caller's list.
   */
  index: number
  isLast: boolean
  /**
   * May be missing as a whole or in part.
   */
  pictures: SummaryTexts['section_progress_image']
  /** Of its icon once it is answered */
  iconColor: string
}

/**
 * One entry for each state. The names must be keys of `section_progress_image`, and `as const`
 * keeps them literal so that they can index it. The mark for an open section is half as large as
 * the others.
 */
const looks = {
  answered: { picture: 'completed_iconConnection', size: 32 },
  unanswered: { picture: 'not_completed_iconConnection', size: 32 },
  open: { picture: 'default_iconConnection', size: 16 },
} as const

/** A section, and how it stands. */
export function SummaryRow({ section, state, isOwn, index, isLast, pictures, iconColor }: Props) {
  const { list_key, list_title, list_iconConnection } = section
  const { picture, size } = looks[state]
  const isAnswered = state === 'answered'
  const answered = useSharedText('answered', 'Answered')
  // Said of both states without answers, so a listener hears no difference between a section just
  // passed and one still open.
  const unanswered = useSharedText('unanswered', 'Not answered yet')
  const label = 'consultation-completed-section-list-item'
  // The part comes before the index and the key: for the first row, "life", `name('-title')`
  // builds "consultation-completed-section-list-item-title-0-life".
  const name = (part: string) => accessibility(`${label}${part}-${index}-${list_key}`)
  // For the title in every state, and for the icon as long as the section is not answered.
  const ink = isAnswered ? colors.primaryBlack : colors.neutral700
  return (
    <SummaryLine
      title={list_title}
      mark={
        <Image
          source={pictureSource(pictures?.[picture] ?? undefined)}
          contentFit="contain"
          style={{ width: size, height: size }}
          accessibilityLabel={isAnswered ? answered : unanswered}
          {...accessibility(
            `${label}-icon-${index}-${state === 'open' ? 'incomplete' : 'complete'}`,
          )}
        />
      }
      icon={
        <Image
          source={pictureSource(list_iconConnection ?? undefined)}
          contentFit="contain"
          tintColor={isAnswered ? iconColor : ink}
          style={styles.icon}
          accessibilityLabel=""
          {...name('-section-icon')}
        />
      }
      isOwn={isOwn}
      isLast={isLast}
      color={ink}
      identity={name('')}
      titleIdentity={name('-title')}
    />
  )
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } })
