/**
 * Pages for Android write the address of an app as "intent://pay#Intent;scheme=bank;...;end", with a
 * page for those who lack the app. The phone itself opens plain addresses only.
 */
export function readIntent(address: string): { app: string; page?: string } {
  const [, place, fields = ''] = /^intent:(.*)#Intent;(.*)$/.exec(address) ?? []
  if (place === undefined) return { app: address }
  const found = new URLSearchParams(fields.replaceAll(';', '&'))
  const page = found.get('S.browser_fallback_url') ?? ''
  return { app: `${found.get('scheme')}:${place}`, page: /^https?:/.test(page) ? page : undefined }
}
