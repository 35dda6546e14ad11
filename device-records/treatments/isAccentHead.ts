/** The first two of a head's four digits tell its kind. */
export const isAccentHead = (headId: string | undefined) => headId?.startsWith('11') ?? false
