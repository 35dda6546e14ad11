/** The first two sentences of the third slide stand on lines of their own, without full stops. */
export function slideLines(description: string | null | undefined, index: number) {
  if (index !== 2) return [description]
  return (description ?? '').split('.').slice(0, 2)
}
