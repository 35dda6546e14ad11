import type { Answer } from '@qv/services/http/useService'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import type { Person } from './accountBackends'
import { RadioButton } from './RadioButton'
import { Section, type SectionError } from './Section'
import { texts } from './texts'
import { isSecondPress } from './useEditor'

type Props = SectionError & {
  person: Answer<Person>
  saveGender: (gender: string) => Promise<void>
}

export function GenderSection({ person, saveGender, error, setError }: Props) {
  const [isSending, setSending] = useState(false)

  async function choose(next: string) {
    if (isSecondPress()) return
    setError()
    setSending(true)
    try {
      await saveGender(next)
      person.keep(held => held && { ...held, gender: next })
      if (person.status === 'failed') person.refresh()
    } catch (failure) {
      Logger.error('Error in updateGender', 'AccountInformation', failure)
      setError(texts.accountNotSaved)
    }
    setSending(false)
  }

  return (
    <Section title={texts.gender} error={error} setError={setError}>
      <RadioButton gender={person.page?.gender} disabled={isSending} onChoose={choose} />
    </Section>
  )
}
