/** Cookies that go with one request alone */
export const cookieHeaders = (cookies: Record<string, string>): Record<string, string> => ({
  Cookie: Object.entries(cookies)
    .map(([name, value]) => `${name}=${value}`)
    .join('; '),
})
