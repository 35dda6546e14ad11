/** No page may set the header for cookies, so the sandbox takes each as a header of its own. */
export const cookieHeaders = (cookies: Record<string, string>): Record<string, string> => cookies
