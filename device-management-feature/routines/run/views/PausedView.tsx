/*
 * Shows that the routine is paused and what to do about it, with a round button in the corner that
 * opens or closes the insights. The page keeps no state: insights.areOpen comes from the shared
 * run page and decides the button's name, icon and action together. A caller can pass a
 * see-through `color` to keep what lies behind the page in view.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { InsightsIcon } from '@qv/mobile-ui/icons/runIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { hasInsights } from '../hasInsights'
import { useRoutineRunPage } from '../RoutineRunContext'
import { MomentPage, momentStyles } from './MomentPage'
import { RoundButton } from './RoundButton'

/** The device does not feel the skin. `color` lets the live insights shine through. */
export function PausedView({ color = colors.neutral20 }: { color?: string }) {
  const { texts, insights } = useRoutineRunPage()
  const { width } = useWindowDimensions()
  const close = useSharedText('close', 'Close')
  // The box appears as soon as one of its three texts is there; without this check an empty white
  // box would stay. The corner button is also kept while the insights are open, even if
  // hasInsights() has become false, since otherwise they could not be closed here.
  return (
    <>
      <MomentPage hasControls color={color} band={texts.pausedInstructions}>
        <View style={{ width: width * 0.4 }}>
          <WholePicture uri={texts.pausedImageUrl} />
        </View>
        <Heading style={momentStyles.headline}>{texts.pausedLabel}</Heading>
        {(texts.pausedDescription1 || texts.pausedDescription2 || texts.pausedDescription3) && (
          <View style={styles.box}>
            <ContentText style={styles.text}>{texts.pausedDescription1}</ContentText>
            <Text style={styles.text}>
              <Text style={textStyles.bodyMediumBold}>{texts.pausedDescription2}</Text>{' '}
              {texts.pausedDescription3}
            </Text>
          </View>
        )}
      </MomentPage>
      {(hasInsights() || insights.areOpen) && (
        <View style={styles.corner}>
          <RoundButton
            label="routine-run-insights-btn"
            name={insights.areOpen ? close : texts.vanticInsightsTitle}
            icon={insights.areOpen ? MultiplyIcon : InsightsIcon}
            size={54}
            onPress={insights.areOpen ? insights.close : insights.open}
          />
        </View>
      )}
    </>
  )
}

/**
 * The corner is drawn after the page and outside its layout, so it lies on top. Its offsets and
 * the size of 54 match the insights button of StepView without the banner, so the button keeps its
 * place on a pause.
 */
const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', gap: 12, padding: 16, backgroundColor: colors.primaryWhite },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  corner: { position: 'absolute', top: 10, right: 10 },
})
