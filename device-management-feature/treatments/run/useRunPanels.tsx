/*
 * Turns the state of a run into overlays: score, busy, alert and reconnect panels. Four values are
 * read from the run's view store, and each drives one effect that opens its panel and hands React
 * the result of `showOverlay` as cleanup. Buttons in the panels call back into the run, which
 * changes the store and so closes or replaces a panel. Reconnecting takes precedence over the busy
 * and alert panels.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { pictureSource } from '@qv/services/content/picture'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useStore } from 'zustand'
import { ReconnectDeviceDistractor } from '../../run/ReconnectDeviceDistractor'
import { RunBusyPanel } from '../../run/RunBusyPanel'
import { ScorePanel } from '../../run/ScorePanel'
import { RunAlertPanel } from './RunAlertPanel'
import type { TreatmentRun } from './treatmentRun'
import type { TreatmentRunTexts } from './treatmentRunPage'

type Props = { run: TreatmentRun; device: Device; texts: TreatmentRunTexts; look: DeviceColors }

/**
 * All that a run puts over its screen, each for as long as the run wants it. It goes with the screen,
 * and waits while another page lies over that.
 */
export function useRunPanels({ run, device, texts, look }: Props) {
  const isInView = useIsFocused()
  // Out of focus the selector yields undefined, so the effect's dependency changes and its cleanup
  // runs. Back in focus, an alert that still stands in the store is shown again.
  const alert = useStore(run.view, s => (isInView ? s.alert : undefined))
  const busy = useStore(run.view, s => (isInView ? s.busy : undefined))
  const isReconnecting = useStore(run.view, s => isInView && s.isReconnecting)
  const isScoring = useStore(run.view, s => isInView && s.isScoring)

  useEffect(() => {
    // `run.back` is handed over detached, as are `run.end` and `run.giveUpWaiting` below, so none
    // of them may rely on `this`.
    if (isScoring)
      return showOverlay(() => (
        <ScorePanel
          title={texts.kexi_score_distractor_title}
          subtitle={texts.kexi_score_distractor_subtitle}
          pictureUrl={pictureSource(texts.kexi_score_distractor_imageConnection)?.uri}
          onSkip={run.back}
        />
      ))
  }, [isScoring, run, texts])

  useEffect(() => {
    // Listing `isReconnecting` as a dependency brings the busy panel back after the link returns,
    // if the run is still busy.
    if (!busy || isReconnecting) return
    // Built inside the effect, since a new array on every render would reopen the panel each time
    // if it were a dependency.
    const buttons = [{ text: texts.end_treatment_button_text, onButtonPress: run.end }]
    return showOverlay(
      () => <RunBusyPanel color={look.distractor} busy={busy} buttons={buttons} />,
      OverlayStyle.Transparent,
    )
  }, [busy, isReconnecting, run, texts, look])

  useEffect(() => {
    // The countdown ends the run, so nothing covers it.
    if (alert && !isReconnecting)
      return showOverlay(() => <RunAlertPanel alert={alert} device={device} texts={texts} />)
  }, [alert, isReconnecting, device, texts])

  useEffect(() => {
    if (isReconnecting)
      return showOverlay(() => (
        <ReconnectDeviceDistractor deviceColors={look} onExpired={run.giveUpWaiting} />
      ))
  }, [isReconnecting, run, look])
}
