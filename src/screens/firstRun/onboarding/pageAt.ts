/** The page, counted from 1, that a carousel shows at this offset. */
export function pageAt(offset: number, contentWidth: number, pageCount: number): number {
  if (contentWidth <= 0 || pageCount <= 0) return 1
  const page = Math.round(offset / (contentWidth / pageCount)) + 1
  return Math.min(Math.max(page, 1), pageCount)
}
