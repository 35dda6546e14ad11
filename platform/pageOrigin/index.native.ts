/** A phone has no page. */
export const pageOrigin = (): string | undefined => undefined
