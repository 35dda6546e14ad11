import { storage } from '@qv/platform/storage'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { describeError } from '@qv/services/logging/describeError'
import { emptyForNewcomer } from '@qv/services/signIn/emptyForNewcomer'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useState } from 'react'

const storedTerms = 'recentSearchKeyword'
const mostTerms = 10

const ignore = () => {}
const removeStored = () => void storage.removeItem(storedTerms).catch(ignore)

/** The latest comes first. Terms that differ in their capitals alone are two. */
const withTerm = (terms: string[], term: string) =>
  [term, ...terms.filter(it => it !== term)].slice(0, mostTerms)

/** It rejects when nobody can tell whose the stored terms are. */
async function readOwnTerms(): Promise<string[]> {
  await emptyForNewcomer('recent-searches-owner', removeStored)
  const stored = await readJsonItem<unknown>(storedTerms, []).catch(ignore)
  return Array.isArray(stored) ? stored.filter(term => typeof term === 'string') : []
}

/** What this person has looked for of late. It stays on the phone for them, and for nobody else. */
export function useRecentSearches() {
  const person = usePersonKey()
  const [held, setHeld] = useState({ person, terms: [] as string[], isRead: false })
  const own = held.person === person ? held : { person, terms: [], isRead: false }

  useEffect(() => {
    let isThere = true
    const take = (stored: string[]) => {
      if (!isThere) return
      setHeld(before => {
        // Somebody may have searched meanwhile.
        const since = before.person === person ? before.terms : []
        return { person, terms: since.reduceRight(withTerm, stored), isRead: true }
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
    if (held.isRead && held.terms.length > 0) writeJsonItem(storedTerms, held.terms).catch(ignore)
  }, [held])

  return {
    terms: own.terms,
    remember(term: string) {
      if (term.trim()) setHeld({ ...own, terms: withTerm(own.terms, term) })
    },
    clear() {
      removeStored()
      setHeld({ ...own, terms: [] })
    },
  }
}
