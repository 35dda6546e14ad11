import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useCallback, useEffect, useState } from 'react'
import { type Agreements, type Choice, choiceOf, choose, storedConsent } from './consentChoices'
import { loadAgreements, saveConsents } from './saveConsents'

const savedMessageMs = 1500

export type Saving = 'none' | 'saving' | 'saved' | 'failed'

/** What the person has consented to, what they have changed since, and the saving of it. */
export function useConsents(sponsorId: string) {
  const [agreements, setAgreements] = useState<Agreements>()
  const [choices, setChoices] = useState<Choice[]>([])
  const [savedChoices, setSavedChoices] = useState<Choice[]>([])
  const [saving, setSaving] = useState<Saving>('none')

  const load = useCallback(() => {
    // Without them the options show no consent, and saving tries to load them once more.
    loadAgreements().then(setAgreements, (error: unknown) => {
      console.log('Failed to get Agreement', describeError(error))
      setAgreements([])
    })
  }, [])
  useEffect(load, [load])

  useEffect(() => {
    if (saving !== 'saved') return
    const timer = setTimeout(() => setSaving('none'), savedMessageMs)
    return () => clearTimeout(timer)
  }, [saving])

  const stored = (key: string) =>
    choiceOf(savedChoices, key) ?? storedConsent(agreements ?? [], key)

  async function save() {
    setSaving('saving')
    try {
      const known = agreements?.length ? agreements : await loadAgreements()
      await saveConsents(choices, known, sponsorId)
      setAgreements(known)
      setSavedChoices([...choices, ...savedChoices])
      setChoices([])
      setSaving('saved')
    } catch (error) {
      Logger.error('ManageMyData::Error savePrivacySettings: ', 'ManageMyData', error)
      setSaving('failed')
    }
  }

  return {
    isLoading: agreements === undefined,
    isChanged: choices.length > 0,
    consentOf: (key: string) => choiceOf(choices, key) ?? stored(key),
    press: (key: string, isGiven: boolean) =>
      setChoices(choose(choices, key, stored(key), isGiven)),
    saving,
    save,
    cancel: () => setSaving('none'),
    refresh: load,
  }
}
