import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { useContext, useEffect } from 'react'

type Screen = NavigationProp<ParamListBase>

/** Each with the screen on which it is, if it is on one */
const holders = new Map<object, Screen | undefined>()
const waiting = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

export const isAnythingInHand = () => holders.size > 0

/** Not so a screen that lies below others: people come back to it. */
function isInOtherTab(screen?: Screen) {
  let at = screen
  for (let around = at?.getParent(); at && around; at = around, around = at.getParent()) {
    const { type, routes, index } = around.getState()
    if (type === 'tab' && routes[index]?.state?.key !== at.getState().key) return true
  }
  return false
}

/** The same without what is in another tab than the open one, where people may have forgotten it. */
export const isAnythingNearAtHand = () =>
  [...holders.values()].some(screen => !isInOtherTab(screen))

/**
 * Where one page gives to another what somebody has in hand, it is free for a moment in between, as
 * when a sign-in has ended and its page still asks who it was.
 */
const momentMs = 500

function goOnLater() {
  clearTimeout(timer)
  timer = setTimeout(() => {
    for (const goOn of [...waiting]) {
      if (isAnythingInHand()) return
      waiting.delete(goOn)
      goOn()
    }
  }, momentMs)
}

/** Somebody has something in hand that they would lose: typed, taken or at work. Gives back its end. */
export function takeInHand(screen?: Screen): () => void {
  const holder = {}
  holders.set(holder, screen)
  return () => {
    if (holders.delete(holder)) goOnLater()
  }
}

/** The same for as long as a page or a part of it says so. */
export function useInHand(isInHand: boolean) {
  const screen = useContext(NavigationContext)
  useEffect(() => (isInHand ? takeInHand(screen) : undefined), [isInHand, screen])
}

/** For what would take people from their pages: it waits until nobody has anything in hand. */
export function whenNothingInHand(goOn: () => void): () => void {
  waiting.add(goOn)
  goOnLater()
  return () => void waiting.delete(goOn)
}
