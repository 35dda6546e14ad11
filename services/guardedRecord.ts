import { storage } from '@qv/platform/storage'
import { inTime } from './inTime'
import { Logger } from './logging/Logger'

const patienceMs = 3000
const firstPauseMs = 250
const longestPauseMs = 1000

/** That the phone's storage has failed says nothing of what lies there, so it is asked again. */
async function readUntilAnswered(key: string): Promise<string | null> {
  for (let pause = firstPauseMs; ; pause = Math.min(2 * pause, longestPauseMs)) {
    try {
      return await inTime(storage.getItem(key), patienceMs)
    } catch (error) {
      if (pause === firstPauseMs) Logger.error(`"${key}" was not read`, 'guardedRecord', error)
      await new Promise(resolve => setTimeout(resolve, pause))
    }
  }
}

type Renew = (asksForFace: boolean) => void
const damaged = new Set<Renew>()

export const hasDamagedRecords = () => damaged.size > 0

/**
 * Writes the damaged ones anew. Only for somebody who has shown who they are, or where no session is
 * left: before, nobody knows whether a face stands in front of it.
 */
export function renewDamagedRecords({ asksForFace }: { asksForFace: boolean }) {
  for (const renew of [...damaged]) renew(asksForFace)
}

type Options = {
  /** Writes what the memory holds. */
  write: () => unknown
  /** Gives the memory what a damaged record can no longer say. */
  replace?: Renew
}

/**
 * A record that decides whether a face is asked for. Nothing is written over it before it was read,
 * and over a damaged one only by `renewDamagedRecords`.
 */
export function guardedRecord(key: string, { write, replace }: Options) {
  let status: 'open' | 'unread' | 'damaged' = 'open'
  let isWriteDue = false

  function open() {
    status = 'open'
    if (isWriteDue) write()
    isWriteDue = false
  }

  const renew: Renew = asksForFace => {
    damaged.delete(renew)
    if (status !== 'damaged') return
    replace?.(asksForFace)
    isWriteDue = true
    open()
  }

  return {
    /** Whether the memory says the same as the record. */
    isKnown: () => status === 'open',
    /** Whoever may not write now need not come back: it is written later. */
    mayWrite(): boolean {
      isWriteDue = status !== 'open'
      return !isWriteDue
    },
    /** Gives nothing before the phone's storage has answered. */
    read(): Promise<string | null> {
      status = 'unread'
      return readUntilAnswered(key)
    },
    /** The memory holds what was read. */
    taken: open,
    notReadable() {
      status = 'damaged'
      damaged.add(renew)
    },
    renew: () => renew(false),
  }
}
