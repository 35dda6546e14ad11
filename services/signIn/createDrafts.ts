import { useEffect } from 'react'
import { keepUnsent } from './brokenSession'
import { forgetWithPerson } from './session'

/**
 * What somebody types or chooses on a page that closes with their session. Once the provider has ended
 * that and they are back, the page begins with it.
 */
export function createDrafts<Draft>() {
  const drafts = new Map<string, Draft>()
  keepUnsent(() => {
    const held = [...drafts]
    return () => {
      for (const [key, draft] of held) drafts.set(key, draft)
    }
  })
  forgetWithPerson(() => drafts.clear())

  return {
    of: (key: string) => drafts.get(key),
    /** Holds the draft for as long as its page is open. */
    useDraft(key: string, draft: Draft) {
      useEffect(() => {
        drafts.set(key, draft)
        return () => void drafts.delete(key)
      }, [key, draft, drafts])
    },
  }
}
