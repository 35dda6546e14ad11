/*
 * Explains the weekly score and ties it to the user's goal. The goal store decides between two
 * bodies: the explanation, with the goal's summary if there is one, or an invitation to set a
 * goal. Both lead to the same goal setting, opened for the device that was passed in. The page's
 * background and the logo's badge take the device's colours, while the texts stay black.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { hasGoal, useCorvessaGoalStore } from '../../goals/goalStores'
import {
  CorvessaGoalsSummaryDisplayType,
  CorvessaGoalsSummarysWidget,
} from '../../goals/summary/CorvessaGoalsSummarysWidget'
import { useDeviceColors } from '../../look/useDeviceColors'
import { openGoalSetting } from '../../routines/openRoutineStacks'
import { KexiScoreLogo } from '../KexiScoreLogo'
import type { InfoPictures, InfoTexts } from './kexiScoreInfoPage'

type Props = { device: Device; texts: InfoTexts; pictures: InfoPictures }

/** What the score of a week is, and the goal that it is measured by. */
export function BodyScoreInfo({ device, texts, pictures }: Props) {
  const navigation = useNavigation()
  const { background, primaryA } = useDeviceColors(device)
  // The value is used in three ways: true shows the explanation and the summary, false shows the
  // invitation, and undefined shows the explanation without a summary. Testing it for plain truth
  // in the outer choice would show the invitation to somebody whose goal is not known yet.
  const isThere = useCorvessaGoalStore(hasGoal)
  // Shared by the summary's edit button and the button of the invitation, so both open the setting
  // in the same way.
  const setGoal = () => openGoalSetting(navigation, device)
  // The button's own text is used if the content has none or an empty one, since a button without
  // words could not be understood.
  return (
    <ScrollView
      style={{ backgroundColor: background }}
      contentContainerStyle={styles.content}
      {...accessibility('corvessa-kexi-score-info')}
    >
      <KexiScoreLogo
        pictures={pictures}
        badgeColor={primaryA}
        markColor={colors.white}
        wordColor={colors.primaryBlack}
      />
      {isThere !== false ? (
        <>
          <Heading style={styles.headline}>{texts.corvessa_headline}</Heading>
          <ContentText style={styles.text}>{texts.corvessa_subheadline}</ContentText>
          <View style={styles.rule} />
          <ContentText style={styles.text}>{texts.corvessa_instructions}</ContentText>
          {isThere && (
            <CorvessaGoalsSummarysWidget
              summaryDisplayType={CorvessaGoalsSummaryDisplayType.DeviceDetailsInformation}
              onPressEditGoalButton={setGoal}
            />
          )}
        </>
      ) : (
        <>
          <Heading style={styles.headline}>{texts.corvessa_no_goal_headline}</Heading>
          <ContentText style={styles.text}>{texts.corvessa_no_goal_instructions}</ContentText>
          <QVButton
            block
            btnText={texts.set_goal_button_text || 'Set a weekly goal'}
            btnAccessibilityLabel="corvessa-kexi-score-set-goal-btn"
            onPress={setGoal}
          />
        </>
      )}
    </ScrollView>
  )
}

/**
 * `flexGrow` lets short content fill the height of the screen, while longer content can still grow
 * past it and scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingVertical: 24, paddingHorizontal: 20 },
  headline: {
    ...textStyles.bodyLargeBold,
    marginTop: 8,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  rule: { height: 1, backgroundColor: colors.neutral50 },
})
