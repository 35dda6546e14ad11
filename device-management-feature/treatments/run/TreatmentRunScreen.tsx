/*
 * Opens a run for the treatment in the route's params and shows it until it ends, is left or gives
 * way to another. The run is created with the first render, listens to the stores from the first
 * effect on, and begins once the page's content is ready. It reports back through leave, finish
 * and follow, which turn its outcomes into navigation. Alerts are handled by useRunPanels, and the
 * page itself is drawn by RunPage from the run's view.
 */
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { keepAwake } from '@qv/platform/keepAwake'
import { accessibility } from '@qv/services/accessibility'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useStore } from 'zustand'
import { useDeviceColors } from '../../look/useDeviceColors'
import { closeStack, whenInFront } from '../../navigation/closeStack'
import { useIgnoredBackKey } from '../../navigation/useIgnoredBackKey'
import { useDeviceContent } from '../../page/useDeviceContent'
import { findRunningTreatment, tellUnknownTreatment } from '../../quickStart/openRunningTreatment'
import { preloadResult } from '../../results/preloadResult'
import { useKeptRun } from '../../run/useKeptRun'
import { openTreatmentRun } from './openTreatmentRun'
import { RunPage } from './RunPage'
import type { RunTreatmentRoutes } from './runTreatmentRoutes'
import { FETCH_ALL_TREATMENT_RUN, treatmentRunDefaults } from './treatmentRunPage'
import { type RunView, TreatmentRunState } from './treatmentRunPorts'
import { useRunPanels } from './useRunPanels'

/**
 * Narrows the run's states to the three that useKeptRun is told; whatever is neither idle nor
 * complete counts as at work.
 */
function stateOfRun({ runState }: RunView) {
  if (runState === TreatmentRunState.Idle) return 'none'
  return runState === TreatmentRunState.Complete ? 'over' : 'atWork'
}

/** A treatment as it runs on the device, with the phone as its display. */
export function TreatmentRunScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunTreatmentRoutes, 'TREATMENT_RUN'>) {
  const { device, treatment, isLumbra = false, isInitialRoute } = route.params
  const content = useDeviceContent(FETCH_ALL_TREATMENT_RUN, 'TreatmentRunScreen')
  const look = useDeviceColors(device)
  // The initializer runs once per mounted screen, so drawing again never opens a second run.
  // Params that change later do not reach it.
  const [run] = useState(() =>
    openTreatmentRun(device, treatment, isLumbra, {
      leave: () => whenInFront(navigation, () => closeStack(navigation)),
      // An award is shown first and gets the result passed along. The screen is replaced and not
      // covered, so going back does not return to a finished run.
      finish({ log: treatmentLog, award, hasFailed: kexiScoreQueryFailed }) {
        const result = { device, treatmentLog, kexiScoreQueryFailed }
        if (award) navigation.replace('EARNED_AWARD', { award, ...result })
        else navigation.replace('TREATMENT_COMPLETE', result)
      },
      // Called to change over to what the device is already running. Replacing the route mounts a
      // new screen, and with it a new run for the treatment found. If none can be named, the stack
      // is closed before the person is told.
      follow() {
        const running = findRunningTreatment(device)
        if (running)
          return navigation.replace('TREATMENT_RUN', { device, treatment: running, isLumbra: true })
        closeStack(navigation)
        tellUnknownTreatment(device.syncRequired)
      },
    }),
  )
  // Not the follow passed in above: this one listens to the stores, and the function it returns
  // stops that and disposes of the run on unmount.
  useEffect(() => run.follow(), [run])
  useKeptRun(device, useStore(run.view, stateOfRun))

  const entries = content.status === 'ready' ? content.entries : undefined
  // Where both entries have a field, the one from common wins. Until the content is there, the
  // texts are the defaults.
  const texts = useMemo(
    () => withDefaults({ ...entries?.result, ...entries?.common }, treatmentRunDefaults),
    [entries],
  )
  useRunPanels({ run, device, texts, look })
  const isReady = entries !== undefined
  // It depends on readiness and not on the entries, so content that is refreshed while ready does
  // not begin the run again. The effect that listens stands above this one, so the run already
  // hears the stores when it begins.
  useEffect(() => {
    if (!isReady) return
    run.begin()
    preloadResult.treatment()
  }, [run, isReady])

  // The phone is kept awake only while this screen has the focus. Without useCallback, each render
  // would release and take the lock again.
  useFocusEffect(
    useCallback(() => {
      const awake = keepAwake()
      return () => awake.remove()
    }, []),
  )
  useIgnoredBackKey()

  // As the first screen of its stack it has nothing to go back to, so it shows a cross. Either
  // button asks the run, which decides how to leave.
  const WayOut = isInitialRoute ? CloseButton : BackArrow
  // RunPage is drawn during loading too, with the default texts; only a failure takes its place.
  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility('treatment-run')}>
      <PeltoHeader
        title={treatment.name || texts.undefined_string}
        left={<WayOut pressHandler={run.back} />}
      />
      {content.status === 'loading' && <PageBusy label="treatment-run-busy" />}
      {content.status === 'failed' ? (
        <PageError
          label="treatment-run-error"
          errorCode={content.errorCode}
          refresh={content.refresh}
        />
      ) : (
        <RunPage run={run} zones={treatment.zones} texts={texts} />
      )}
    </SafeArea>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
