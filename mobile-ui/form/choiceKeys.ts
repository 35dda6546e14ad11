/** Where the keyboard has led in a list, and what was typed on the way there. */
export type Place = { index?: number; typed: string; at: number }

export const noPlace: Place = { typed: '', at: 0 }

/** Letters that follow each other within this time are the beginning of one word. */
const wordMs = 1000

/**
 * Where a key leads in a list with these labels: the arrows to the chosen entry first, and letters
 * to the next entry that begins so. Undefined for a key that does not lead anywhere.
 */
export function nextPlace(
  labels: string[],
  chosen: number,
  { index, ...last }: Place,
  key: string,
  at: number,
): Place | undefined {
  const start = Math.max(0, chosen)
  const end = labels.length - 1
  const steps: Record<string, number> = {
    ArrowDown: index === undefined ? start : Math.min(end, index + 1),
    ArrowUp: index === undefined ? start : Math.max(0, index - 1),
    Home: 0,
    End: end,
  }
  const step = steps[key]
  if (step !== undefined) return { index: step, typed: '', at }

  const before = at - last.at < wordMs ? last.typed : ''
  // The space bar by itself takes an entry.
  if (key.length !== 1 || (key === ' ' && before === '')) return undefined
  const typed = before + key.toLowerCase()
  // A first letter leads on, so that pressing it again goes through all that begin with it.
  const from = (index ?? -1) + (before === '' ? 1 : 0)
  const found = labels
    .map((_, offset) => (Math.max(0, from) + offset) % labels.length)
    .find(it => labels[it]?.toLowerCase().startsWith(typed))
  return { index: found ?? index, typed, at }
}
