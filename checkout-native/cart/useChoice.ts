import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import type { LineItem } from '../services/cart/LineItem'
import { type Choice, choiceOf, isSameChoice, isTooMany } from './lineChoice'
import { useRowInView } from './rowsInView'

/** A run of presses becomes one change. */
const pause = 500

/** Both tell whether the cart has taken it. */
export type LineChanges = {
  onChangeQty: (line: LineItem, quantity: number) => Promise<boolean>
  onToggleOnetime: (line: LineItem, oneTime: boolean) => Promise<boolean>
}

type Options = LineChanges & {
  /** There are not so many. `isTaken` tells whether the cart has taken what else was chosen. */
  onTooMany: (quantity: number, isTaken: Promise<boolean>) => void
}

/**
 * What a row shows of its line: what the person has just chosen, until the cart has answered. It is
 * reported after a pause, or at once when they leave.
 */
export function useChoice(line: LineItem, { onChangeQty, onToggleOnetime, onTooMany }: Options) {
  const [waiting, setWaiting] = useState<Choice>()
  const [reported, setReported] = useState<Choice>()
  const held = reported ?? choiceOf(line)

  async function change(to: Choice): Promise<boolean> {
    if (isSameChoice(to, held)) return false
    setReported(to)
    // The cart takes them in this order. Together, nobody waits for each in turn.
    const taken = await Promise.all([
      to.quantity === held.quantity || onChangeQty(line, to.quantity),
      to.oneTime === held.oneTime || onToggleOnetime(line, to.oneTime),
    ])
    setReported(latest => (latest === to ? undefined : latest))
    return taken.every(Boolean)
  }

  /** True if there was something to report and the cart has taken it */
  async function report(): Promise<boolean> {
    if (!waiting) return false
    setWaiting(undefined)
    // Checked after the pause, since a number is typed digit by digit.
    if (!isTooMany(line, waiting.quantity)) return change(waiting)
    const isTaken = change({ ...waiting, quantity: held.quantity })
    onTooMany(waiting.quantity, isTaken)
    return isTaken
  }

  const reportNow = useEffectEvent(() => void report())
  useEffect(() => {
    if (!waiting) return
    const timer = setTimeout(() => reportNow(), pause)
    return () => clearTimeout(timer)
  }, [waiting])
  useFocusEffect(useCallback(() => () => reportNow(), []))
  useRowInView(report)

  return {
    choice: waiting ?? held,
    /** What the cart has already is not reported. */
    choose: (choice: Choice) => setWaiting(isSameChoice(choice, held) ? undefined : choice),
    forget: () => setWaiting(undefined),
    report,
  }
}
