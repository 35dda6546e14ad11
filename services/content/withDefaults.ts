/** A page with built-in texts where its editors have written none. */
export function withDefaults<Page extends object, Texts extends { [Name in keyof Page]?: string }>(
  page: Page,
  defaults: Texts,
): Page & Texts {
  const written = Object.entries(page).filter(([, value]) => value !== '' && value !== undefined)
  return Object.assign({}, defaults, Object.fromEntries(written) as Page)
}
