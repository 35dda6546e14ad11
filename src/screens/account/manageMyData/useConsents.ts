import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import { useReturns } from '@qv/services/useReturns'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { type Agreements, type Choice, choiceOf, choose, storedConsent } from './consentChoices'
import { askForAgreements, loadAgreements, saveConsents } from './saveConsents'

const savedMessageMs = 1500

export type Saving = 'none' | 'saving' | 'saved' | 'failed'

/** What the person has consented to, what they have changed since, and the saving of it. */
export function useConsents(sponsorId: string) {
  const [agreements, setAgreements] = useState<Agreements>()
  const [choices, setChoices] = useState<Choice[]>([])
  const [savedChoices, setSavedChoices] = useState<Choice[]>([])
  const [saving, setSaving] = useState<Saving>('none')
  /** What a failed save has sent: whether the service holds it is not known. */
  const [sentChoices, setSentChoices] = useState<Choice[]>([])

  const load = useCallback(async () => {
    try {
      setAgreements(await loadAgreements())
    } catch (error) {
      console.log('Failed to get Agreement', describeError(error))
      // The options show no consent then, and saving tries to load them once more.
      setAgreements([])
    }
  }, [])
  useEffect(() => void load(), [load])

  /** They may have been changed on another phone. What is chosen here stays, and a failure changes nothing. */
  const isAway = useIsOwnerAway()
  const readAgain = useEffectEvent(async () => {
    if (isAway) return
    const now = await askForAgreements().catch(() => undefined)
    if (!now?.some(Boolean)) return
    setAgreements(now)
    // What was saved meanwhile is newer.
    setSavedChoices(held => (held === savedChoices ? [] : held))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: also for who is back after a session had ended
  useEffect(() => void readAgain(), [isAway])
  useReturns(() => void readAgain())

  useEffect(() => {
    if (saving !== 'saved') return
    const timer = setTimeout(() => setSaving('none'), savedMessageMs)
    return () => clearTimeout(timer)
  }, [saving])

  const stored = (key: string) =>
    choiceOf(sentChoices, key) === undefined
      ? (choiceOf(savedChoices, key) ?? storedConsent(agreements ?? [], key))
      : undefined

  async function save() {
    setSaving('saving')
    try {
      const known = agreements?.length ? agreements : await loadAgreements()
      await saveConsents(choices, known, sponsorId)
      // By then the app has asked again for what the service holds.
      setAgreements(await loadAgreements().catch(() => known))
      setSavedChoices(choices)
      setSentChoices([])
      setChoices([])
      setSaving('saved')
    } catch (error) {
      setSentChoices([...choices, ...sentChoices])
      Logger.error('ManageMyData::Error savePrivacySettings: ', 'ManageMyData', error)
      setSaving('failed')
    }
  }

  return {
    isLoading: agreements === undefined,
    hasFailed: agreements?.length === 0,
    isChanged: choices.length > 0,
    consentOf: (key: string) => choiceOf(choices, key) ?? stored(key),
    press: (key: string, isGiven: boolean) =>
      setChoices(choose(choices, key, stored(key), isGiven)),
    saving,
    save,
    cancel: () => setSaving('none'),
    refresh() {
      setAgreements(undefined)
      void load()
    },
  }
}
