import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, useContext, useEffect, useState } from 'react'
import { OverlayStyle } from '../overlay/overlayStore'
import { type Answer, showOverlay } from '../overlay/showOverlay'
import { Distractor, type DistractorProps } from './Distractor'

type Work<Result> = DistractorProps & {
  /** The screen itself shows that it is at work, in place of the panel. */
  isQuiet?: boolean
  work: () => Promise<Result>
  /** Afterwards, without the busy panel */
  done?: (result: Result) => void
  failed: (error: unknown) => void
}

/** Whose busy panel stands over the app: another could be started beside it. */
let atWork: object | undefined

/** For what would be wrong in the middle of the work whose busy panel is shown */
export const isAtWork = () => atWork !== undefined

export function createPanels() {
  const closers = new Set<() => void>()
  /** Those without the busy panels */
  const alerts = new Set<() => void>()
  let closeLast = () => {}
  let isInUse = false
  let isBusy = false

  /** Puts up an alert, and gives back what takes it away. */
  function show(draw: (answer: Answer) => ReactNode, style?: OverlayStyle) {
    if (!isInUse) return () => {}
    const close = showOverlay(draw, style)
    closers.add(close)
    alerts.add(close)
    return close
  }

  /**
   * An alert in place of the last one that came so: a touch beside it reaches the button again that
   * has put it up.
   */
  function showOne(draw: (answer: Answer) => ReactNode) {
    closeLast()
    closeLast = show(draw)
  }

  /**
   * Shows a busy panel while something is at work. Until that has ended, further calls do nothing,
   * here and on other screens: the buttons that make them can still be pressed beside the panel.
   */
  function run<Result>({ isQuiet, work, done, failed, ...panel }: Work<Result>) {
    if (isBusy || atWork) return
    isBusy = true
    if (!isQuiet) atWork = closers
    const close = isQuiet
      ? () => {}
      : show(() => <Distractor {...panel} />, OverlayStyle.Transparent)
    alerts.delete(close)
    const settle = (next: () => void) => {
      isBusy = false
      release()
      close()
      if (isInUse) next()
    }
    void work().then(
      result => settle(() => done?.(result)),
      (error: unknown) => settle(() => failed(error)),
    )
  }

  /** What was asked on a page does not stand over the next one. */
  function closeAlerts() {
    for (const close of alerts) close()
  }

  function release() {
    if (atWork === closers) atWork = undefined
  }

  /** For as long as the screen is there */
  function use() {
    isInUse = true
    return () => {
      isInUse = false
      release()
      for (const close of closers) close()
    }
  }

  return { show, showOne, run, closeAlerts, use }
}

export type Panels = Omit<ReturnType<typeof createPanels>, 'use' | 'closeAlerts'>

/** The alerts and busy panels of one screen. They go with it, and what comes later does not show. */
export function usePanels(): Panels {
  const [{ show, showOne, run, closeAlerts, use }] = useState(createPanels)
  const navigation = useContext(NavigationContext)
  useEffect(use, [use])
  useEffect(() => navigation?.addListener('blur', closeAlerts), [navigation, closeAlerts])
  return { show, showOne, run }
}
