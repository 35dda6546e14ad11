/*
 * Shows a routine's run from its preparation until the result page takes its place. The screen
 * opens one run object and gives it callbacks to leave and to finish; from then on the run's store
 * leads, and `runPageOf` turns its states into the name of the page to show. The texts must have
 * arrived before the run may begin. The views below draw the run, texts, colours and sound from
 * `RoutineRunContext`. Whether the insights are open is kept here, because the header, the colours
 * and the step's view all depend on it.
 */
import { useRoutineReference } from '@qv/device-records/routines/useRoutineReference'
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { keepAwake } from '@qv/platform/keepAwake'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'zustand'
import { useShallow } from 'zustand/react/shallow'
import { logDeviceEvent, logScreenView } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { isEmptyGoalSet } from '../../goals/WeeklyGoal'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { useIgnoredBackKey } from '../../navigation/useIgnoredBackKey'
import { useDeviceContent } from '../../page/useDeviceContent'
import { preloadResult } from '../../results/preloadResult'
import { useKeptRun } from '../../run/useKeptRun'
import {
  FETCH_ALL_MANUAL_CORVESSA_ROUTINE_RUN,
  manualRoutineRunContent,
} from './manualRoutineRunPage'
import { openRoutineRun } from './openRoutineRun'
import { RoutineRunContext } from './RoutineRunContext'
import { FETCH_ALL_CORVESSA_ROUTINE_RUN, routineRunContent } from './routineRunPage'
import type { RoutineRunView } from './routineRunPorts'
import { lowerBand, type RunPageName, runPageOf } from './runPage'
import type { RunRoutineRoutes } from './runRoutineRoutes'
import { RoutineRunState } from './runStates'
import { useRoutineRunPanels } from './useRoutineRunPanels'
import { useRoutineSound } from './useRoutineSound'
import { InsightsStep } from './views/InsightsStep'
import {
  AlreadyRunningView,
  IdleView,
  PreparationView,
  StartingView,
  StepCompleteView,
  WaitingView,
} from './views/MomentPages'
import { PausedView } from './views/PausedView'
import { RunNews } from './views/RunNews'
import { StepView } from './views/StepView'

const source = 'RoutineRunScreen'

/** Runs by hand have the same states beside their own. */
function stateOfRun({ runState }: RoutineRunView) {
  // Whatever lies between preparation and completion counts as at work, pauses included.
  if (runState === RoutineRunState.Preparing) return 'none'
  return runState === RoutineRunState.Complete ? 'over' : 'atWork'
}

