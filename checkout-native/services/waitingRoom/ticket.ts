import { storage } from '@qv/platform/storage'
import { createTurns } from '@qv/services/createTurns'
import { callService } from '@qv/services/http/callService'
import { isFailure } from '@qv/services/http/ServiceError'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { describeError } from '@qv/services/logging/describeError'
import { create } from 'zustand'
import { pathSegment } from '../client/pathSegment'
import { getClientId } from '../configuration/market'

/** A place in a queue. It stays on the phone until the order is placed. */
export type WaitingRoomTicket = {
  id?: string | number
  queueName?: string
  /** While it is "open" or "waitList", people wait until their ticket is "served". */
  queueStatus?: string
  ticketStatus?: string
  waitTime?: string | number
  /** After so many milliseconds it is worth while to ask again. */
  pollingPeriod?: number
  /** When it was taken, and when the service was asked last, in milliseconds since 1970 */
  takenAt?: number
  lastCallTime?: number
}

/** So long a ticket is as good as new, in milliseconds. */
const freshFor = 1500

/** So that nobody who opens the order twice takes two tickets */
const inTurn = createTurns()

const keyOf = (queue: string) => `wrTicket-${queue}`

const getStored = (queue: string) =>
  readJsonItem<WaitingRoomTicket | undefined>(keyOf(queue), undefined).catch(() => undefined)

const headers = () => ({ 'Content-Type': 'application/json', client_id: getClientId() })

const ask = (url: string, queue: string, id?: string | number): Promise<WaitingRoomTicket> =>
  callService({
    address: `${url}/ticket${id ? `/${pathSegment(id)}` : ''}`,
    params: id ? undefined : { queue },
    headers: headers(),
    read: (ticket: WaitingRoomTicket) => ({ ...ticket, lastCallTime: Date.now() }),
  })

/**
 * The ticket that this phone holds in a queue, as it is now, or a new one. Without an answer it is as
 * it was last, and undefined if there was none.
 */
export const getTicket = (url: string, queue: string): Promise<WaitingRoomTicket | undefined> =>
  inTurn(async () => {
    const held = await getStored(queue)
    if (held && Math.abs(Date.now() - (held.lastCallTime ?? 0)) < freshFor) return held
    try {
      const ticket = await ask(url, queue, held?.id).catch((error: unknown) => {
        // The service has forgotten it.
        if (held?.id && isFailure(error, 'notFound')) return ask(url, queue)
        throw error
      })
      const isNew = !held?.id || ticket.id !== held.id
      ticket.takenAt = isNew ? ticket.lastCallTime : held.takenAt
      await writeJsonItem(keyOf(ticket.queueName ?? queue), ticket).catch((error: unknown) =>
        console.warn('A waiting room ticket was not stored', describeError(error)),
      )
      return ticket
    } catch (error) {
      console.error('Error getting waiting room ticket', describeError(error))
      return held
    }
  })

/** How many tickets this phone has given back since the app started: the next order needs another. */
export const useGivenBack = create<{ count: number }>()(() => ({ count: 0 }))

/** Gives back the ticket of this phone, unless it was taken after `orderedAt`. */
export async function giveBackTicket(url: string, queue: string, orderedAt: number) {
  try {
    // The next order can take another while the service is told.
    const id = await inTurn(async () => {
      const { id, takenAt = 0 } = (await getStored(queue)) ?? {}
      if (takenAt > orderedAt) return undefined
      await storage.removeItem(keyOf(queue))
      return id
    })
    if (!id) return
    useGivenBack.setState(({ count }) => ({ count: count + 1 }))
    await callService({
      method: 'delete',
      address: `${url}/ticket/${pathSegment(id)}`,
      headers: headers(),
    })
  } catch (error) {
    console.error('Error deleting waiting room ticket', describeError(error))
  }
}

export const hasToWait = (ticket?: WaitingRoomTicket): boolean =>
  ['open', 'waitList'].includes(ticket?.queueStatus ?? '') && ticket?.ticketStatus !== 'served'
