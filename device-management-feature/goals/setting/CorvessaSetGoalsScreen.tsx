/*
 * Leads the person through a deck of slides: a landing, then wishes, days, minutes and a summary.
 * Their choices live in the edit store, which `begin` fills from the saved goal when they leave
 * the landing. The next button only turns the deck until the summary, where it saves with `close`
 * as the follow-up; the reset on the landing saves too, but passes no follow-up. Checks of
 * `isSaving` and `isAtWork` keep closing, beginning and going back from interfering with a save
 * under way.
 */
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useContent } from '@qv/services/content/useContent'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack } from '../../navigation/closeStack'
import { useIgnoredBackKey } from '../../navigation/useIgnoredBackKey'
import { CorvessaGoalsConcernsWidget } from '../editing/CorvessaGoalsConcernsWidget'
import { CorvessaGoalsDaysPerWeekWidget } from '../editing/CorvessaGoalsDaysPerWeekWidget'
import { CorvessaGoalsMinutesPerWeekWidget } from '../editing/CorvessaGoalsMinutesPerWeekWidget'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { type Deck, SlideDeck } from '../SlideDeck'
import {
  CorvessaGoalsSummaryDisplayType,
  CorvessaGoalsSummarysWidget,
} from '../summary/CorvessaGoalsSummarysWidget'
import { readGoalAgain, useGoalReturns } from '../useGoalReturns'
import { EmptyDailyCategoryGoals, EmptyDaysPerWeek } from '../WeeklyGoal'
import { GoalLanding } from './GoalLanding'
import { GoalSlide } from './GoalSlide'
import type { SetGoalsRoutes } from './SetGoalsNavigator'
import { SetGoalsSlide } from './SetGoalsSlide'
import { FETCH_SET_GOALS, setGoalsTexts } from './setGoalsPage'
import { useSaveGoal } from './useSaveGoal'
import { useUnsavedGoal } from './useUnsavedGoal'

