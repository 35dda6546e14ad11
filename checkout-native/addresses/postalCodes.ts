/** What a postal code looks like, and how many characters it takes */
const postalCodes: Record<string, [pattern: RegExp, maxLength: number]> = {
  AR: [/^([A-Z]\d{4}[A-Z]{3}|\d{4})$/i, 8],
  AT: [/^\d{4}$/, 4],
  AU: [/^\d{4}$/, 4],
  BE: [/^\d{4}$/, 4],
  BN: [/^[A-Z]{2}\d{4}$/i, 6],
  CA: [/^[A-Z]\d[A-Z] \d[A-Z]\d$/i, 7],
  CH: [/^\d{4}$/, 4],
  CL: [/^\d{7}$/, 7],
  CO: [/^\d{5}$/, 5],
  CZ: [/^\d{5}$/, 5],
  DE: [/^\d{5}$/, 5],
  DK: [/^\d{4}$/, 4],
  ES: [/^(?!5100[0-5]|5[12]07[01]|5[12]081|5200[0-6])\d{5}$/, 5],
  FI: [/^\d{5}$/, 5],
  FR: [/^([0-8]\d{4}|9[0-69]\d{3})$/, 5],
  GB: [/^[A-Z]{1,2}\d[A-Z\d]?\s?\d[A-Z]{2}$/i, 8],
  HU: [/^\d{4}$/, 4],
  ID: [/^\d{5}$/, 5],
  IE: [/^\d{5}$/, 5],
  IL: [/^\d{5}$/, 5],
  IS: [/^\d{3}$/, 3],
  IT: [/^\d{5}$/, 5],
  JP: [/^\d{3}-\d{4}$/, 8],
  KR: [/^\d{5}$/, 5],
  LU: [/^\d{4}$/, 4],
  MX: [/^\d{5}$/, 5],
  MY: [/^\d{5}$/, 5],
  NC: [/^\d{5}$/, 5],
  NL: [/^\d{4}[A-Z]{2}$/i, 6],
  NO: [/^\d{4}$/, 4],
  NZ: [/^\d{4}$/, 4],
  PE: [/^\d{5}$/, 5],
  PF: [/^987\d{2}$/, 5],
  PH: [/^\d{4}$/, 4],
  PL: [/^\d{2}-?\d{3}$/, 6],
  PT: [/^\d{7}$/, 7],
  RO: [/^\d{6}$/, 6],
  RU: [/^\d{6}$/, 6],
  SE: [/^\d{5}$/, 5],
  SG: [/^\d{6}$/, 6],
  SK: [/^\d{5}$/, 5],
  TH: [/^\d{5}$/, 5],
  TR: [/^\d{5}$/, 5],
  UA: [/^\d{5}$/, 5],
  US: [/^\d{5}(-\d{4})?$/, 10],
  ZA: [/^\d{4}$/, 4],
}

/**
 * Reads one place of each market's pair, 0 for the pattern and 1 for the length, so both exports
 * have the same markets as the table.
 */
const columnOf = <Column extends 0 | 1>(column: Column) =>
  Object.fromEntries(
    Object.entries(postalCodes).map(([market, rule]) => [market, rule[column]]),
  ) as Record<string, (typeof postalCodes)[string][Column]>

export const postalCodePatterns = columnOf(0)
export const postalCodeMaxLengths = columnOf(1)

const dashes = /[\u2010-\u2015\u2212\u2500\u30fc]/g

/** A postal code in plain letters, digits and signs, once it is whole: keyboards write it with others. */
export function plainPostalCode(text: string, market: string): string {
  // NFKC comes first: it makes full-width digits plain and turns the half-width "ｰ" into "ー",
  // which the dashes then cover. So "１００ー０００１" becomes "100-0001".
  const plain = text.normalize('NFKC').replace(dashes, '-').trim()
  // Text that does not match yet goes back untouched, as "１００ー" does for JP, and so does any text
  // for a market without a pattern.
  return postalCodePatterns[market]?.test(plain) ? plain : text
}
