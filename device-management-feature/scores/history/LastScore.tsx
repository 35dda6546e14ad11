/*
 * Shows the last treatment's score on a large disc, with the logo at its left edge, the time of
 * the treatment below and its message in a band. A press opens the summary of that treatment,
 * whose data is handed over in the route. The history may be missing; the panel then stays in
 * place, but cannot be pressed and has no band.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { CalendarIcon } from '../../goals/goalIcons'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { InfoButton } from '../InfoButton'
import { ScoreBackdrop } from '../ScoreBackdrop'
import { ScoreBand } from '../ScoreBand'
import type { HistoryPart } from './HistoryPart'
import { completedText, lastScore } from './lastScore'
import { ScoreDial, ScoreLogoDisc } from './ScoreDial'
import { useScoreTour } from './useScoreTour'

/** The score of the last treatment, which leads to what that was worth. */
export function LastScore({ history, texts }: HistoryPart) {
  const navigation = useNavigation<NavigationProp<DeviceRoutes>>()
  const explain = useScoreTour()
  const { width } = useWindowDimensions()
  // In a window 400 wide the disc measures 168 and the logo 96. Their box is 168 + 72 = 240 wide;
  // the disc keeps to its right and starts at 72, so the logo covers the disc's first 24, a
  // quarter of its own width.
  const dial = 0.42 * width
  const logo = 0.24 * width
  // Everything about the treatment hangs on this one value: whether a press is possible, what it
  // passes on, and whether the band has a message.
  const treatment = history?.lastTreatment
  // May be empty, and then the calendar is left out as well.
  const when = completedText(history, texts)
  // The fields are optional for the type checker's sake; the button is disabled without a
  // treatment, so a press always has one to pass.
  const open = () =>
    navigation.navigate('TREATMENT_SUMMARY', {
      treatmentLog: treatment,
      kexiScore: treatment?.kexiScore,
      kexiScoreMessage: treatment?.kexiScoreMessage,
    })
  return (
    <View {...accessibility('score-history-last')}>
      <ScoreBackdrop
        color={colors.secondaryA80}
        picture={pictureSource(texts.background_imageConnection)}
        style={styles.panel}
      >
        <Pressable
          accessibilityRole="button"
          disabled={!treatment}
          onPress={open}
          style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
          {...accessibility('score-history-last-btn')}
        >
          <View style={[styles.dials, { width: dial + 0.75 * logo }]}>
            <View style={styles.logo}>
              <ScoreLogoDisc picture={texts.kexi_score_logoConnection} size={logo} />
            </View>
            <ScoreDial
              picture={texts.kexi_score_background_imageConnection}
              width={dial}
              value={lastScore(history)}
              size="large"
              label={texts.last_label}
            />
          </View>
          <View style={styles.when}>
            {when && <CalendarIcon color={colors.white} style={styles.icon} />}
            <ContentText style={styles.text}>{when}</ContentText>
          </View>
        </Pressable>
        <InfoButton color={colors.white} onPress={explain} style={styles.info} />
      </ScoreBackdrop>
      <ScoreBand color={colors.secondaryA80} text={treatment?.kexiScoreMessage} />
    </View>
  )
}

/**
 * The info button is 44 wide and stands 8 from the edge, so the line with the time keeps 52 free
 * on both sides and stays centred. Its least height of 44, above a padding of 8, puts that line
 * level with the button, even when it is empty.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingTop: 24, paddingBottom: 8 },
  touch: { alignItems: 'center', gap: 12, maxWidth: '100%' },
  pressed: { opacity: 0.6 },
  dials: { alignItems: 'flex-end' },
  logo: { position: 'absolute', zIndex: 1, top: 0, bottom: 0, left: 0, justifyContent: 'center' },
  when: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 52,
  },
  icon: { flexShrink: 0 },
  info: { position: 'absolute', right: 8, bottom: 8 },
  text: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.white },
})
