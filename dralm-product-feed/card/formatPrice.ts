type Format = {
  /** Upper-case country code */
  market?: string
  /** The currency's symbol */
  currencyVal?: string
}

const withPoints = ['CL', 'AR', 'CO']
const withoutDecimals = ['JP', 'CL']
const withDecimalComma = ['AR', 'CO']

function separate(whole: string, decimals: string, market: string) {
  const groups = whole.replace(/\B(?=(\d{3})+$)/g, withPoints.includes(market) ? '.' : ',')
  return decimals ? `${groups}${withDecimalComma.includes(market) ? ',' : '.'}${decimals}` : groups
}

/** A price as people of a market write it. A missing one counts as 0. */
export function formatPrice(
  amount: number | string | null | undefined,
  { market = '', currencyVal = '$' }: Format = {},
) {
  // Moving the point in the text keeps the half of 1.005, which a multiplication loses.
  const cents = String(Math.round(Number(`${amount || 0}e2`)) || 0).padStart(3, '0')
  const decimals = withoutDecimals.includes(market) ? '' : cents.slice(-2)
  const blank = market === 'VN' ? ' ' : ''
  return `${currencyVal}${blank}${separate(cents.slice(0, -2), decimals, market)}`
}

/** Points with the separators of the prices beside them, and with no more decimals than they have */
export function formatPoints(points: number | string | null | undefined, market = '') {
  const [whole = '', decimals = ''] = String(points ?? '').split('.')
  return separate(whole, decimals, market)
}
