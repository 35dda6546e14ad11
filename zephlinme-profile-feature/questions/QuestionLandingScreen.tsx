/*
 * Shows the opening page of a section and marks that section as the active one in the store. Its
 * content comes from `data`, with shared texts standing in for a missing title or button label.
 * The button logs the start and then opens `firstPage`, which the surrounding stack has chosen. A
 * further description, where there is one, adds a note with a mark and draws the texts above it
 * closer together.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { SectionContent } from '../content/questionnaires'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { eventIdentifier, type SectionId } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { ConcernMark } from '../widgets/ConcernMark'
import { FootBar } from '../widgets/FootBar'
import { LandingPicture } from '../widgets/LandingPicture'
import type { SectionNavigation } from './sectionRoutes'

type Props = {
  questionnaireId: OpenQuestionnaireId
  /** The section */
  id: SectionId
  data: SectionContent
  /**
   * Takes the place of the first "{Name}" in the description. It is handed to `replace` through a
   * function, because in a plain string signs such as "$&" would be read as a pattern.
   */
  profileName: string
  /** The route of the page that the button opens */
  firstPage: string
}

const label = 'common-question-landing'

/** The first page of a section: what it is about, and the button that begins it */
export function QuestionLandingScreen({
  questionnaireId,
  id,
  data: { landing = {} },
  profileName,
  firstPage,
}: Props) {
  const navigation = useNavigation<SectionNavigation>()
  const actions = consultationActions(questionnaireId)
  const { setActiveSection } = actions
  // Runs when the page is mounted or the section changes, not when somebody comes back to it: the
  // stack keeps this page mounted below the others. A page further on that changes answers has to
  // set the active section itself.
  useEffect(() => setActiveSection(id), [setActiveSection, id])

  const consultation = useSharedText('yourConsultation', 'Your consultation')
  // An empty text counts as none. As a boolean it can also stand before `&&` below without an
  // empty string ending up directly inside a view, where React Native allows no text.
  const isNoted = Boolean(landing.further_description)
  // With `||` an empty label falls through to the next one, which `??` would let pass. The label
  // also goes into the logged action, so another wording or language gives another action name.
  const begin = landing.buton_label || actions.getCommonStrings().continueLabel || 'Continue'
  function start() {
    // The second of two quick presses finds the page out of focus, so the start is logged once.
    if (!navigation.isFocused()) return
    const event = `${eventIdentifier[questionnaireId]}_${id}_start`
    Logger.info(event)
    // A button that reads "Begin" gives "ZephlinProfile-QuestionScreenBeginBtnClicked".
    const action = `ZephlinProfile-QuestionScreen${begin}BtnClicked`
    Logger.event(event, 'QuestionLandingScreen', {}, action)
    // Has to be a route of the surrounding stack. When no question is asked, the stack passes the
    // landing page's own route, and the button leads nowhere else.
    navigation.navigate(firstPage)
  }
  return (
    <View style={styles.page} {...accessibility(`${id}-question-landing-container`)}>
      <ScrollView style={styles.scroller} {...accessibility(label)}>
        <LandingPicture picture={landing.imageConnection} />
        <View style={[styles.body, isNoted && styles.tight]}>
          <Heading style={styles.title} {...accessibility(`${label}-title`)}>
            {landing.title || consultation}
          </Heading>
          <ContentText style={styles.description} {...accessibility(`${label}-description`)}>
            {landing.description?.replace('{Name}', () => profileName).trim()}
          </ContentText>
          <ContentText style={styles.disclaimer} {...accessibility(`${label}-disclaimer`)}>
            {landing.disclaimer?.trim()}
          </ContentText>
        </View>
        {isNoted && (
          <View style={styles.note}>
            <ConcernMark
              size={40}
              isSilent
              {...accessibility(`${label}-further-description-icon`)}
            />
            <ContentText style={styles.noteText} {...accessibility(`${label}-further-description`)}>
              {landing.further_description}
            </ContentText>
          </View>
        )}
      </ScrollView>
      <FootBar {...accessibility(`${label}-footer-container`)}>
        <QVButton
          block
          btnText={begin}
          onPress={start}
          adjustsFontSizeToFit={false}
          btnAccessibilityLabel="question-landing-footer-btn"
          btnTextAccessibilityLabel="question-landing-footer-btn-text"
        />
      </FootBar>
    </View>
  )
}

const dark = { color: colors.primaryBlack }

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  scroller: { flex: 1 },
  body: { gap: 16, padding: 20 },
  tight: { gap: 8, paddingBottom: 12 },
  title: { ...textStyles.headlineLarge_H4, ...dark },
  description: { ...textStyles.bodyLarge, ...dark },
  disclaimer: { ...textStyles.bodySmallBold, color: colors.primaryN80 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  noteText: { ...textStyles.bodyMedium, flex: 1, ...dark },
})
