/*
 * Draws the opening slide of the goal flow: the first step's picture fills the back, the texts and
 * the score icon scroll in the middle, and the foot holds the buttons. It keeps no state of its
 * own and changes nothing itself: closing, going on and removing the goal are all left to the
 * callbacks of its parent. The one thing that it looks up is the stored goal, not the draft that
 * the later slides edit, to decide whether there is anything to remove.
 */
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useCorvessaGoalStore } from '../goalStores'
import { isEmptyGoalSet } from '../WeeklyGoal'
import type { SetGoalsTexts } from './setGoalsPage'

/**
 * The texts come with defaults already filled in, and `dots` is drawn as it is given. `onReset` is
 * called at the first press, as nothing here asks for confirmation.
 */
type Props = {
  texts: SetGoalsTexts
  dots: ReactNode
  onClose: () => void
  onNext: () => void
  onReset: () => void
}

/** What a weekly goal is for. Who has one can take it back here. */
export function GoalLanding({ texts, dots, onClose, onNext, onReset }: Props) {
  // The selector gives a boolean, so this draws anew only when the answer flips. A goal with zero
  // days and no minutes counts as empty even if its wishes are still there, which is why the link
  // goes after a removal.
  const hasGoal = useCorvessaGoalStore(s => !isEmptyGoalSet(s.weeklyGoal))
  // The list may be empty, and then `view` is undefined: hence the `?.` below.
  const [view] = texts.views
  return (
    <View style={styles.page}>
      <Image
        source={pictureSource(view?.background_imageConnection)}
        contentFit="cover"
        contentPosition="top"
        style={StyleSheet.absoluteFill}
      />
      <SafeArea
        edges={['top', 'bottom']}
        style={styles.page}
        {...accessibility('corvessa-set-goals-0')}
      >
        <PeltoHeader
          title={texts.landing_headline}
          textStyle={styles.title}
          backgroundColor="transparent"
          left={<CloseButton pressHandler={onClose} />}
        />
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.body}>
          <Heading style={styles.headline}>{texts.landing_sub_headline}</Heading>
          <Image
            source={pictureSource(texts.landing_kexi_score_iconConnection)}
            contentFit="contain"
            style={styles.score}
          />
          <ContentText style={styles.text}>{texts.landing_body_text_1}</ContentText>
          <ContentText style={styles.text}>{texts.landing_body_text_2}</ContentText>
        </ScrollView>
        <View style={styles.foot}>
          <QVButton
            block
            btnText={view?.next_button_text}
            btnAccessibilityLabel="corvessa-set-goals-next-0"
            onPress={onNext}
          />
          {hasGoal && (
            <TextLink
              text={texts.landing_reset_goals_text}
              textStyle={styles.reset}
              label="corvessa-set-goals-reset"
              onPress={onReset}
            />
          )}
          <View style={styles.dots}>{dots}</View>
        </View>
      </SafeArea>
    </View>
  )
}

/**
 * `as const` keeps 'center' a literal type. As a plain string it would not fit `textAlign` once it
 * is spread into the styles.
 */
const centred = { textAlign: 'center', color: colors.primaryBlack } as const

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: textStyles.headlineMedium_H5,
  body: { flexGrow: 1, alignItems: 'center', gap: 20, padding: 20 },
  headline: { ...textStyles.bodyLargeBold, ...centred },
  score: { width: 140, height: 70 },
  text: { ...textStyles.bodyLarge, ...centred },
  foot: { padding: 16 },
  reset: { ...textStyles.bodyMedium, color: colors.neutral60 },
  dots: { marginTop: 16 },
})
