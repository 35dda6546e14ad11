import { storage } from '@qv/platform/storage'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { visitorsSearches } from '@qv/services/signIn/brokenSession'
import { emptyForNewcomer } from '@qv/services/signIn/emptyForNewcomer'
import { currentSession } from '@qv/services/signIn/session'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useState } from 'react'

const storedTerms = 'recentSearchKeyword'
const ownerKey = 'recent-searches-owner'
const mostTerms = 10

const ignore = () => {}
const remove = (key: string) => void storage.removeItem(key).catch(ignore)

/** The latest comes first. Terms that differ in their capitals alone are two. */
const withTerm = (terms: string[], term: string) =>
  [term, ...terms.filter(it => it !== term)].slice(0, mostTerms)

/** Where the terms of whoever is here lie. It rejects when nobody can tell who that is. */
async function findKey(): Promise<string> {
  const { whileSignedIn } = currentSession()
  const user = await whileSignedIn(useAuthStore.getState().getUser())
  // Those of who has signed out wait for them.
  if (!user?.person_id) return visitorsSearches
  await emptyForNewcomer(ownerKey, () => remove(storedTerms))
  return storedTerms
}

async function readOwnTerms() {
  const key = await findKey()
  const stored = await readJsonItem<unknown>(key, []).catch(ignore)
  const terms = Array.isArray(stored) ? stored.filter(term => typeof term === 'string') : []
  return { key, terms }
}

type Held = {
  person: string
  terms: string[]
  /** Where they lie, once that is known */
  key?: string
}

/** What this person has looked for of late. It stays on the phone for them, and for nobody else. */
export function useRecentSearches() {
  const person = usePersonKey()
  const [held, setHeld] = useState<Held>({ person, terms: [] })
  const own: Held = held.person === person ? held : { person, terms: [] }

  useEffect(() => {
    let isThere = true
    const take = (stored: { key: string; terms: string[] }) => {
      if (!isThere) return
      setHeld(before => {
        // Somebody may have searched meanwhile.
        const since = before.person === person ? before.terms : []
        return { person, key: stored.key, terms: since.reduceRight(withTerm, stored.terms) }
      })
    }
    readOwnTerms().then(take, error => {
      if (isThere) console.warn('The recent searches could not be read', describeError(error))
    })
    return () => {
      isThere = false
    }
  }, [person])

  useEffect(() => {
    if (held.key && held.terms.length > 0) writeJsonItem(held.key, held.terms).catch(ignore)
  }, [held])

  return {
    terms: own.terms,
    remember(term: string) {
      if (term.trim()) setHeld({ ...own, terms: withTerm(own.terms, term) })
    },
    clear() {
      if (own.key) remove(own.key)
      setHeld({ ...own, terms: [] })
    },
  }
}
