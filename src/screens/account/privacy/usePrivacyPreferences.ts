/*
 * Keeps the privacy choices in React state and sends changes to the account service. An effect
 * starts the reads, and each merges its result as it arrives, so one that fails doesn't hold back
 * the other. change writes one preference and updates the state after the service has taken it.
 * The lists of what is being sent and what wasn't saved let the caller show progress and failure
 * per switch.
 */
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { accountTypeOf } from '@qv/services/signIn/accountTypeOf'
import { type BusinessEntityType, useAuthStore } from '@qv/services/signIn/authStore'
import { useEffect, useState } from 'react'
import {
  getContactConsent,
  getOrderSharing,
  type OrderReader,
  saveContactConsent,
  saveOrderSharing,
} from './privacyPreferences'

/**
 * One name for each switch, used alike as the key in isOn, in the sending list and in notSaved.
 */
export type Preference = 'contact' | OrderReader

type Preferences = {
  /** As far as the service has told or taken them */
  isOn: Partial<Record<Preference, boolean>>
  notes: Partial<Record<OrderReader, string>>
}

/** The readers whom a person of each kind can choose. */
const readersOf: Record<BusinessEntityType, OrderReader[]> = {
  CUST: ['D-1'],
  PREF: ['D-1', 'D-2', 'D-3'],
  DIST: [],
}

/**
 * Logs the message of the error and not the error object.
 */
const warn = (text: string, error: unknown) =>
  Logger.warn(text, { message: describeError(error).message })

async function readContact(): Promise<Preferences> {
  return { isOn: { contact: await getContactConsent() }, notes: {} }
}

async function readSharing(): Promise<Preferences> {
  const sharing = await getOrderSharing()
  return {
    isOn: Object.fromEntries(sharing.map(({ reader, isShared }) => [reader, isShared])),
    notes: Object.fromEntries(sharing.map(({ reader, note }) => [reader, note])),
  }
}

/** The person's choices at the account gateway. A switch shows what the gateway holds. */
export function usePrivacyPreferences() {
  const accountType = useAuthStore(s => s.user && accountTypeOf(s.user))
  const readers = (accountType && readersOf[accountType]) || []
  // The effect depends on this boolean because the fallback list is a new array at each render and
  // would start the reads over and over.
  const hasReaders = readers.length > 0
  const [preferences, setPreferences] = useState<Preferences>({ isOn: {}, notes: {} })
  const [reading, setReading] = useState(true)
  const [sending, setSending] = useState<Preference[]>([])
  const [notSaved, setNotSaved] = useState<Preference>()

  useEffect(() => {
    // Set to false by the cleanup, so an answer that comes after unmounting, or after hasReaders
    // has changed, is ignored.
    let current = true
    const read = async (load: () => Promise<Preferences>) => {
      try {
        const { isOn, notes } = await load()
        if (!current) return
        // What the person has changed meanwhile is newer than this answer.
        setPreferences(held => ({
          isOn: { ...isOn, ...held.isOn },
          notes: { ...held.notes, ...notes },
        }))
      } catch (error) {
        // The error ends here, so Promise.all below can't reject and reading is switched off even
        // when a read fails.
        warn('The privacy settings were not read', error)
      }
    }
    // Without readers the second entry is just false, which Promise.all passes through as a value.
    const reads = [read(readContact), hasReaders && read(readSharing)]
    void Promise.all(reads).then(() => current && setReading(false))
    return () => {
      current = false
    }
  }, [hasReaders])

  async function change(preference: Preference) {
    // Two writes at once could arrive in the other order.
    if (sending.includes(preference)) return
    const next = !preferences.isOn[preference]
    // Added through the updater, so changes of two different preferences can be under way together
    // without losing one another.
    setSending(held => [...held, preference])
    setNotSaved(undefined)
    try {
      await (preference === 'contact'
        ? saveContactConsent(next)
        : saveOrderSharing(preference, next))
      // Runs after the write has succeeded, so a refused change leaves the old value in place.
      // Merging into the held state keeps other changes that finished meanwhile.
      setPreferences(held => ({ ...held, isOn: { ...held.isOn, [preference]: next } }))
    } catch (error) {
      warn('A privacy setting was not saved', error)
      setNotSaved(preference)
    } finally {
      // In finally, because a preference left in the list after a failure could not be changed
      // again.
      setSending(held => held.filter(it => it !== preference))
    }
  }

  return { ...preferences, readers, reading, sending, notSaved, change }
}
