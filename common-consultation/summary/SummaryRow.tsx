import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { SummarySection, SummaryTexts } from './SummaryTexts'
import type { sectionState } from './summaryProgress'

type Props = {
  section: SummarySection
  state: ReturnType<typeof sectionState>
  /** Whether it is the section that is summed up */
  isOwn: boolean
  index: number
  isLast: boolean
  pictures: SummaryTexts['section_progress_image']
  /** Of its icon once it is answered */
  iconColor: string
}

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
  const unanswered = useSharedText('unanswered', 'Not answered yet')
  const label = 'consultation-completed-section-list-item'
  const name = (part: string) => accessibility(`${label}${part}-${index}-${list_key}`)
  const ink = isAnswered ? colors.primaryBlack : colors.neutral700
  return (
    <View accessible role="listitem" {...name('')}>
      <View style={styles.row}>
        <View style={styles.state}>
          <Image
            source={pictureSource(pictures?.[picture] ?? undefined)}
            contentFit="contain"
            style={{ width: size, height: size }}
            accessibilityLabel={isAnswered ? answered : unanswered}
            {...accessibility(
              `${label}-icon-${index}-${state === 'open' ? 'incomplete' : 'complete'}`,
            )}
          />
        </View>
        <Image
          source={pictureSource(list_iconConnection ?? undefined)}
          contentFit="contain"
          tintColor={isAnswered ? iconColor : ink}
          style={styles.icon}
          accessibilityLabel=""
          {...name('-section-icon')}
        />
        <ContentText
          style={[styles.title, isOwn && styles.ownTitle, { color: ink }]}
          {...name('-title')}
        >
          {list_title}
        </ContentText>
      </View>
      {!isLast && <View style={styles.line} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40 },
  state: { width: 32, alignItems: 'center' },
  icon: { width: 24, height: 24 },
  title: { ...textStyles.bodyMedium, flex: 1 },
  ownTitle: { fontFamily: fontFamily.bold },
  line: { width: 1, height: 16, marginLeft: 15.5, backgroundColor: colors.neutral500 },
})
