/**
 * Puts values in place of "$1", "$2" and so on, where each of them first stands. What a value itself
 * contains stays as it is.
 */
export function fillIn(text = '', ...values: string[]) {
  const waiting = new Map(values.map((value, index) => [`$${index + 1}`, value]))
  return text.replace(/\$[1-9]/g, place => {
    const value = waiting.get(place) ?? place
    waiting.delete(place)
    return value
  })
}

/** What went wrong, for such a place */
export const messageOf = (error: unknown) =>
  error instanceof Error ? error.message : String(error)
