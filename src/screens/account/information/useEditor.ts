import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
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
  save: (value: Partial<T>) => Promise<T | undefined>
}

const doublePress = 500
let lastPress = 0

/** The second press of a double one on Save lands on whatever has moved into its place. */
export const isSecondPress = () => Date.now() - lastPress < doublePress

/**
 * The fields of a section that is edited in place. From the first press on they are the person's: a
 * new answer of the service only fills those that were missing, until they have been saved.
 */
export function useEditor<T extends Fields>({ stored, hasError, save }: Options<T>) {
  const { control, getValues, reset } = useForm<Fields>({ defaultValues: stored })
  const typed = useWatch({ control })
  const [phase, setPhase] = useState<Phase>('viewing')
  const lastSave = useRef<Promise<void>>(Promise.resolve())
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
    const next = await save(sent)
    if (!next) return setPhase(held => (held === 'saving' ? 'refused' : held))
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
    const sent = known()
    // Saves wait for each other, so that the last one typed is the last one to arrive.
    lastSave.current = lastSave.current.then(() => send(sent))
  }

  // Without the message, text that was never saved would pass for the service's.
  const value = (phase === 'refused' && !hasError ? (stored ?? {}) : typed) as Partial<T>
  return { control, value, isEditing, press }
}
