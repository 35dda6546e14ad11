/*
 * Saves a gender as soon as it is chosen, with no edit mode and so no unsaved state. The radio
 * buttons show the gender in the page's answer, which changes after a successful save, so a failed
 * one leaves the old choice marked.
 */
import type { Answer } from '@qv/services/http/useService'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import type { AccountBackend, Person } from './accountBackends'
import { RadioButton } from './RadioButton'
import { Section, type SectionState } from './Section'
import { texts } from './texts'
import { isSecondPress } from './useEditor'
import { useSaving } from './useSaving'

type Props = Omit<SectionState, 'setUnsaved'> & {
  person: Answer<Person>
  backend: AccountBackend
}

export function GenderSection({ person, backend, error, setError }: Props) {
  const [isSending, setSending] = useState(false)
  const saveInTurn = useSaving('gender', setError)

  async function save(next: string) {
    // Disables the choices until the save has an outcome, so two genders are not sent at once.
    setSending(true)
    const isSaved = await saveInTurn({
      send: () => backend.saveGender(next),
      isSaved: async () => (await backend.readPerson()).gender === next,
      log: failure => Logger.error('Error in updateGender', 'AccountInformation', failure),
      // Another try sends the same gender again, whatever is marked by then.
      retry: () => void save(next),
    })
    setSending(false)
    if (!isSaved) return
    // If the person was never read there is nothing to merge into, and the answer stays empty.
    person.keep(held => held && { ...held, gender: next })
    // After a failed read the birth date may be unknown too, so the person is asked for again now
    // that the service has answered.
    if (person.status === 'failed') person.refresh()
  }

  function choose(next: string) {
    if (!isSecondPress()) void save(next)
  }

  return (
    <Section title={texts.gender} error={error} setError={setError}>
      <RadioButton gender={person.page?.gender} disabled={isSending} onChoose={choose} />
    </Section>
  )
}
