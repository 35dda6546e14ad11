/** Whether a number can be that of a card: its last digit says so. */
export function isCardNumber(number: string): boolean {
  if (!/^\d{12,19}$/.test(number)) return false
  const digits = [...number].reverse().map(Number)
  const sum = digits.reduce((total, digit, index) => {
    const value = index % 2 ? digit * 2 : digit
    return total + (value > 9 ? value - 9 : value)
  }, 0)
  return sum % 10 === 0
}

/** Whether a text can be the international number of a bank account. */
export function isAccountNumber(text: string): boolean {
  const iban = text.replace(/\s/g, '')
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,27}$/.test(iban)) return false
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, letter =>
    String(Number.parseInt(letter, 36)),
  )
  return BigInt(digits) % 97n === 1n
}

/** Whether a card can still be used; "26" is 2026. */
export function isInFuture(month: unknown, year: unknown): boolean {
  if (!/^(0[1-9]|1[0-2])$/.test(String(month)) || !/^\d\d$/.test(String(year))) return false
  const now = new Date()
  return Number(year) * 12 + Number(month) > (now.getFullYear() % 100) * 12 + now.getMonth()
}
