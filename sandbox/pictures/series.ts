import type { Drawing } from './pen.ts'

/** One drawing for each name, under the prefix and that name: `zone-neck`. */
export const series = <Prefix extends string, Name extends string>(
  prefix: Prefix,
  names: readonly Name[],
  draw: (name: Name) => Drawing,
) =>
  Object.fromEntries(names.map(name => [`${prefix}-${name}`, draw(name)])) as Record<
    `${Prefix}-${Name}`,
    Drawing
  >

export const keysOf = <Key extends string>(table: Record<Key, unknown>) =>
  Object.keys(table) as Key[]
