import { takeInHand } from '@qv/services/inHand'
import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { OverlayStyle } from '../overlay/overlayStore'
import { type Answer, createQuestion, showOverlay } from '../overlay/showOverlay'
import { Distractor, type DistractorProps } from './Distractor'

type Work<Result> = DistractorProps & {
  /** The screen itself shows that it is at work, in place of the panel. */
  isQuiet?: boolean
  work: () => Promise<Result>
  /** Afterwards, without the busy panel */
  done?: (result: Result) => void
  failed: (error: unknown) => void
}

/** The screen whose busy panel is shown: meanwhile no other screen may begin work. */
let atWork: object | undefined

/** Whether a busy panel is shown */
export const isAtWork = () => atWork !== undefined

type Options = {
  /** The screen that puts them up */
  screen?: NavigationProp<ParamListBase>
  /** They stay when another page opens. */
  isLasting?: boolean
}

export function createPanels({ screen, isLasting }: Options = {}) {
  const alerts = new Set<ReturnType<typeof createQuestion>>()
  /** What is to be done when the screen goes */
  const ends = new Set<() => void>()
  let closeLast = () => {}
  let isInUse = false
  let isBusy = false

  /**
   * Puts up an alert, and gives back what takes it away. Where every answer leads to something, it
   * waits for the person: it is asked again whenever the screen comes back into view.
   */
  function show(draw: (answer: Answer) => ReactNode, style?: OverlayStyle) {
    if (!isInUse) return () => {}
    let release = () => {}
    const alert = createQuestion(draw, { style, isLasting, closed: () => release() })
    // Also while another page is in front, it waits for its answer.
    if (!alert.canBeIgnored) release = takeInHand(screen)
    alerts.add(alert)
    if (alert.canBeIgnored || (screen?.isFocused() ?? true)) alert.show()
    return alert.close
  }

  /** For work that waits for an answer. It is `unanswered` when the screen goes before there is one. */
  const ask = <Result,>(
    draw: (answer: (result: Result) => () => void) => ReactNode,
    unanswered: Result,
  ) =>
    new Promise<Result>(resolve => {
      const giveUp = () => resolve(unanswered)
      if (!isInUse) return giveUp()
      ends.add(giveUp)
      show(answer => draw(result => answer(() => resolve(result))))
    })

  /**
   * Puts up an alert in place of the last one that `showOne` has put up: a touch beside that one
   * reaches the page, where the same button can be pressed again.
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
    if (!isQuiet) atWork = ends
    // The panel stays when the person goes on to another page.
    const close =
      isQuiet || !isInUse
        ? () => {}
        : showOverlay(() => <Distractor {...panel} />, OverlayStyle.Transparent, isLasting)
    ends.add(close)
    const putDown = takeInHand()
    ends.add(putDown)
    const settle = (next: () => void) => {
      isBusy = false
      release()
      close()
      if (isInUse) next()
      putDown()
    }
    void work().then(
      result => settle(() => done?.(result)),
      (error: unknown) => settle(() => failed(error)),
    )
  }

  /** What was asked on a page does not stand over the next one. */
  function leave() {
    for (const alert of alerts) {
      if (alert.canBeIgnored) alert.close()
      else alert.hide()
    }
  }

  function comeBack() {
    for (const alert of alerts) alert.show()
  }

  function release() {
    if (atWork === ends) atWork = undefined
  }

  /** An effect of the screen */
  function use() {
    isInUse = true
    return () => {
      isInUse = false
      release()
      for (const { close } of alerts) close()
      for (const end of ends) end()
    }
  }

  return { show, showOne, ask, run, leave, comeBack, use }
}

export type Panels = Omit<ReturnType<typeof createPanels>, 'use' | 'leave' | 'comeBack'>

const Covered = createContext(false)

/** Tells the screens within whether something else covers them, though they are in front: what they ask waits. */
export const CoveredScreens = Covered.Provider

/** The alerts and busy panels of one screen. They go with it, and what comes later does not show. */
export function usePanels(): Panels {
  const navigation = useContext(NavigationContext)
  const [{ use, leave, comeBack, ...panels }] = useState(() => createPanels({ screen: navigation }))
  useEffect(use, [use])
  useEffect(() => {
    const ends: (() => void)[] = []
    // A page may ask from below another one of its stack, and hears then only of the stack.
    for (let at = navigation; at; at = at.getParent()) ends.push(at.addListener('blur', leave))
    return () => {
      for (const end of ends) end()
    }
  }, [navigation, leave])
  const isCovered = useContext(Covered)
  useEffect(() => {
    if (isCovered) return leave()
    if (navigation?.isFocused() ?? true) comeBack()
    return navigation?.addListener('focus', comeBack)
  }, [isCovered, navigation, leave, comeBack])
  return panels
}
