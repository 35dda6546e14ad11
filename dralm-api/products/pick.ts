/**
 * Copies the named fields into a new object; a field the source lacks becomes undefined.
 */
export function pick<Source extends object, Key extends keyof Source>(
  source: Source,
  keys: readonly Key[],
) {
  return Object.fromEntries(keys.map(key => [key, source[key]])) as Pick<Source, Key>
}
