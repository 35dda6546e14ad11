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
 * The fields of a section that is edited in place. A field in which something is typed is the person's
 * until it has been saved. The others follow the service, which another phone may have told something
 * newer, and are not written.
 */
export function useEditor<T extends Fields>({ stored, hasError, save, setUnsaved }: Options<T>) {
  const { control, getValues, reset } = useForm<Fields>({ defaultValues: stored })
  const typed = useWatch({ control })
  const [phase, setPhase] = useState<Phase>('viewing')
  const lastSent = useRef<Partial<T>>(undefined)
  const filledWith = useRef<Fields>(stored ?? {})
  /** Fields that were sent and not confirmed: the service may hold either text. */
  const inDoubt = useRef<string[]>([])
  const isEditing = phase === 'editing'

  const changedFrom = (former: Fields) =>
    Object.entries(getValues()).filter(
      ([field, text]) => text !== undefined && text !== (former[field] ?? ''),
    )

  /** Fields that are neither known nor typed are missing. */
  function typedFields() {
    const { current: fields } = inDoubt
    const sent = Object.entries(getValues()).filter(([field]) => fields.includes(field))
    return Object.fromEntries([...sent, ...changedFrom(filledWith.current)]) as Partial<T>
  }

  const takeIn = useEffectEvent(() => {
    reset({ ...stored, ...typedFields() })
    filledWith.current = stored ?? {}
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new answer is taken in
  useLayoutEffect(() => takeIn(), [stored])

  async function send(sent: Partial<T>) {
    lastSent.current = sent
    inDoubt.current = [...inDoubt.current, ...Object.keys(sent)]
    const next = await save(sent, () => {
      setPhase(held => (held === 'refused' ? 'saving' : held))
      void send(sent)
    })
    if (lastSent.current !== sent) return
    if (!next) return setPhase(held => (held === 'saving' ? 'refused' : held))
    const typedSince = changedFrom({ ...filledWith.current, ...sent })
    inDoubt.current = []
    filledWith.current = next
    reset({ ...next, ...Object.fromEntries(typedSince) })
    if (typedSince.length === 0) setPhase(held => (held === 'editing' ? held : 'viewing'))
  }

  /** Opens the section, or closes it and saves what was typed. */
  function press() {
    lastPress = Date.now()
    if (!isEditing) return setPhase('editing')
    const sent = typedFields()
    if (Object.keys(sent).length === 0) return setPhase('viewing')
    setPhase('saving')
    void send(sent)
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
