/**
 * What follows the country and the two check digits, for each country: n is a digit, a a letter, c
 * either of them.
 */
const nationalForms: Record<string, string> = {
  AD: '8n 12c',
  AE: '3n 16n',
  AL: '8n 16c',
  AT: '16n',
  AZ: '4c 20n',
  BA: '16n',
  BE: '12n',
  BG: '4a 6n 8c',
  BH: '4a 14c',
  BR: '23n 1a 1c',
  CH: '5n 12c',
  CR: '17n',
  CY: '8n 16c',
  CZ: '20n',
  DE: '18n',
  DK: '14n',
  DO: '4a 20n',
  EE: '16n',
  ES: '20n',
  FI: '14n',
  FO: '14n',
  FR: '10n 11c 2n',
  GB: '4a 14n',
  GE: '2c 16n',
  GI: '4a 15c',
  GL: '14n',
  GR: '7n 16c',
  GT: '4c 20c',
  HR: '17n',
  HU: '24n',
  IE: '4c 14n',
  IL: '19n',
  IS: '22n',
  IT: '1a 10n 12c',
  KW: '4a 22c',
  KZ: '3n 13c',
  LB: '4n 20c',
  LI: '5n 12c',
  LT: '16n',
  LU: '3n 13c',
  LV: '4a 13c',
  MC: '10n 11c 2n',
  MD: '2c 18n',
  ME: '18n',
  MK: '3n 10c 2n',
  MR: '23n',
  MT: '4a 5n 18c',
  MU: '4a 19n 3a',
  NL: '4a 10n',
  NO: '11n',
  PK: '4c 16n',
  PL: '24n',
  PS: '4c 21n',
  PT: '21n',
  RO: '4a 16c',
  RS: '18n',
  SA: '2n 18c',
  SE: '20n',
  SI: '15n',
  SK: '20n',
  SM: '1a 10n 12c',
  TN: '20n',
  TR: '5n 17c',
  VG: '4c 16n',
}

const characters: Record<string, string> = { n: '\\d', a: '[A-Z]', c: '[A-Z\\d]' }

/** The form of a country as a pattern, such as "4a 14n" */
const patternOf = (form: string) =>
  new RegExp(
    `^[A-Z]{2}\\d{2}${form.replace(/(\d+)(\w) ?/g, (_, count, kind) => `${characters[kind]}{${count}}`)}$`,
  )

/** Whether a text is the number of a bank account, written with blanks or without. */
export function isValidIban(text: string): boolean {
  const iban = text.toUpperCase().replace(/\s/g, '')
  const country = iban.slice(0, 2)
  const form = Object.hasOwn(nationalForms, country) && nationalForms[country]
  if (!form || !patternOf(form).test(iban)) return false
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, letter =>
    String(Number.parseInt(letter, 36)),
  )
  // The whole number is too long for JavaScript.
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1
}
