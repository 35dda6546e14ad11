/** By Bluetooth id: how many need the device's link to stand */
const needs = new Map<string, number>()
const waiting = new Set<() => void>()

export const isLinkNeeded = (id: string) => needs.has(id)

/**
 * A device is in the middle of something that a broken link would spoil, as while its firmware is
 * written: it keeps its link although the person has changed. Gives back the end of that.
 */
export function needLink(id: string): () => void {
  let isOver = false
  needs.set(id, (needs.get(id) ?? 0) + 1)
  return () => {
    if (isOver) return
    isOver = true
    const left = (needs.get(id) ?? 0) - 1
    if (left > 0) return void needs.set(id, left)
    needs.delete(id)
    const actions = [...waiting]
    waiting.clear()
    for (const action of actions) action()
  }
}

/** Does something, once for however many calls, when a link is needed no more. */
export const whenLinkIsFree = (action: () => void) => void waiting.add(action)

export async function untilLinksAreFree() {
  while (needs.size > 0) await new Promise<void>(resolve => whenLinkIsFree(resolve))
}
