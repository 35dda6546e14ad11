/** "$1,200,000.00", whatever the market and the language */
export const formatMoney = (amount: number) =>
  amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' })

/** "1,200,000.5"; the decimals stay as they are. */
export function thousandsSeparators(value: number) {
  const [whole = '', ...decimals] = String(value).split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...decimals].join('.')
}
