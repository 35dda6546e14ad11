import { useState } from 'react'
import { RadioButton } from './RadioButton'
import { Section, type SectionError } from './Section'
import { texts } from './texts'
import { isSecondPress } from './useEditor'

type Props = SectionError & {
  gender: string | undefined
  saveGender: (gender: string) => Promise<void>
  onSaved: (gender: string) => void
}

export function GenderSection({ gender, saveGender, onSaved, error, setError }: Props) {
  const [isSending, setSending] = useState(false)

  async function choose(next: string) {
    if (isSecondPress()) return
    setError()
    setSending(true)
    try {
      await saveGender(next)
      onSaved(next)
    } catch {
      console.error('Error in updateGender')
      setError(texts.notSaved)
    }
    setSending(false)
  }

  return (
    <Section title={texts.gender} error={error} setError={setError}>
      <RadioButton gender={gender} disabled={isSending} onChoose={choose} />
    </Section>
  )
}
