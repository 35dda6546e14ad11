import { useRef, useState } from 'react'

type Fields = Record<string, string>

type State<T> = {
  /** "refused": the service has not taken what was typed, which stays for the next edit. */
  phase: 'viewing' | 'editing' | 'saving' | 'refused'
  typed: Partial<T>
}

type Options<T> = {
  /** What the service holds; nothing until it has told. */
  stored: T | undefined
  /** A message says that the last save has failed. */
  hasError: boolean
  /** Never rejects. Gives what the fields hold from then on, or nothing when it has failed. */
  save: (value: Partial<T>) => Promise<T | undefined>
}

const asStored = { phase: 'viewing', typed: {} } as const

const doublePress = 500
let lastPress = 0

/** The second press of a double one on Save lands on whatever has moved into its place. */
export const isSecondPress = () => Date.now() - lastPress < doublePress

/**
 * The fields of a section that is edited in place. From the first press on they are the person's:
 * a new answer of the service leaves them alone until they have been saved.
 */
export function useEditor<T extends Fields>({ stored, hasError, save }: Options<T>) {
  const [{ phase, typed }, setState] = useState<State<T>>(asStored)
  const lastSave = useRef<Promise<void>>(Promise.resolve())
  const isEditing = phase === 'editing'
  // Fields that are neither known nor typed are missing.
  const edited: Partial<T> = { ...stored, ...typed }
  // Without the message, text that was never saved would pass for the service's.
  const seen: Partial<T> = phase === 'refused' && !hasError ? {} : typed
  const value: Partial<T> = { ...stored, ...seen }

  async function send() {
    const next = await save(edited)
    setState(held => {
      if (!next) return held.phase === 'saving' ? { ...held, phase: 'refused' } : held
      const isChanged = Object.entries(held.typed).some(([field, text]) => text !== edited[field])
      if (isChanged) return held
      return held.phase === 'editing' ? { ...held, typed: next } : asStored
    })
  }

  /** Opens the section, or closes and saves it. */
  function press() {
    lastPress = Date.now()
    setState({ phase: isEditing ? 'saving' : 'editing', typed: edited })
    // Saves wait for each other, so that the last one typed is the last one to arrive.
    if (isEditing) lastSave.current = lastSave.current.then(send)
  }

  const change = (part: Partial<T>) =>
    setState(held => ({ ...held, typed: { ...held.typed, ...part } }))

  return { value, isEditing, change, press }
}
