import type { UserAgreement } from '@qv/services/agreements/privacyCenter'
import type { PageState } from '@qv/services/content/PageState'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useEffect, useState } from 'react'
import { type AgreementContent, useAgreementContent } from './agreementContent'
import { findAgreement } from './recordConsents'

type Answer = {
  isAgreed: boolean
  /** There is a record of it, also for who has agreed to nothing yet. */
  isKnown: boolean
  content: AgreementContent
}

/** Whether somebody has agreed to all that an agreement needs. */
export function isAgreedTo({ condition }: AgreementContent, agreement: UserAgreement | undefined) {
  const given = agreement?.conditions.filter(it => it.state).map(it => it.key)
  const needed = condition?.flatMap(it => (it.required && it.key) || []) ?? []
  return Boolean(given) && needed.every(it => given?.includes(it))
}

/**
 * Whether the person has agreed to all that a feature needs, as it was when they came. What they
 * agree to on the feature's own sheet does not change the page below it.
 */
export function useIsAgreed(key: string): PageState<Answer> {
  const content = useAgreementContent(key)
  const { page } = content
  const person = usePersonKey()
  const [found, setFound] = useState<Answer & { person: string }>()
  useEffect(() => {
    if (!page) return
    let isLatest = true
    void findAgreement(key).then(agreement => {
      const isAgreed = isAgreedTo(page, agreement)
      if (isLatest) setFound({ isAgreed, isKnown: Boolean(agreement), content: page, person })
    })
    return () => {
      isLatest = false
    }
  }, [key, page, person])
  if (content.status !== 'ready') return content
  if (found?.content !== page || found?.person !== person) return { status: 'loading' }
  return { status: 'ready', page: found, reloading: false, refresh: content.refresh }
}
