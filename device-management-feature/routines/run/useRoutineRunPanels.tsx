/*
 * Turns the state of a run's store into overlays over the screen. Each selector reads one field,
 * and each effect opens an overlay for it and hands back the function that closes it, so a changed
 * or cleared field takes its overlay down. When the screen loses focus, the selectors yield
 * undefined or false, which closes everything without touching the store; on return, whatever the
 * store still holds opens again. The panels' buttons call back into `run`, which changes the store
 * in turn. A reconnect countdown holds back the busy panel and the alert, but not the timed alert
 * or the scoring panel.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useStore } from 'zustand'
import { ReconnectDeviceDistractor } from '../../run/ReconnectDeviceDistractor'
import { RunBusyPanel } from '../../run/RunBusyPanel'
import { ScorePanel } from '../../run/ScorePanel'
import type { ManualRoutineRunContent } from './manualRoutineRunPage'
import type { OpenRoutineRun } from './openRoutineRun'
import { RoutineAlertPanel } from './RoutineAlertPanel'
import type { RoutineRunContent } from './routineRunPage'
import { TimedAlertPanel } from './TimedAlertPanel'

type Props = {
  run: OpenRoutineRun
  device: Device
  texts: RoutineRunContent
  manualTexts: ManualRoutineRunContent
  look: DeviceColors
  /** False if only an award is asked for */
  asksForScore: boolean
}

/**
 * All that a run puts over its screen, each for as long as the run wants it. It goes with the screen,
 * and waits while another page lies over that.
 */
export function useRoutineRunPanels({
  run,
  device,
  texts,
  manualTexts,
  look,
  asksForScore,
}: Props) {
  const isInView = useIsFocused()
  const alert = useStore(run.view, s => (isInView ? s.alert : undefined))
  const timedAlert = useStore(run.view, s => (isInView ? s.timedAlert : undefined))
  const busy = useStore(run.view, s => (isInView ? s.busy : undefined))
  const reconnectSeconds = useStore(run.view, s => (isInView ? s.reconnectSeconds : undefined))
  const isScoring = useStore(run.view, s => isInView && s.isScoring)

  // The panel depends on `asksForScore`: true gives the one with a subtitle, false the whole-page
  // one for an award. Both leave through `run.back`.
  useEffect(() => {
    if (!isScoring) return
    return showOverlay(
      () =>
        asksForScore ? (
          <ScorePanel
            title={texts.kexiScoreDistractorTitle}
            subtitle={texts.kexiScoreDistractorSubtitle}
            pictureUrl={texts.kexiScoreDistractorImageUrl}
            onSkip={run.back}
          />
        ) : (
          <ScorePanel
            isWhole
            title={texts.awardDistractorTitle}
            pictureUrl={texts.awardDistractorImageUrl}
            onSkip={run.back}
          />
        ),
      OverlayStyle.Transparent,
    )
  }, [isScoring, asksForScore, run, texts])

  // `reconnectSeconds` is a dependency so that a countdown takes an open busy panel down, and the
  // panel returns if `busy` is still set when the countdown is cleared. A value of 0 counts as no
  // countdown.
  useEffect(() => {
    if (!busy || reconnectSeconds) return
    const buttons = [{ text: texts.endRoutineButtonText, onButtonPress: run.endAtOnce }]
    return showOverlay(
      () => <RunBusyPanel color={look.distractor} busy={busy} buttons={buttons} />,
      OverlayStyle.Transparent,
    )
  }, [busy, reconnectSeconds, run, texts, look])

  useEffect(() => {
    // The countdown ends the run, so nothing covers it.
    if (!alert || reconnectSeconds) return
    const close = showOverlay(() => (
      <RoutineAlertPanel run={run} alert={alert} device={device} texts={texts} />
    ))
    // This runs when the alert is answered, when another replaces it, when a countdown starts and
    // when the screen loses focus, so the error flag is reset in each of these cases.
    return () => {
      close()
      // Forgets whether the alert failed to load its texts, which also fails the page.
      useDeviceStore.getState().setError(false)
    }
  }, [alert, reconnectSeconds, run, device, texts])

  useEffect(() => {
    if (timedAlert)
      return showOverlay(() => <TimedAlertPanel run={run} alert={timedAlert} texts={manualTexts} />)
  }, [timedAlert, run, manualTexts])

  useEffect(() => {
    if (reconnectSeconds)
      return showOverlay(() => (
        <ReconnectDeviceDistractor
          deviceColors={look}
          maxDuration={reconnectSeconds}
          onExpired={run.giveUpWaiting}
        />
      ))
  }, [reconnectSeconds, run, look])
}
