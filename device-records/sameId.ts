/** Ids come in either letter case. */
export const sameId = (one: string | undefined, other: string | undefined) =>
  one?.toLowerCase() === other?.toLowerCase()
