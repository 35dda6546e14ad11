/** What speaks for a candidate, and how strongly. Whoever is not named gets nothing. */
export type Row<Candidate extends string> = { [Name in Candidate]?: number }

/** By question or feature, then by its answer */
export type Weights<Candidate extends string> = Partial<
  Record<string, Partial<Record<string, Row<Candidate>>>>
>

/** The heaviest first; among equals, the one that is named first. */
export function rankByWeight<Candidate extends string>(
  candidates: readonly Candidate[],
  rows: (Row<Candidate> | undefined)[],
): Candidate[] {
  const weigh = (candidate: Candidate) =>
    rows.reduce((sum, row) => sum + (row?.[candidate] ?? 0), 0)
  return candidates
    .map(candidate => ({ candidate, weight: weigh(candidate) }))
    .sort((one, other) => other.weight - one.weight)
    .map(({ candidate }) => candidate)
}
