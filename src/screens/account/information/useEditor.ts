import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useForm, useWatch } from 'react-hook-form'

type Fields = Record<string, string>

/** "refused": the service has not taken what was typed, which stays for the next edit. */
type Phase = 'viewing' | 'editing' | 'saving' | 'refused'

type Options<T> = {
  /** What the service holds; nothing until it has told. */
  stored: T | undefined
  /** A message says that the last save has failed. */
  hasError: boolean
  /** Never rejects. Gives what the fields hold from then on, or nothing when it has failed. */
  save: (value: Partial<T>, retry: () => void) => Promise<T | undefined>
  setUnsaved: (isUnsaved: boolean) => void
}

const doublePress = 500
let lastPress = 0

/** The second press of a double one on Save lands on whatever has moved into its place. */
export const isSecondPress = () => Date.now() - lastPress < doublePress

/**
 * The fields of a section that is edited in place. Once something is typed they are the person's, all
 * of them: a new answer of the service only fills those that were missing, until they have been saved.
 */
export function useEditor<T extends Fields>({ stored, hasError, save, setUnsaved }: Options<T>) {
  const { control, getValues, reset } = useForm<Fields>({ defaultValues: stored })
  const typed = useWatch({ control })
  const [phase, setPhase] = useState<Phase>('viewing')
  const lastSent = useRef<Partial<T>>(undefined)
  /** What the service held when it filled the fields; nothing from a save until that has succeeded. */
  const filledWith = useRef<Fields | undefined>(stored ?? {})
  const isEditing = phase === 'editing'

  /** Fields that are neither known nor typed are missing. */
  const known = () =>
    Object.fromEntries(
      Object.entries(getValues()).filter(([, text]) => text !== undefined),
    ) as Partial<T>

  function isTyped() {
    const filled = filledWith.current
    return (
      !filled || Object.entries(known()).some(([field, text]) => text !== (filled[field] ?? ''))
    )
  }

  function takeIn() {
    if (isTyped()) return reset({ ...stored, ...known() })
    reset(stored ?? {})
    filledWith.current = stored ?? {}
  }
  const takeInNow = useEffectEvent(takeIn)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new answer is taken in
  useLayoutEffect(() => takeInNow(), [stored])

  async function send(sent: Partial<T>) {
    lastSent.current = sent
    filledWith.current = undefined
    const next = await save(sent, () => {
      setPhase(held => (held === 'refused' ? 'saving' : held))
      void send(sent)
    })
    if (lastSent.current !== sent) return
    if (!next) return setPhase(held => (held === 'saving' ? 'refused' : held))
    filledWith.current = next
    const isChanged = Object.entries(known()).some(([field, text]) => text !== sent[field])
    if (isChanged) return
    reset(next)
    setPhase(held => (held === 'editing' ? held : 'viewing'))
  }

  /** Opens the section, or closes it and saves what was typed. */
  function press() {
    lastPress = Date.now()
    if (!isEditing) return setPhase('editing')
    if (!isTyped()) {
      // What another phone has changed was kept back while something was typed.
      takeIn()
      return setPhase('viewing')
    }
    setPhase('saving')
    void send(known())
  }

  const isOpen = isEditing || (phase === 'refused' && hasError)
  const isUnsaved =
    isOpen &&
    Object.entries(typed).some(([field, text]) => (text ?? '') !== (stored?.[field] ?? ''))
  const tell = useEffectEvent(setUnsaved)
  useEffect(() => {
    if (!isUnsaved) return
    tell(true)
    return () => tell(false)
  }, [isUnsaved])

  // Without the message, text that was never saved would pass for the service's.
  const value = (phase === 'refused' && !hasError ? (stored ?? {}) : typed) as Partial<T>
  return { control, value, isEditing, press }
}
