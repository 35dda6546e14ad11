import { settings } from '@qv/services/settings'

/** Types with a picture of their own, named after their number */
const ownLogos = [
  ...[0, 1, 3, 7, 9, 13, 15, 16, 17, 19, 20, 21, 22, 23, 24, 54, 98, 102, 103, 104, 105, 106, 107],
  ...[109, 110, 113, 114, 115, 119, 122, 123, 125, 126, 127, 128, 132, 133, 134],
]

const otherLogos: Record<number, string> = {
  2: 'CC-2-1.png',
  5: 'CC-25.png',
  8: 'CC-25.png',
  25: 'CC-25.png',
  26: 'CC-25.png',
  27: 'CC-25.png',
  28: 'CC-25.png',
  29: 'CC-25.png',
  121: 'CC-127.png',
  129: 'CC-129-1.png',
}

/** The address of a payment type's logo; some have none. */
export function imageUrlOf(paymentTypeId: number): string | undefined {
  const file = ownLogos.includes(paymentTypeId)
    ? `CC-${paymentTypeId}.png`
    : otherLogos[paymentTypeId]
  return file && `${settings.paymentLogos}/${file}`
}
