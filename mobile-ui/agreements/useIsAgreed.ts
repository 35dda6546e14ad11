import type { PageState } from '@qv/services/content/PageState'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useState } from 'react'
import { type AgreementContent, useAgreementContent } from './agreementContent'
import { findAgreement } from './recordConsents'

type Found = { isAgreed: boolean; content: AgreementContent; person: string }

/**
 * Whether the person has agreed to all that a feature needs, as it was when they came. What they
 * agree to on the feature's own sheet does not change the page below it.
 */
export function useIsAgreed(key: string): PageState<{ isAgreed: boolean }> {
  const content = useAgreementContent(key)
  const { page } = content
  const person = usePersonKey()
  const [found, setFound] = useState<Found>()
  useEffect(() => {
    if (!page) return
    let isLatest = true
    void findAgreement(key).then(agreement => {
      const given = agreement?.conditions.filter(it => it.state).map(it => it.key)
      const needed = page.condition?.flatMap(it => (it.required && it.key) || []) ?? []
      const isAgreed = Boolean(given) && needed.every(it => given?.includes(it))
      if (isLatest) setFound({ isAgreed, content: page, person })
    })
    return () => {
      isLatest = false
    }
  }, [key, page, person])
  if (content.status !== 'ready') return content
  if (found?.content !== page || found?.person !== person) return { status: 'loading' }
  return { status: 'ready', page: found, reloading: false, refresh: content.refresh }
}
