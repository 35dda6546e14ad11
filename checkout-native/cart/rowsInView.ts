import { useEffect, useEffectEvent } from 'react'
import { finishChanges, isChanging } from '../services/cart/changeCart'
import { useMessageStore } from '../services/messages/messageStore'

/** Each sends what its row still holds, and ends with the answer. */
const rows = new Set<() => Promise<unknown>>()

/** Has whoever leaves the cart wait for what this row has to tell it. */
export function useRowInView(report: () => Promise<unknown>) {
  const tell = useEffectEvent(report)
  useEffect(() => {
    const row = () => tell()
    rows.add(row)
    return () => void rows.delete(row)
  }, [])
}

/** Messages of the cart that say that something has gone wrong */
const readErrors = () =>
  useMessageStore
    .getState()
    .messages.filter(it => it.category === 'CART' && it.messageType === 'ERROR')

/**
 * Has the cart take all that was chosen in its rows, and tells whether it has. If not, the person reads
 * why.
 */
export async function sendRows(): Promise<boolean> {
  const read = readErrors()
  await Promise.all([...rows].map(row => row()))
  if (isChanging()) await finishChanges()
  return readErrors().every(it => read.includes(it))
}
