import { useRef, useState } from 'react'

type Fields = Record<string, string>

export type Editor<T extends Fields> = {
  /** Fields that are neither known nor typed are missing. */
  value: Partial<T>
  isEditing: boolean
  change: (part: Partial<T>) => void
  /** Opens the section, or closes and saves it. */
  press: () => void
}

type Options<T> = {
  /** What the service holds; nothing until it has told. */
  stored: T | undefined
  /** Gives what the fields show from then on; nothing when the typed text was not taken. */
  save: (value: Partial<T>) => Promise<T | undefined>
}

/**
 * The fields of a section that is edited in place. From the first press on they are the person's:
 * a new answer of the service changes them only once they have been saved.
 */
export function useEditor<T extends Fields>({ stored, save }: Options<T>): Editor<T> {
  const [{ isEditing, typed }, setState] = useState({ isEditing: false, typed: {} as Partial<T> })
  const lastSave = useRef<Promise<void>>(Promise.resolve())
  const value = { ...stored, ...typed } as Partial<T>

  async function send() {
    const next = await save(value)
    if (!next) return
    setState(held => {
      const isUntouched = Object.entries(held.typed).every(([field, text]) => text === value[field])
      if (!isUntouched) return held
      return { ...held, typed: held.isEditing ? next : {} }
    })
  }

  function press() {
    setState({ isEditing: !isEditing, typed: value })
    // Saves wait for each other, so that the last one typed is the last one to arrive.
    if (isEditing) lastSave.current = lastSave.current.then(send)
  }

  return {
    value,
    isEditing,
    change: part => setState(held => ({ ...held, typed: { ...held.typed, ...part } })),
    press,
  }
}
