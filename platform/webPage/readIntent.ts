/**
 * Pages for Android write the address of an app as "intent://pay#Intent;scheme=bank;...;end", some as
 * "intent:bank://pay#Intent;...;end", with a page or the app's name in the store for those who lack it.
 * The phone itself opens plain addresses only.
 */
export function readIntent(address: string): { app: string; page?: string; store?: string } {
  const [, place, fields = ''] = /^intent:(.*)#Intent;(.*)$/.exec(address) ?? []
  if (place === undefined) return { app: address }
  const found = new URLSearchParams(fields.replaceAll(';', '&'))
  const scheme = found.get('scheme')
  const page = found.get('S.browser_fallback_url') ?? ''
  const name = found.get('package')
  return {
    app: scheme ? `${scheme}:${place}` : place,
    page: /^https?:/.test(page) ? page : undefined,
    store: name ? `market://details?id=${encodeURIComponent(name)}` : undefined,
  }
}
