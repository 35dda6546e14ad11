import { useEffect } from 'react'

const holders = new Set<object>()
const waiting = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

export const isAnythingInHand = () => holders.size > 0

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
export function takeInHand(): () => void {
  const holder = {}
  holders.add(holder)
  return () => {
    if (holders.delete(holder)) goOnLater()
  }
}

/** The same for as long as a page or a part of it says so. */
export function useInHand(isInHand: boolean) {
  useEffect(() => (isInHand ? takeInHand() : undefined), [isInHand])
}

/** For what would take people from their pages: it waits until nobody has anything in hand. */
export function whenNothingInHand(goOn: () => void): () => void {
  waiting.add(goOn)
  goOnLater()
  return () => void waiting.delete(goOn)
}
