import { useState } from 'react'

type Headlines = { inProgress?: string; complete?: string }

/** One of each list, by chance, and the same one for as long as the page is there */
export function useHeadlines(
  inProgress: readonly (string | undefined)[] | undefined,
  complete: readonly (string | undefined)[] | undefined,
): Headlines {
  const [chance] = useState(() => [Math.random(), Math.random()] as const)
  const pick = (texts: readonly (string | undefined)[] = [], share: number) =>
    texts[Math.floor(share * texts.length)]
  return { inProgress: pick(inProgress, chance[0]), complete: pick(complete, chance[1]) }
}
