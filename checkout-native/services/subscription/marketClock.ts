/** The markets by their whole hours from UTC, all year round */
const marketsByOffset: Record<string, string> = {
  '-7': 'CA US WO',
  '-6': 'CR GT HN MX SV',
  '-5': 'CO',
  '-4': 'VE',
  '-3': 'AR BR',
  '0': 'GB IE IS PT',
  '1': 'AT BE CH CZ DE DK ES EU FR GI HU IT LU NL NO PL SE SK',
  '2': 'FI IL RO TR UA ZA',
  '3': 'RU',
  '5': 'PF',
  '7': 'ID TH VN',
  '8': 'BN CN HK MO MY PH SG TW',
  '9': 'JP KR',
  '10': 'AU',
  '11': 'NC',
  '12': 'FJ NZ',
}

export const MARKET_UTC_OFFSETS: Record<string, number> = Object.fromEntries(
  Object.entries(marketsByOffset).flatMap(([offset, markets]) =>
    markets.split(' ').map(market => [market, Number(offset)]),
  ),
)

/*
 * Below, a date's UTC fields say what the clock of the market shows. So the zone of the phone, and
 * its summer time, have no part in what is reckoned with them.
 */

/** What the market's clock shows when the phone's says noon today */
export function getNoonDate(market: string): Date {
  const noon = new Date()
  noon.setHours(12, 0, 0, 0)
  noon.setUTCHours(noon.getUTCHours() + (MARKET_UTC_OFFSETS[market] ?? 0))
  return noon
}

/** The 30th of February is the 1st or 2nd of March. */
export const withDay = (date: Date, day: number) => new Date(new Date(date).setUTCDate(day))

export const addDays = (date: Date, days: number) => withDay(date, date.getUTCDate() + days)

/** One month after the 31st of January is the 2nd or 3rd of March. */
export const addMonth = (date: Date) => new Date(new Date(date).setUTCMonth(date.getUTCMonth() + 1))

export const getLastDayOfMonth = (date: Date): number =>
  withDay(addMonth(withDay(date, 1)), 0).getUTCDate()

/** One month after the 31st of January is the last of February. */
export function addMonthWithin(date: Date): Date {
  const next = addMonth(withDay(date, 1))
  return withDay(next, Math.min(date.getUTCDate(), getLastDayOfMonth(next)))
}
