/** The text of a tick. Odd numbers keep their decimals: "2k", but "3.0k". */
export function numberAbbreviationFormatter(value: number) {
  const size = Math.abs(value)
  if (size > 999_999) return shorten(value / 1_000_000, 2, 'm')
  if (size > 999) return shorten(value / 1000, 1, 'k')
  // Parts of a step may have endless decimals.
  return size > 1 ? value.toFixed(1) : String(Number(value.toPrecision(3)))
}

const shorten = (value: number, decimals: number, unit: string) =>
  (value === 1 || value % 2 === 0 ? value : value.toFixed(decimals)) + unit

/** What a bar of full length stands for, and the ticks; `step` is their distance where it is fixed. */
export function getXAxisValues(
  items: { value: number }[],
  step?: number,
  ticks = 4,
  multiplier = 1,
): { maxValue: number; values: number[] } {
  const maxValue = Math.max(...items.map(({ value }) => value)) * multiplier
  if (!(maxValue > 0)) return { maxValue: 1, values: [1] }
  const distance = step || maxValue / ticks
  return {
    maxValue,
    values: Array.from({ length: ticks }, (_, index) => distance * (index + 1)),
  }
}
