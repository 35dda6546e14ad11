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

/**
 * The same for areas in their order. Other minutes and added areas stand beside each other. Where an
 * area has gone or moved, or where the outcome is not sound, the list is the one that is saved now.
 */
export function layParts<Item extends Part>(
  now: Item[],
  before: Item[],
  after: Item[],
  isSound: (parts: Item[]) => boolean,
): Item[] {
  if (isSameList(after, before)) return now
  const isInPlace = (list: Item[]) =>
    before.every(({ areaType }, index) => list[index]?.areaType === areaType)
  if (isSameList(now, before) || !isInPlace(now) || !isInPlace(after)) return after

  const kept = before.map((part, index) => (isSamePart(after[index], part) ? now : after)[index])
  const addedThere = now.slice(before.length)
  const addedHere = after
    .slice(before.length)
    // An earlier try may have added it already, and only its answer was lost.
    .filter(part => !addedThere.some(it => isSamePart(it, part)))
  const parts = [...kept, ...addedThere, ...addedHere] as Item[]
  return isSound(parts) ? parts : after
}
