/*
 * Lays out one page of a consultation: a white band with the question's titles, and below it the
 * options, which come in as children. What is chosen is handed in and serves just for the count
 * above the options; presses are handled by the children themselves. The rules about single
 * choice, limits and "none" come from answerRules, so the page counts in the same way as a press
 * is judged.
 */
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ReactNode, useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Arrival } from '../Arrival'
import type { ConsultationQuestion } from '../answers/ConsultationQuestion'
import { CommonTitle } from '../header/CommonTitle'
import { isSingleChoice, limitOf, withoutNone } from './answerRules'

type Props = {
  question: ConsultationQuestion
  /** The values of the options chosen */
  chosen: string[]
  listName: string
  /**
   * Without it the band gets no test identifier, as spreading undefined adds no props.
   */
  titleName?: string
  children: ReactNode
}

/** A question above its options. Each question takes a new page: give it another React key. */
export function QuestionPage({ question, chosen, listName, titleName, children }: Props) {
  // The bar below, which keeps the phone's lower edge free, comes and goes with the answers.
  const lowerEdge = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  // The count appears where several options can be chosen and there is a real limit. A
  // select_limit of "3" gives 3, while an empty one becomes 0 and then Infinity, which hides the
  // count.
  return (
    <FormScroll style={styles.page} contentContainerStyle={{ paddingBottom: lowerEdge }}>
      <Arrival style={styles.band} {...(titleName && accessibility(titleName))}>
        <CommonTitle
          title={question.title}
          subTitle={question.subtitle}
          subHeading={question.subheading}
        />
      </Arrival>
      <PressPause>
        <View
          role={isSingleChoice(question) ? 'radiogroup' : 'group'}
          aria-label={question.title ?? undefined}
          style={styles.options}
          {...accessibility(listName)}
        >
          {!isSingleChoice(question) && limitOf(question) < Infinity && (
            <Limit chosen={withoutNone(chosen).length} limit={limitOf(question)} />
          )}
          {children}
        </View>
      </PressPause>
    </FormScroll>
  )
}

/**
 * "None" is filtered out before it gets here: with a limit of 3, ["none"] counts as 0 and ["a",
 * "b"] as 2.
 */
function Limit({ chosen, limit }: { chosen: number; limit: number }) {
  const text = useSharedText('optionsChosen', '$1 of $2 chosen')
  return <LiveText style={styles.limit}>{fillIn(text, String(chosen), String(limit))}</LiveText>
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.primaryGrey },
  band: { padding: 16, backgroundColor: colors.white },
  options: { gap: 8, padding: 16 },
  limit: { ...textStyles.bodyMedium, color: colors.neutral70 },
})
