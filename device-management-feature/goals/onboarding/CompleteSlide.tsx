/*
 * Draws the last slide of the introduction: the instructions, a sentence that recommends a kind of
 * routine, and the button that ends it. The wishes come from the goal being edited, and the kind's
 * wording is picked from the CMS texts handed in. Saving and leaving are not done here; the button
 * only calls `onDone`, which the screen supplies.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useCorvessaEditGoalStore } from '../goalStores'
import { getLocalizedGoalStringFromConcerns } from '../routineTypesOfGoal'
import type { OnboardingTexts } from './corvessaOnboardingPage'
import { OnboardingSlide } from './OnboardingSlide'

type Props = { texts: OnboardingTexts; deviceColors: DeviceColors; onDone: () => void }

/** Which routines serve what the person has chosen. */
export function CompleteSlide({ texts, deviceColors, onDone }: Props) {
  // Read from the edited goal, not the saved one: the wishes ticked on the slide before are saved
  // only once Done is pressed. Subscribing also redraws the sentence when a goal saved elsewhere
  // is merged in meanwhile.
  const goal = useCorvessaEditGoalStore(s => s.goal)
  const { complete } = texts
  // The CMS may leave these out; the defaults make sure that the lookup below gets strings.
  const { restore_text = '', revitalize_text = '', recover_text = '' } = texts.goal
  const kind = getLocalizedGoalStringFromConcerns(goal, restore_text, revitalize_text, recover_text)
  return (
    <OnboardingSlide
      label="corvessa-onboarding-complete"
      headline={complete.headline}
      background={complete.background_imageConnection}
      deviceColors={deviceColors}
      foot={
        <SafeArea edges={['bottom']} style={styles.white}>
          <PageFoot>
            <QVButton
              block
              btnText={complete.done_button_text}
              btnAccessibilityLabel="corvessa-onboarding-done"
              onPress={onDone}
            />
          </PageFoot>
        </SafeArea>
      }
    >
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <ContentText style={styles.text}>{complete.instructions}</ContentText>
        {/* Without a wish the sentence would lack its word. */}
        {kind && (
          <View style={styles.box}>
            <Text style={styles.text} {...accessibility('corvessa-onboarding-recommendation')}>
              {complete.recommendations_1}
              <Text style={styles.bold}>{kind}</Text>
              {complete.recommendations_2}
            </Text>
          </View>
        )}
      </ScrollView>
    </OnboardingSlide>
  )
}

/**
 * `bold` names only a font family, since a Text nested in another inherits its size, alignment and
 * colour from the outer one.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.white },
  content: { gap: 24, paddingHorizontal: 20, paddingBottom: 20 },
  box: { padding: 20, backgroundColor: colors.white },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  bold: { fontFamily: textStyles.bodyLargeBold.fontFamily },
})