/** Sets the weekly goal in five steps. Only the last one saves it. */
export function CorvessaSetGoalsScreen({
  navigation,
  route,
}: NativeStackScreenProps<SetGoalsRoutes, 'CORVESSA_SET_GOALS'>) {
  const device = route.params?.device
  // Hooks may not be called conditionally, so an object is passed even when the route brings no
  // device.
  const deviceColors = useDeviceColors(device ?? { serialNumber: '' })
  const content = useContent(FETCH_SET_GOALS, 'CorvessaSetGoalsScreen')
  // False until the content is ready. The early return below narrows it to the texts for the rest
  // of the component.
  const texts = content.status === 'ready' && setGoalsTexts(content.page, content.entries)
  // Has to run before the early return, when there may be no texts yet, hence the empty object.
  const { saveGoal, isSaving } = useSaveGoal(device, texts || {})
  useIgnoredBackKey(isSaving)
  const setAtIt = useUnsavedGoal(isSaving)
  useGoalReturns()

  function close() {
    // `save` passes on the `close` of the render in which it was pressed. That copy keeps the
    // `isSaving` of its own render, so a save begun while it was false does not block its own
    // closing.
    if (!isSaving) closeStack(navigation)
  }

  // Content can be ready and still bring no views; a deck without slides would offer not even a
  // way to close. The hooks all stand above this return, so their order stays the same between
  // renders.
  if (!texts || texts.views.length === 0)
    return (
      <ContentPage
        label="corvessa-set-goals"
        header={<PeltoHeader left={<CloseButton pressHandler={close} />} />}
        content={content}
        busyLabel="corvessa-set-goals-busy"
        errorLabel="corvessa-set-goals-error"
      >
        {(_, { refresh }) => <PageError label="corvessa-set-goals-error" refresh={refresh} />}
      </ContentPage>
    )

  function begin({ turnTo }: Deck) {
    // `resetGoal` is still saving.
    if (isAtWork()) return
    // Read at the moment of the press rather than subscribed to, so the editing starts from the
    // latest saved goal without rendering this screen on every change.
    useCorvessaEditGoalStore.getState().begin(useCorvessaGoalStore.getState().weeklyGoal)
    // Nobody waits for it: what they have not changed by then follows.
    readGoalAgain()
    // Stays true through the steps until the person goes back to the landing, where `onBack`
    // clears it.
    setAtIt(true)
    turnTo(SetGoalsSlide.CONCERNS)
  }

  /** Removes the goal, but not what the person wants for their body. */
  const resetGoal = () =>
    saveGoal(({ concerns }) => ({
      daysPerWeek: EmptyDaysPerWeek,
      dailyCategoryGoals: EmptyDailyCategoryGoals,
      concerns,
    }))

  /** The goal in hand has followed the saved one by then. */
  const save = () => saveGoal(saved => useCorvessaEditGoalStore.getState().goal ?? saved, close)

  // Keyed by slide number. The landing is left out because it has its own frame and buttons and is
  // rendered before this is consulted.
  const steps: Record<number, ReactNode> = {
    [SetGoalsSlide.CONCERNS]: <CorvessaGoalsConcernsWidget />,
    [SetGoalsSlide.NUM_DAYS]: (
      <ScrollView alwaysBounceVertical={false}>
        <CorvessaGoalsDaysPerWeekWidget deviceColors={deviceColors} />
      </ScrollView>
    ),
    [SetGoalsSlide.NUM_MINUTES]: <CorvessaGoalsMinutesPerWeekWidget deviceColors={deviceColors} />,
    [SetGoalsSlide.SUMMARY]: (
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.summary}>
        <Heading style={styles.headline}>{texts.summary_sub_headline}</Heading>
        <CorvessaGoalsSummarysWidget
          summaryDisplayType={CorvessaGoalsSummaryDisplayType.GoalSettingSummary}
        />
        {texts.set_goal_summary_disclaimer_text && (
          <View style={[styles.note, { backgroundColor: deviceColors.otherBackground }]}>
            <ContentText style={styles.noteText}>
              {texts.set_goal_summary_disclaimer_text}
            </ContentText>
          </View>
        )}
      </ScrollView>
    ),
  }
  const dotLooks = {
    current: { backgroundColor: colors.white },
    other: { backgroundColor: deviceColors.primaryA },
  }

  return (
    <SlideDeck
      count={texts.views.length}
      renderSlide={(slide, deck) => {
        // Marks the deck's current slide, not the one being rendered, so neighbouring slides show
        // the same dots during a turn.
        const dots = <PageDots count={texts.views.length} current={deck.current} looks={dotLooks} />
        if (slide === SetGoalsSlide.LANDING)
          return (
            <GoalLanding
              texts={texts}
              dots={dots}
              onClose={close}
              onNext={() => begin(deck)}
              onReset={resetGoal}
            />
          )
        // The number of slides comes from the content, so it can exceed the steps known here. Such
        // a slide shows an error rather than an empty frame.
        if (!(slide in steps))
          return (
            <View style={styles.unknown}>
              <Text style={styles.error}>Error</Text>
            </View>
          )
        const isLast = slide === SetGoalsSlide.SUMMARY
        return (
          <GoalSlide
            slide={slide}
            isInView={deck.current === slide}
            title={isLast ? texts.summary_headline : texts.title}
            deviceColors={deviceColors}
            nextText={texts.views[slide]?.next_button_text}
            dots={dots}
            onBack={() => {
              // A change would come too late for the save that is under way.
              if (isAtWork()) return
              // From there they begin anew.
              if (slide - 1 === SetGoalsSlide.LANDING) setAtIt(false)
              deck.turnTo(slide - 1)
            }}
            onNext={() => {
              // Returns before the lines below, so the last step neither reads the goal again nor
              // turns the deck.
              if (isLast) return save()
              // The summary shall show what will be saved.
              if (slide + 1 === SetGoalsSlide.SUMMARY) readGoalAgain()
              // Does not wait for the reading started above, so the summary may come into view
              // before the answer arrives.
              deck.turnTo(slide + 1)
            }}
          >
            {steps[slide]}
          </GoalSlide>
        )
      }}
    />
  )
}

/**
 * `note` has no background here; it is added where the note is rendered, since it depends on the
 * device's colours.
 */
const styles = StyleSheet.create({
  summary: { gap: 16 },
  headline: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  note: { padding: 16 },
  noteText: { ...textStyles.bodySmall, textAlign: 'center', color: colors.primaryBlack },
  unknown: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  error: { ...textStyles.bodyLarge, color: colors.warning600 },
})
