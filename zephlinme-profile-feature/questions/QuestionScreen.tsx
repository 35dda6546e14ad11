/*
 * Shows one question with its options and writes each press to the store at once; nothing is kept
 * in the component itself. The stored answers come back through `answers`, and from them the page
 * works out what is ticked, what is refused and how the button reads. A question with a single
 * choice moves on by itself after a press, while one with several waits for the button. In both
 * cases the answer is stored before `nextQuestion` is called, because the next page is chosen from
 * the store.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { isSingleChoice, pressValue } from '@qv/common-consultation/questions/answerRules'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { eventIdentifier, type QuestionSectionId } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import type { Answer } from '../store/SkinProfile'
import { suggestedConcerns } from '../store/skinConcerns'
import { useConsultation } from '../store/useConsultation'
import { FootBar } from '../widgets/FootBar'
import type { ConsultationOption, ConsultationQuestion } from './formatQuestionnaireData'
import { valuesOf } from './questionOrder'
import { ShareableOption } from './ShareableOption'

type Props = {
  questionnaireId: OpenQuestionnaireId
  sectionId: QuestionSectionId
  /**
   * Its `key` names the event and the test identifiers, and its rules decide how many options can
   * be chosen.
   */
  question: ConsultationQuestion
  /** What was answered to it */
  answers: Answer[]
  /** To the next page, whose answers decide which one that is */
  nextQuestion: () => void
}

/** What is chosen after a press. Here "none" is taken back by a second one, too. */
const pressAnswer = (question: ConsultationQuestion, chosen: string[], value: string) =>
  chosen.includes(value)
    ? chosen.filter(other => other !== value)
    : pressValue(question, chosen, value)

