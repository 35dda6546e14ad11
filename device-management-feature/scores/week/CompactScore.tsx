/*
 * Draws the weekly score as a card: a ring, a text beside it and an instruction below, all chosen
 * by `week.state`. `Situation` picks the text for the state, and `CompactScore` decides which of
 * the other parts appear. The actions come from `useScorePages`, while the week and the texts
 * arrive ready from the host.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { InfoButton } from '../InfoButton'
import { GoalButton } from './GoalButton'
import { useScorePages } from './useScorePages'
import type { WeekScorePart } from './WeekScorePart'
import { WeekScoreRing } from './WeekScoreRing'
import { roundedScore } from './weekScore'
import { compactInstructionOf } from './weekScoreTexts'

/**
 * Maps the state to the text beside the ring. Two states have a single text, one has two
 * paragraphs, and what remains is a week in progress with its score filled in.
 */
function Situation({ week, texts }: Pick<WeekScorePart, 'week' | 'texts'>) {
  const { state } = week
  // The state is part of the key, so `no_goal` reads `compact_no_goal_text`. Renaming a state or a
  // text field breaks this lookup.
  if (state === 'no_goal' || state === 'complete')
    return <ContentText style={styles.text}>{texts[`compact_${state}_text`]}</ContentText>
  if (state === 'no_kexi_score')
    return (
      <>
        <ContentText style={[styles.text, styles.bold]}>
          {texts.compact_no_kexi_score_text_1}
        </ContentText>
        <ContentText style={styles.text}>{texts.compact_no_kexi_score_text_2}</ContentText>
      </>
    )
  // Nested `Text` elements flow as one sentence, with the number's part in bold. Separate
  // `ContentText` elements, as above, would each start a block of their own. No spaces are added
  // between the three parts, so they have to be in the texts.
  return (
    <Text style={styles.text}>
      {texts.compact_in_progress_text_1}
      <Text style={styles.bold}>
        {fillIn(texts.compact_in_progress_text_2, String(roundedScore(week)))}
      </Text>
      {texts.compact_in_progress_text_3}
    </Text>
  )
}

/** The score of the week as a card that leads to its page. */
export function CompactScore({ device, deviceColors, week, texts, ...part }: WeekScorePart) {
  // `explain` and `setGoal` go to their buttons as they are, while `showWeek` is wrapped so that
  // it does not receive the press event.
  const { setGoal, explain, showWeek } = useScorePages(device, part.forceNoKexiScore)
  const { state } = week
  // The picture comes first so that the rest is drawn over it. The goal button and the info button
  // are siblings of the touch area, not children, so a press on them does not also open the week.
  // The instruction is left out for `no_goal` and `no_kexi_score`: the first gets the goal button
  // instead, the second has both its paragraphs beside the ring.
  return (
    <View style={styles.card} {...accessibility('corvessa-kexi-score-compact')}>
      <Image
        source={pictureSource(texts.compact_background_imageConnection)}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        accessibilityRole="button"
        onPress={() => showWeek()}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        {...accessibility('corvessa-kexi-score-details-btn')}
      >
        <View style={styles.row}>
          <WeekScoreRing
            deviceColors={deviceColors}
            track={addAlpha(colors.neutral40, 0.5)}
            week={week}
            texts={texts}
          />
          <View style={styles.beside}>
            <Situation week={week} texts={texts} />
          </View>
        </View>
        {state !== 'no_goal' && state !== 'no_kexi_score' && (
          <ContentText style={styles.text}>{compactInstructionOf(texts, state)}</ContentText>
        )}
      </Pressable>
      {state === 'no_goal' && (
        <View style={styles.foot}>
          <GoalButton text={texts.compact_set_goal_button_text} onPress={setGoal} />
        </View>
      )}
      <InfoButton color={deviceColors.primaryB} onPress={explain} />
    </View>
  )
}

/**
 * `pressed` fades the touch area but not the picture behind it, which lies outside. `beside` takes
 * the width that the ring leaves, so long texts wrap there.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: colors.white },
  touch: { gap: 12, padding: 20 },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  beside: { flex: 1, gap: 4, paddingTop: 20 },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  bold: textStyles.bodyMediumBold,
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
})
