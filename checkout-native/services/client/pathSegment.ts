/**
 * A value as one segment of a path. Nothing, or dots alone, would lead to another path, and no
 * encoding helps against that.
 */
export function pathSegment(value: string | number): string {
  const text = String(value)
  if (/^\.{0,2}$/.test(text)) throw new TypeError('A value cannot stand in the path of a request')
  return encodeURIComponent(text)
}
