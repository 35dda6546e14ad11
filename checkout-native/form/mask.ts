/** What a place of a mask takes; anything else in it stands for itself. */
const places: Record<string, RegExp> = { 9: /\d/, a: /[a-z]/i, '*': /[a-z\d]/i }

export type MaskOptions = {
  /** Signs of the mask that follow the last one typed come at once. */
  maskAutocomplete?: boolean
  /** Shows the places that are still free, each as `placeholderFillChar`. */
  usePlaceholder?: boolean
  placeholderFillChar?: string
}

/**
 * The signs of a text that fill the places of a mask such as "99/99", without those of the mask. What is
 * too long for it stays so: cut, it could be another number.
 */
export function unmask(text: string, mask: string): string {
  const kinds = [...mask].flatMap(sign => places[sign] ?? [])
  let raw = ''
  for (const sign of text) if ((kinds[raw.length] ?? kinds.at(-1))?.test(sign)) raw += sign
  return raw
}

/** A text as it looks in a mask */
export function inMask(raw: string, mask: string, options: MaskOptions = {}): string {
  const { maskAutocomplete = false, usePlaceholder = false, placeholderFillChar = '_' } = options
  let used = 0
  let shown = ''
  for (const sign of mask) {
    const isPlace = sign in places
    if (used >= raw.length && !usePlaceholder && (isPlace || !maskAutocomplete)) break
    shown += isPlace ? (raw[used++] ?? placeholderFillChar) : sign
  }
  return shown + raw.slice(used)
}
