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
 * The fields of a section that is edited in place. From the first press on they are the person's: a
 * new answer of the service only fills those that were missing, until they have been saved.
 */
export function useEditor<T extends Fields>({ stored, hasError, save, setUnsaved }: Options<T>) {
  const { control, getValues, reset } = useForm<Fields>({ defaultValues: stored })
  const typed = useWatch({ control })
  const [phase, setPhase] = useState<Phase>('viewing')
  const lastSent = useRef<Partial<T>>(undefined)
  const isEditing = phase === 'editing'

  /** Fields that are neither known nor typed are missing. */
  const known = () =>
    Object.fromEntries(
      Object.entries(getValues()).filter(([, text]) => text !== undefined),
    ) as Partial<T>

  const takeIn = useEffectEvent(() => reset({ ...stored, ...(phase !== 'viewing' && known()) }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new answer is taken in
  useLayoutEffect(() => takeIn(), [stored])

  async function send(sent: Partial<T>) {
    lastSent.current = sent
    const next = await save(sent, () => {
      setPhase(held => (held === 'refused' ? 'saving' : held))
      void send(sent)
    })
    if (!next) {
      if (lastSent.current === sent) setPhase(held => (held === 'saving' ? 'refused' : held))
      return
    }
    const isChanged = Object.entries(known()).some(([field, text]) => text !== sent[field])
    if (isChanged) return
    reset(next)
    setPhase(held => (held === 'editing' ? held : 'viewing'))
  }

  /** Opens the section, or closes and saves it. */
  function press() {
    lastPress = Date.now()
    setPhase(isEditing ? 'saving' : 'editing')
    if (!isEditing) return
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
