import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import type { LineItem } from '../services/cart/LineItem'
import {
  type Amount,
  addStep,
  type Choice,
  choiceFor,
  choiceOf,
  isSameChoice,
  isTooMany,
  type Wish,
} from './lineChoice'
import { useRowInView } from './rowsInView'

/** A run of presses becomes one change. */
const pause = 500

/** Both tell whether the cart has taken it. */
export type LineChanges = {
  onChangeQty: (line: LineItem, amount: Amount) => Promise<boolean>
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
  const [waiting, setWaiting] = useState<Wish>()
  const [reported, setReported] = useState<Choice>()
  const held = reported ?? choiceOf(line)
  const choice = waiting ? choiceFor(waiting, held) : held

  async function change(wish: Wish): Promise<boolean> {
    const to = choiceFor(wish, held)
    if (isSameChoice(to, held)) return false
    setReported(to)
    // The cart takes them in this order. Together, nobody waits for each in turn.
    const taken = await Promise.all([
      !wish.amount || to.quantity === held.quantity || onChangeQty(line, wish.amount),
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
    if (!isTooMany(line, choice.quantity)) return change(waiting)
    const isTaken = change({ oneTime: waiting.oneTime })
    onTooMany(choice.quantity, isTaken)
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

  /** What the cart has already is not reported. */
  const choose = (wish: Wish) =>
    setWaiting(isSameChoice(choiceFor(wish, held), held) ? undefined : wish)

  return {
    choice,
    step: (by: number) => choose({ ...waiting, amount: addStep(waiting?.amount, by) }),
    type: (quantity: number) => choose({ ...waiting, amount: { to: quantity } }),
    toggle: () => choose({ ...waiting, oneTime: !choice.oneTime }),
    forget: () => setWaiting(undefined),
    report,
  }
}
