/*
 * Paints the facial device, its treatment heads and the body devices as SVG strings, in
 * coordinates of their own that callers move and scale. The colours that differ sit in tables and
 * the shapes are shared, so another head or body line is one more entry there. `glisane` puts a
 * `treatmentHead` on its handle unless it is seen from the back or has its head off. Gradients are
 * asked of the pen that is passed in, and later shapes cover earlier ones.
 */
import type { Pen } from './pen.ts'

const pearl = ['#D9D5E4', '#FFFFFF@28', '#FBFAFD@55', '#C3BED4']

/** The treatment heads of the facial device. */
export const heads = {
  gentle: { rim: '#C7D6EA', face: ['#FFFFFF', '#D9F4FB', '#99D6EA'], bumps: '#69B3E7' },
  normal: { rim: '#99D6EA', face: ['#EAF7FC', '#99D6EA', '#69B3E7'], bumps: '#FFFFFF' },
  firm: { rim: '#B0B2C9', face: ['#E4E5EE', '#B9A2EC', '#7D5BD0'], bumps: '#FFFFFF' },
  accent: { rim: '#DFC8BC', face: ['#FDE7F5', '#F2A6D6', '#BB29BB'], bumps: '#FFFFFF' },
}
export type Head = keyof typeof heads

/** A head from the front, its middle at 0, its radius 46. */
export function treatmentHead(pen: Pen, head: Head) {
  const { rim, face, bumps } = heads[head]
  // The counts grow with the radius to keep the gaps even: 2π * 11 / 6 is about 11.5, 2π * 31 / 18
  // about 10.8.
  const rings = [
    { radius: 11, count: 6 },
    { radius: 21, count: 12 },
    { radius: 31, count: 18 },
  ]
  const dots = rings.flatMap(({ radius, count }) =>
    Array.from({ length: count }, (_, index) => {
      const angle = (2 * Math.PI * index) / count
      // A line of no length with round caps shows as a dot as wide as the stroke, 4.6; without
      // `stroke-linecap` nothing would appear. The first dot of the inner ring is `M11.0 0.0h0`.
      return `M${(radius * Math.cos(angle)).toFixed(1)} ${(radius * Math.sin(angle)).toFixed(1)}h0`
    }),
  )
  return `
<circle r="46" fill="${pen.slant('#FFFFFF', rim, '#FFFFFF', rim)}"/>
<circle r="39" fill="${pen.slant(...face)}"/>
<path d="M0 0h0${dots.join('')}" stroke="${bumps}" stroke-width="4.6" stroke-linecap="round" opacity=".75"/>
<path d="M-31 -10A33 33 0 0 1 -4 -32" fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".7"/>`
}

const glisaneHandle =
  'M38 84C40 108 33 130 29 164C25 214 31 268 37 296C42 314 78 314 83 296C89 268 95 214 91 164C87 130 80 108 82 84Z'

/**
 * The Glisane facial device, upright, 120 by 312; from the back it shows its smooth dome. With its
 * head off one sees where that belongs.
 */
export function glisane(pen: Pen, head: Head | 'back' | 'off') {
  // Functions, so that only the top in use asks the pen for its colours.
  const top = {
    back: () => `<circle cx="60" cy="50" r="46" fill="${pen.round('#FFFFFF', '#F6F4FA@45', '#C9C4DA')}"/>
<circle cx="60" cy="50" r="25" fill="none" stroke="${pen.slant('#99D6EA', '#7123D9')}" stroke-width="3" opacity=".8"/>`,
    off: () => `<ellipse cx="60" cy="85" rx="22" ry="7" fill="${pen.across('#8F8AA6', '#D9D5E4')}"/>
<rect x="48" y="66" width="24" height="20" rx="5" fill="${pen.across('#8C95A3', '#FFFFFF@35', '#7D8796')}"/>`,
  }
  // The top comes last because it overlaps the handle: a head reaches down to 50 + 46 = 96, while
  // the handle starts at 84. The button's height of 208 is repeated by the pictures that draw
  // rings around it.
  return `
<path d="${glisaneHandle}" fill="${pen.across(...pearl)}"/>
<path d="M36 110C50 117 70 117 84 110L85 116C70 123 50 123 35 116Z" fill="${pen.across('#99D6EA', '#B48AF0', '#7123D9')}"/>
<rect x="50" y="146" width="20" height="40" rx="10" fill="${pen.down('#3A3550', '#5C5480')}"/>
<circle cx="60" cy="157" r="3" fill="#99D6EA"/>
<circle cx="60" cy="208" r="9" fill="${pen.slant('#FFFFFF', '#DAD6E6')}" stroke="#C9C4DA"/>
<path d="M42 132C37 170 37 240 44 286" fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".8"/>
${head === 'back' || head === 'off' ? top[head]() : `<g transform="translate(60 50)">${treatmentHead(pen, head)}</g>`}`
}

/** The body devices, which markets sell under three names. */
const bodyLines = {
  corvessa: { body: ['#B9C6D4', '#F4F9FE@30', '#E3EAF1@58', '#98A4AE'], accent: '#647692' },
  tandrel: { body: ['#C9BFCD', '#FBF9FC@30', '#EDE6EF@58', '#ADA4AE'], accent: '#726477' },
  ferrow: { body: ['#B1C0BC', '#F7FAF6@30', '#E2EAE2@58', '#8EA994'], accent: '#557363' },
}
export type BodyLine = keyof typeof bodyLines

/** A body device, upright, 140 by 320: four rolling plates in a broad head, or its smooth back. */
export function bodyDevice(pen: Pen, line: BodyLine, side: 'front' | 'back' = 'front') {
  const { body, accent } = bodyLines[line]
  const metal = pen.across('#8C95A3', '#FFFFFF@35', '#D5DAE1@60', '#7D8796')
  // Two columns, 34 to 64 and 76 to 106, which leave the same 34 free at either edge of the 140.
  const plates = [
    [34, 22],
    [76, 22],
    [34, 64],
    [76, 64],
  ]
    .map(([x, y]) => `<rect x="${x}" y="${y}" width="30" height="34" rx="15" fill="${metal}"/>`)
    .join('')
  const top =
    side === 'front'
      ? `<rect x="22" y="12" width="96" height="96" rx="34" fill="${accent}" opacity=".22"/>${plates}`
      : `<rect x="32" y="22" width="76" height="76" rx="28" fill="none" stroke="${accent}" stroke-width="3" opacity=".6"/>`
  // The head reuses the second and fourth colour of `body`, so each line needs all four. The
  // button spans 168 to 220; its middle, 194, is the height that callers ring.
  return `
<path d="M48 112C50 130 44 150 42 176C38 224 44 276 50 304C55 322 85 322 90 304C96 276 102 224 98 176C96 150 90 130 92 112Z" fill="${pen.across(...body)}"/>
<rect x="8" width="124" height="120" rx="46" fill="${pen.slant('#FFFFFF', body[1] ?? '', body[3] ?? '')}"/>
${top}
<path d="M46 134C60 141 80 141 94 134L95 141C80 148 60 148 45 141Z" fill="${accent}"/>
<rect x="61" y="168" width="18" height="52" rx="9" fill="${accent}"/>
<path d="M70 178v12M70 198v12" stroke="#FFF" stroke-width="3" stroke-linecap="round" opacity=".85"/>
<path d="M53 158C48 200 50 250 57 296" fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".7"/>`
}