/** A routine as it runs on the device, led by the phone or by the person's own hand. */
export function RoutineRunScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunRoutineRoutes, 'ROUTINE_RUN'>) {
  const { device, routine, manual, isInitialRoute = false, isSampleRoutine = false } = route.params
  const content = useDeviceContent(FETCH_ALL_CORVESSA_ROUTINE_RUN, source)
  useRoutineReference()
  const manualContent = useContent(FETCH_ALL_MANUAL_CORVESSA_ROUTINE_RUN, source)
  const look = useDeviceColors(device)
  const [areInsightsOpen, setInsightsOpen] = useState(false)
  // A sample routine starts with its tour at place 0; `undefined` means that no part is explained.
  const [tourPlace, setTourPlace] = useState(isSampleRoutine ? 0 : undefined)
  // The run is opened once and keeps its callbacks, so a callback that read the state itself would
  // see the value of the first render for good. The ref is written anew at each render and gives
  // the callback the present value.
  const showsInsights = useRef(false)
  showsInsights.current = areInsightsOpen
  const hasGoal = useCorvessaGoalStore(s => !isEmptyGoalSet(s.weeklyGoal))
  // A ref for the same reason: the goal may change in its store after the run was opened. A sample
  // routine does not ask for a score, even if there is a goal.
  const asksForScore = useRef(false)
  asksForScore.current = hasGoal && !isSampleRoutine

  // The initialiser of `useState` keeps one run for as long as the screen is mounted. Device,
  // routine and mode are those of the first render; later params do not reach the run.
  const [run] = useState(() =>
    openRoutineRun({
      device,
      routine,
      isManual: manual,
      isSampleRoutine,
      asksForScore: () => asksForScore.current,
      showsInsights: () => showsInsights.current,
      // As the first route of its stack the run has no page beneath it there, so the whole stack
      // closes. Otherwise one step back is enough.
      leave() {
        whenInFront(navigation, () =>
          isInitialRoute ? closeStack(navigation) : navigation.goBack(),
        )
      },
      finish({ log: routineLog, metrics: vanticMetricsData, award, hasFailed }) {
        const result = {
          device,
          routine,
          routineLog,
          vanticMetricsData,
          kexiScoreQueryFailed: hasFailed,
          isSampleRoutine,
        }
        // `replace` takes the run off the stack, so that going back from the result does not lead
        // to a run that is over. Both pages get the same result; an award only comes on top.
        if (award) navigation.replace('EARNED_AWARD', { award, ...result })
        else navigation.replace('ROUTINE_COMPLETE', result)
      },
    }),
  )
  // Stands before the effect that calls `begin`: effects run in their written order, so the run is
  // already being followed when it begins. The cleanup that `follow` returns runs when the screen
  // unmounts.
  useEffect(() => run.follow(), [run])
  useKeptRun(device, useStore(run.view, stateOfRun))

  // An alert that cannot load its texts also fails the page's content. The panels over the page
  // keep the last texts.
  const known = useRef(content.status === 'ready' ? content.entries : undefined)
  // Written only when the content is ready, so a later failure or reload leaves the former entries
  // in place.
  if (content.status === 'ready') known.current = content.entries
  const entries = known.current
  const texts = useMemo(() => routineRunContent(entries), [entries])
  const manualTexts = useMemo(
    () => manualRoutineRunContent(manualContent.page),
    [manualContent.page],
  )
  // If both contents have failed, that of the device comes first, and its error code and refresh
  // are the ones on the page.
  const failed =
    content.status === 'failed'
      ? content
      : manualContent.status === 'failed'
        ? manualContent
        : undefined
  // The device must not begin behind a page without texts.
  const isReady = entries !== undefined && manualContent.status !== 'loading' && !failed
  // The manual texts are awaited for a guided run too, although its page is already shown by then.
  // If content fails and a refresh succeeds, `isReady` goes from false to true again, and `begin`
  // is called once more on the same run.
  useEffect(() => {
    if (!isReady) return
    run.begin()
    // The result's content is asked for while the run has just begun, so that its end need not
    // wait for the network.
    preloadResult.routine()
  }, [run, isReady])

  // The page must not ask the person to start the device before `begin` was called.
  const isLoading = content.status === 'loading' || (manual && manualContent.status === 'loading')

  // The selector builds a new object each time. `useShallow` compares the two fields instead, so
  // other changes in the store do not render the whole screen again.
  const states = useStore(
    run.view,
    useShallow(({ runState, manualRunState }) => ({ runState, manualRunState })),
  )
  const page = runPageOf(manual, states)
  const sound = useRoutineSound(routine, device.muteAudio, page !== 'nothing')
  // This component stands above the context's provider and cannot read from it, so the hook gets
  // all it needs as arguments.
  useRoutineRunPanels({ run, device, texts, manualTexts, look, asksForScore: asksForScore.current })

  // Holds the screen awake only while this page has the focus. The callback must stay the same
  // between renders, or the effect would let go and take hold again each time.
  useFocusEffect(
    useCallback(() => {
      const awake = keepAwake()
      return () => awake.remove()
    }, []),
  )
  useIgnoredBackKey()

  // A pause with the insights open still shows `InsightsStep`, but with the ordinary title,
  // colours and close button.
  const showsLiveData = page === 'step' && areInsightsOpen
  const upper = showsLiveData ? look.vanticInsightsBackground : colors.primaryWhite
  const lower = showsLiveData ? look.vanticInsightsBackground : lowerBand(page, manual, look)

  // The insights close on whatever page is shown, but only a running step logs that they were
  // hidden and that the run is in view again.
  function closeInsights() {
    setInsightsOpen(false)
    if (page !== 'step') return
    // Read at the moment of closing, so that the log has the present step without the screen
    // following the index.
    const { activeStepIndex } = run.view.getState()
    logDeviceEvent(
      'Device_Management_Vantic_Insights_Hide',
      source,
      { routine, activeStepIndex },
      getLiveDevice(device),
    )
    logScreenView('ROUTINE_RUN')
  }

  // The `Record` type demands a view for each page name. With the insights open, `step` and
  // `paused` put the same component in the same place, so React keeps its state through a pause
  // and only `isPaused` changes.
  const views: Record<RunPageName, ReactNode> = {
    starting: <StartingView />,
    preparation: <PreparationView />,
    step: areInsightsOpen ? <InsightsStep isPaused={false} /> : <StepView />,
    paused: areInsightsOpen ? <InsightsStep isPaused /> : <PausedView />,
    stepComplete: <StepCompleteView />,
    idle: <IdleView />,
    waiting: <WaitingView />,
    alreadyRunning: <AlreadyRunningView />,
    nothing: <View style={styles.nothing} />,
  }

  // After a failure the header has its close button even if the insights were open, so `run.back`
  // stays within reach. The context's value is a new object at each render, so the parts that read
  // it render along with the screen.
  return (
    <SafeArea
      edges={['top']}
      style={[styles.page, { backgroundColor: upper }]}
      {...accessibility('routine-run')}
    >
      <PeltoHeader
        title={showsLiveData ? texts.vanticInsightsTitle : routine.name || texts.undefinedLabel}
        backgroundColor={upper}
        textStyle={showsLiveData && { color: look.vanticInsightsText }}
        left={
          showsLiveData && !failed ? (
            <BackArrow pressHandler={closeInsights} />
          ) : (
            <CloseButton pressHandler={run.back} />
          )
        }
      />
      {isLoading && <PageBusy label="routine-run-busy" />}
      {failed ? (
        <PageError
          label="routine-run-error"
          errorCode={failed.errorCode}
          refresh={failed.refresh}
        />
      ) : (
        <SafeArea edges={['bottom']} style={[styles.page, { backgroundColor: lower }]}>
          <RoutineRunContext
            value={{
              run,
              device,
              routine,
              isManual: manual,
              look,
              texts,
              manualTexts,
              sound,
              tour: { place: tourPlace, go: setTourPlace },
              insights: {
                areOpen: areInsightsOpen,
                open: () => setInsightsOpen(true),
                close: closeInsights,
              },
            }}
          >
            {!isLoading && views[page]}
            {!isLoading && <RunNews page={page} />}
          </RoutineRunContext>
        </SafeArea>
      )}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  nothing: { flex: 1, backgroundColor: colors.primaryWhite },
})
