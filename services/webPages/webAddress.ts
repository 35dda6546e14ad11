/** The address of a web page; nothing for other kinds, which could start any app on the phone. */
export function parseWebAddress(text: unknown): URL | undefined {
  try {
    const address = new URL(String(text))
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {}
}

/** Whether the address lies on the site of one of these pages. */
export const isOnSiteOf = (address: URL, pages: readonly unknown[]) =>
  pages.some(page => parseWebAddress(page)?.origin === address.origin)
