/*
 * Shows the question of one page with its options and sends each press to `pressOption`. The
 * answers live in the caller's `sectionData`, not in state here: a press changes them there, and a
 * counter then forces a new drawing that reads them again. The first two pages can have pictures
 * beside the options, the first also a mark on those that are suggested, and the question about
 * the T-zone ends with a text and a picture.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useReducer } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import { answersTo, isSingleChoice, pressValue } from './answerRules'
import { OptionRow } from './OptionRow'
import { pressOption, type SelectionCaller } from './pressOption'
import { QuestionPage } from './QuestionPage'

type Props = SelectionCaller & {
  /** From 1 */
  pageCount: number
  /** The section's content */
  sectionValue?: TZoneContent | null
  /** Behind a chosen option */
  backgroundColor?: ColorValue
  /** Of a ticked box */
  iconColor?: ColorValue
  /** The first two questions then have pictures beside their options. */
  isGoal?: boolean
  /**
   * When set, the picture is shown whole within 32 by 32; otherwise it fills 64 by 48 and may be
   * cropped.
   */
  isMiniIcon?: boolean
  /** Address of the mark beside the suggested options of the first question */
  goalImage?: string
  /** The values of the suggested options */
  defaultAnswers?: readonly string[]
}

type TZoneContent = { t_zone_text?: string | null; t_zone_imageConnection?: Picture | null }

const label = 'consultation-selection'

/** A question with options to choose from. */
export function CommonConsultationSelection({
  pageCount,
  sectionValue,
  backgroundColor,
  iconColor,
  isGoal,
  isMiniIcon,
  goalImage,
  defaultAnswers,
  ...caller
}: Props) {
  // The answers change in place, which nobody sees.
  const [, draw] = useReducer((count: number) => count + 1, 0)
  // Pages count from 1, so page 1 reads index 0. A missing list or a page past its end gives an
  // empty question, which has no options and is drawn with the blank block instead.
  const question = caller.question?.[pageCount - 1] ?? {}
  // Has to be read on each drawing; a copy kept in state would miss what a press changes.
  const chosen = answersTo(caller.sectionData.questions, question.key ?? '')
  const isSingle = isSingleChoice(question)
  const options = question.q_options ?? []
  // The key makes each page a new `QuestionPage`, so that nothing kept inside the one before is
  // carried over to the next question.
  return (
    <QuestionPage
      key={pageCount}
      question={question}
      chosen={chosen}
      listName={`${label}-list-container`}
      titleName={`${label}-title`}
    >
      {options.map((option, index) => {
        // The index keeps names apart where options share a value. The first option of a
        // `singleChoice` question has the icon name "consultation-selection-singleChoice-icon-0".
        const nameOf = (part: string) => `${label}-${question.type}-${part}-${index}`
        const value = option.value ?? ''
        // Being suggested is not enough for the mark: it also needs `isGoal` and a `goalImage`.
        const isSuggested = pageCount === 1 && defaultAnswers?.includes(value)
        // `isRefused` tries the press in advance: `pressValue` hands back the very same `chosen`
        // array when a press would change nothing. The comparison is by identity, so a copy with
        // equal contents would count as a change and the row would stay open.
        return (
          <OptionRow
            key={nameOf('option')}
            option={option}
            isSingle={isSingle}
            isChosen={chosen.includes(value)}
            isRefused={pressValue(question, chosen, value) === chosen}
            onPress={() => {
              // Works on the same `sectionData` that is read above, so the drawing that follows
              // shows the new choice even if the caller does not draw again.
              pressOption(question, option, caller)
              draw()
            }}
            color={backgroundColor}
            markColor={iconColor}
            nameOf={nameOf}
            before={
              isGoal &&
              pageCount <= 2 && (
                <Image
                  source={pictureSource(option.iconConnection ?? undefined)}
                  contentFit={isMiniIcon ? 'contain' : 'cover'}
                  style={isMiniIcon ? styles.miniIcon : styles.icon}
                  {...accessibility(nameOf('icon'))}
                />
              )
            }
            after={
              isGoal &&
              goalImage &&
              isSuggested && <SuggestedMark uri={goalImage} name={nameOf('goal-icon')} />
            }
          />
        )
      })}
      {options.length === 0 && <View style={styles.empty} />}
      {question.key === 'tZone' && options.length > 0 && <TZone content={sectionValue} />}
    </QuestionPage>
  )
}

/**
 * Its label comes from a hook, which cannot be called in the loop over the options, since their
 * number differs between questions.
 */
const SuggestedMark = ({ uri, name }: { uri: string; name: string }) => (
  <Image
    source={{ uri }}
    contentFit="contain"
    style={styles.goal}
    accessibilityLabel={useSharedText('suggested', 'Suggested')}
    {...accessibility(name)}
  />
)

/** Where that part of the face lies */
const TZone = ({ content }: { content: TZoneContent | null | undefined }) => (
  <View style={styles.tZone} {...accessibility(`${label}-tZone`)}>
    <ContentText style={styles.tZoneText} {...accessibility(`${label}-tZone-text`)}>
      {content?.t_zone_text}
    </ContentText>
    <Image
      source={pictureSource(content?.t_zone_imageConnection ?? undefined)}
      contentFit="contain"
      style={styles.tZonePicture}
      {...accessibility(`${label}-tZone-icon`)}
    />
  </View>
)

const styles = StyleSheet.create({
  empty: { height: 56, borderRadius: 8, backgroundColor: colors.white },
  icon: { width: 64, height: 48, borderRadius: 4 },
  miniIcon: { width: 32, height: 32 },
  goal: { width: 24, height: 24 },
  tZone: { alignItems: 'center', gap: 12, paddingTop: 16 },
  tZoneText: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  tZonePicture: { width: 160, height: 160 },
})