/** The page of one question. Each press is an answer at once, and an only choice leads on. */
export function QuestionScreen({
  questionnaireId,
  sectionId,
  question,
  answers,
  nextQuestion,
}: Props) {
  const navigation = useNavigation()
  const consultation = useConsultation(questionnaireId)
  const actions = consultationActions(questionnaireId)
  const texts = actions.getCommonStrings()
  // Only the values of the answers, in the form that the answer rules and the options compare.
  const chosen = valuesOf(answers)
  const isSingle = isSingleChoice(question)
  // Only the question about skin concerns has suggestions. For the others the list is empty, so no
  // option gets the mark.
  const suggested = question.key === 'skinConcern' ? suggestedConcerns(consultation) : []
  const label = `question-${question.key}`

  // The question makes the event name and the step makes the action, so all steps of one question
  // share an event.
  const tell = (answers: unknown, action: string) =>
    Logger.event(
      `${eventIdentifier[questionnaireId]}_${question.key}`,
      'QuestionScreen',
      { answers },
      `ZephlinProfile-QuestionScreen${action}`,
    )

  function press(option: ConsultationOption) {
    // A refused press gives back the very same array, and the check below goes by identity, not by
    // content. Taking a choice back always makes a new array: with "a" and "b" chosen, a press on
    // "b" gives just "a", so an option already chosen is never refused.
    const next = pressAnswer(question, chosen, option.value)
    // The second press of a double one comes when the page has been left.
    if (next === chosen || !navigation.isFocused()) return
    // Who came back from the summary has a saved section, and changes it now.
    actions.setActiveSection(sectionId)
    // The section about the person stores objects: "x" becomes { id: "x", values: [] }. The other
    // sections store the plain values.
    actions.setQuestionAnswer(sectionId, question, sectionId === 'youSection' ? asYou(next) : next)
    // Done on every accepted press, also on one that takes a choice back, and before the next page
    // is chosen.
    if (question.is_extensible) actions.removeExtendedQuestionsAnswers(sectionId)
    // With several choices the page stays open, and the button reports the whole answer later.
    if (!isSingle) return
    // A second press on the chosen option leaves nothing chosen. That is logged under its own
    // action, and the page still moves on.
    if (next.length > 0) tell(option, 'AnswerSelected')
    else tell([], 'AnswerNotSelected')
    // Comes last, since whoever follows reads the answers from the store. The `answers` of this
    // render are still those from before the press.
    nextQuestion()
  }
  function goOn() {
    // A second quick press would otherwise log twice and could skip a page.
    if (!navigation.isFocused()) return
    // Skipping comes through here as well, with an empty list and the same action name.
    tell(answers, 'NextBtnClicked')
    nextQuestion()
  }

  // One word decides the label, the look and the test identifiers of the button. Both forms call
  // `goOn`, so skipping stores nothing.
  const foot = chosen.length > 0 ? 'continue' : 'skip'
  return (
    <View style={styles.page}>
      <ScrollView style={styles.scroller}>
        <Arrival style={styles.head}>
          <Heading style={styles.title} {...accessibility(`${label}-title`)}>
            {question.title}
          </Heading>
          <ContentText style={styles.subtitle} {...accessibility(`${label}-subtitle`)}>
            {question.subtitle}
          </ContentText>
          <ContentText style={styles.subheading} {...accessibility(`${label}-subheading`)}>
            {question.subheading}
          </ContentText>
        </Arrival>
        <View
          role={isSingle ? 'radiogroup' : 'group'}
          aria-label={question.title}
          style={styles.options}
        >
          {question.qoptions.map((option, index) => {
            // Nobody can choose what they cannot read.
            if (!option.label) return null
            // `isRefused` tries the press without storing anything, by the same rule that `press`
            // applies, so a row is disabled exactly when its press would change nothing. The
            // number in the label counts hidden options too: if the second of three has no text,
            // the visible ones are 1 and 3.
            return (
              <ShareableOption
                key={option.value}
                questionnaireId={questionnaireId}
                text={option.label}
                subtext={option.subtext}
                isSelected={chosen.includes(option.value)}
                isMultipleOption={!isSingle}
                isRefused={pressAnswer(question, chosen, option.value) === chosen}
                leftImage={option.iconConnection}
                isSuggested={suggested.some(concern => concern === option.value)}
                onPressHandler={() => press(option)}
                label={`${label}-option-${index + 1}`}
              />
            )
          })}
        </View>
        <Info question={question} label={label} />
      </ScrollView>
      <FootBar>
        <QVButton
          block
          btnText={foot === 'skip' ? texts.skipLabel || 'Skip' : texts.continueLabel || 'Continue'}
          onPress={goOn}
          adjustsFontSizeToFit={false}
          btnStyles={foot === 'skip' && styles.skip}
          btnTextStyles={foot === 'skip' && styles.skipText}
          btnAccessibilityLabel={`question-screen-btn-${foot}`}
          btnTextAccessibilityLabel={`question-screen-btn-${foot}-text`}
        />
      </FootBar>
    </View>
  )
}

/** In the section about the person, an answer could also hold something typed. */
const asYou = (values: string[]) => values.map(id => ({ id, values: [] }))

function Info({ question, label }: { question: ConsultationQuestion; label: string }) {
  // Text or picture alone is enough to show the block; with neither, it takes no space at all.
  const source = pictureSource(question.info_iconConnection)
  if (!question.info_text && !source) return null
  return (
    <View style={styles.info}>
      <ContentText style={styles.infoText} {...accessibility(`${label}-infoText`)}>
        {question.info_text}
      </ContentText>
      {source && (
        <Image
          source={source}
          contentFit="contain"
          accessibilityLabel=""
          style={styles.infoPicture}
          {...accessibility(`${label}-infoIcon`)}
        />
      )}
    </View>
  )
}

const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  scroller: { flex: 1, backgroundColor: colors.primaryGray },
  head: { gap: 8, paddingHorizontal: 20, paddingVertical: 16, backgroundColor: colors.white },
  title: { ...textStyles.headlineMedium_H5, ...dark },
  subtitle: { ...textStyles.bodyLarge, ...dark },
  subheading: { ...textStyles.bodyLargeBold, ...dark },
  options: { gap: 6, paddingVertical: 6 },
  info: { alignItems: 'center', gap: 12, padding: 20 },
  infoText: { ...textStyles.labelMedium, fontWeight: '600', textAlign: 'center', ...dark },
  infoPicture: { width: 100, height: 100 },
  skip: { backgroundColor: colors.white },
  skipText: { textTransform: 'uppercase', textDecorationLine: 'underline', ...dark },
})
