type Part = { areaType: number; duration: number }

const isSamePart = (one: Part | undefined, other: Part) =>
  one?.areaType === other.areaType && one.duration === other.duration
const isSameList = (one: Part[], other: Part[]) =>
  one.length === other.length && other.every((it, index) => isSamePart(one[index], it))

/**
 * What a person has made of a record here, laid over the record as it is by now: only what they have
 * changed counts. `now` and `before` come from the service.
 */
export function layFields<Item extends object>(now: Item, before: Item, after: Item): Item {
  const names = Object.keys({ ...before, ...after }) as (keyof Item)[]
  const changed = names.filter(name => after[name] !== before[name])
  return { ...now, ...Object.fromEntries(changed.map(name => [name, after[name]])) }
}

/** By their areas: one that comes twice has two keys. */
const byArea = <Item extends Part>(parts: Item[]) =>
  new Map(
    parts.map((part, index) => {
      const earlier = parts.slice(0, index).filter(it => it.areaType === part.areaType)
      return [`${part.areaType} ${earlier.length}`, part]
    }),
  )

/**
 * The same for areas in their order: what was added, removed, moved or given other seconds here, and
 * there. Where the outcome is not sound, the list is the one that is saved now.
 */
export function layParts<Item extends Part>(
  now: Item[],
  before: Item[],
  after: Item[],
  isSound: (parts: Item[]) => boolean,
): Item[] {
  if (isSameList(after, before)) return now
  const [there, first, here] = [byArea(now), byArea(before), byArea(after)]
  const hasMoved = (list: typeof here) =>
    [...list.keys()].filter(it => first.has(it)).join() !==
    [...first.keys()].filter(it => list.has(it)).join()
  const order = hasMoved(there) && !hasMoved(here) ? [there, here] : [here, there]

  const keys = new Set(order.flatMap(list => [...list.keys()]))
  const parts = [...keys].flatMap(key => {
    const [part, earlier] = [here.get(key), first.get(key)]
    const isChanged = part ? !isSamePart(earlier, part) : earlier
    return (isChanged ? part : there.get(key)) ?? []
  })
  return parts.length > 0 && isSound(parts) && !isSameList(parts, after) ? parts : after
}
