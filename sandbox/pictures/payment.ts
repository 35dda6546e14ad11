import type { Drawing } from './pen.ts'

/** What stands on the logo of each payment type, by its file, and in which colour */
const logos = `
0 VISA 1A3C8C | 1 mastercard C8102E | 2-1 DISCOVER E5661A | 3 AMEX 1F6FB5 | 7 PROV 0B4F8A
9 Diners 31517A | 13 CARD 5F5F5F | 15 ISRA 0F5DA8 | 16 ARGE 2E7D4F | 17 LCAB 0060A9
19 TARJ C4572E | 20 TARS A13D63 | 21 JCB 0E6B3A | 22 UnionPay 0A6E78 | 23 Alipay 1677D2
24 IDEA C2186B | 25 BANK 4A4A4A | 54 SEPA 10298E | 98 CEDN 2B2B6B | 102 PWEB 3A6B8C | 103 DBS C62828
104 UOB 0B3B8C | 105 MBB B8860B | 106 PBB B71C1C | 107 KBank 1B7A43 | 109 BDO 0A3D91
110 Diners 31517A | 113 APVN 1565C0 | 114 KLIK 00639C | 115 CIMB 8E1B1B | 119 PayPal 1B3F94
122 HSBC B3191E | 123 BCA 0B57A4 | 125 CENC 2C5AA0 | 126 CARD 5F5F5F | 127 CITI 0C5C9E
128 IDMIR 2F7D32 | 129-1 AMIN 8A5A00 | 132 CB 16548A | 133 2C2P 1C3E73 | 134 SIMV 6A1B9A
klarna Klarna 9C4A63`

const byFile = new Map(
  logos
    .trim()
    .split(/\s*[|\n]\s*/)
    .map(row => {
      const [file = '', label = '', colour = ''] = row.split(' ')
      return [file === 'klarna' ? 'cc-klarna.png' : `CC-${file}.png`, { label, colour }]
    }),
)

/** A payment type as it stands on receipts: its name on a little card */
export function paymentLogo(file: string): Drawing | undefined {
  const logo = byFile.get(file)
  if (!logo) return undefined
  const { label, colour } = logo
  const size = Math.min(23, 108 / label.length)
  return {
    width: 96,
    height: 60,
    draw: () => `<rect x="1" y="1" width="94" height="58" rx="7" fill="#FFFFFF" stroke="#D5D5D5"
      stroke-width="2"/><text x="48" y="${30 + size * 0.35}" text-anchor="middle" fill="#${colour}"
      font-family="Inter, Helvetica, Arial, sans-serif" font-weight="700" font-size="${size}"
      >${label}</text>`,
  }
}

/** A pin for a map, as "1|008AB0|FFFFFF" describes it: what stands on it, its colour, and the text's */
export function mapPin(description: string): Drawing | undefined {
  const [, label, fill, colour] = /^(\w{1,2})\|([\dA-F]{6})\|([\dA-F]{6})$/i.exec(description) ?? []
  if (!label) return undefined
  return {
    width: 21,
    height: 34,
    draw: () => `<path d="M10.5 33C9 22 1 18 1 10.5a9.5 9.5 0 0 1 19 0C20 18 12 22 10.5 33Z"
      fill="#${fill}" stroke="#252525" stroke-width=".8"/><text x="10.5" y="14.5" text-anchor="middle"
      fill="#${colour}" font-family="Inter, Arial, sans-serif" font-weight="700" font-size="11">${label}</text>`,
  }
}
