/** Puts each value where its name stands in braces. */
export const fillAddress = (address: string, values: Record<string, string> = {}): string =>
  Object.entries(values).reduce(
    (filled, [name, value]) => filled.replace(`{${name}}`, () => encodeURIComponent(value)),
    address,
  )
