/** The page, counted from 0, that a row of pages shows at this offset. */
export function pageAt(offset: number, pageWidth: number, count: number): number {
  if (pageWidth <= 0 || count <= 0) return 0
  return Math.min(Math.max(Math.round(offset / pageWidth), 0), count - 1)
}
