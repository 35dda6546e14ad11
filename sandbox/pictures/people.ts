/*
 * Draws a woman's head in profile and a hand that holds something, both as plain SVG markup in
 * fixed coordinates, so a caller sizes, turns and places the result itself. Colours come in as a
 * set of tones, and the gradients made from them are registered with the caller's pen, which
 * answers with `url(#…)` references. The markup is therefore of use only in the drawing whose pen
 * was passed in. In both figures the later shapes cover the earlier ones, so the order of the
 * elements is part of the picture.
 */
import type { Pen } from './pen.ts'

export type Skin = { light: string; base: string; shade: string; line: string; lips: string }

/**
 * `satisfies` checks each entry and still keeps the four names as literal keys, on which `sitter`
 * relies when it takes a `keyof typeof skins`.
 */
export const skins = {
  fair: { light: '#FDE8DC', base: '#F6D2BF', shade: '#E0A78F', line: '#B3705C', lips: '#D4776F' },
  golden: { light: '#F6D3B0', base: '#E8B78E', shade: '#C88A63', line: '#8F5638', lips: '#C2665A' },
  brown: { light: '#D9A27C', base: '#BD8059', shade: '#935A3C', line: '#5E3524', lips: '#A24E48' },
  deep: { light: '#A66F51', base: '#84523A', shade: '#5C3526', line: '#351D15', lips: '#8E4340' },
} satisfies Record<string, Skin>

/**
 * Three tones that run from the upper left of the hair to its lower right; `dark` also draws the
 * strands, and `base` the eyebrow.
 */
type Hair = { light: string; base: string; dark: string }

export const hairs = {
  black: { light: '#55484C', base: '#2C2427', dark: '#171214' },
  brown: { light: '#9A6A4C', base: '#633F2E', dark: '#3C251C' },
  copper: { light: '#D08A5A', base: '#A05A38', dark: '#6C3822' },
  silver: { light: '#F1EEF0', base: '#CFC9D0', dark: '#A39CA8' },
} satisfies Record<string, Hair>

/**
 * Skin and hair combine freely. Without a style, `profile` puts the hair up in a bun. A new entry
 * in `styles` can be chosen here at once, but needs all three of its paths.
 */
export type Look = { skin: Skin; hair: Hair; style?: keyof typeof styles }

/**
 * Circles as path data, so that they can join other outlines in one `d`. Each starts at its
 * leftmost point and consists of two half arcs, because an arc that ends where it began draws
 * nothing: [290, 60, 52] becomes M238 60, an arc 104 to the right and one 104 back.
 */
const circles = (...places: [x: number, y: number, radius: number][]) =>
  places
    .map(([x, y, r]) => `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`)
    .join('')

/** How the hair is worn: what lies behind the head, what over it, and a few drawn strands. */
const styles = {
  bun: {
    behind: 'M262 -30C300 -66 352 -44 356 2C360 46 322 72 286 58C250 44 236 -4 262 -30Z',
    over: 'M104 8C120 -50 190 -84 248 -54C300 -26 312 50 292 120C284 160 272 210 250 236C246 200 240 186 222 178C232 150 230 112 206 108C188 106 186 128 182 146C176 128 174 100 164 78C150 50 122 42 104 8Z',
    strands:
      'M118 4C160 10 214 16 262 -4M128 24C170 46 226 50 276 22M164 74C200 84 250 76 284 52M228 174C248 160 268 130 282 96M300 -34C324 -34 338 -12 334 10',
  },
  bob: {
    behind: 'M200 100H292V262C270 276 230 276 200 262Z',
    over: 'M104 8C112 -52 184 -86 246 -58C300 -32 314 44 306 130C302 186 304 226 296 262C262 284 214 282 176 262C190 222 196 180 186 140C180 108 172 92 160 74C146 50 118 42 104 8Z',
    strands:
      'M128 -8C186 0 236 50 246 130C250 180 250 220 240 262M170 -30C236 -14 274 50 282 140M176 70C206 110 216 190 206 262',
  },
  curls: {
    behind: circles([290, 60, 52], [300, 130, 46], [278, 190, 40]),
    over: `${circles([132, -18, 34], [176, -52, 42], [232, -60, 46], [284, -28, 46], [304, 34, 44], [296, 96, 42], [270, 150, 38], [200, 30, 52], [250, 60, 60], [160, 30, 34])}M150 -20H290V150H236C232 116 220 106 206 108C190 108 188 126 182 140C178 116 174 90 164 62Z`,
    strands:
      'M130 -20a16 16 0 0 1 26 -10M176 -52a18 18 0 0 1 30 -8M226 -30a18 18 0 0 1 32 -4M190 14a16 16 0 0 1 28 -6M246 40a18 18 0 0 1 32 0M262 100a16 16 0 0 1 26 6M206 64a14 14 0 0 1 24 0',
  },
}

/**
 * A woman's head and shoulders from the side, looking to the left with closed eyes. From the nose
 * (x 8) to the bun (x 350), from the hair (y -75) past the chin (y 305) to the shoulders (y 560).
 */
export function profile(pen: Pen, { skin, hair, style = 'bun' }: Look) {
  const { behind, over, strands } = styles[style]
  // One reference serves the hair behind and over the head. The gradient spans the box of each
  // path by itself, so both run through all three tones.
  const colour = pen.slant(hair.light, hair.base, hair.dark)
  const face =
    'M112 2C82 14 62 42 57 74C55 90 63 101 63 112C61 128 44 150 25 174C17 185 21 196 33 197C41 198 47 201 46 207C45 213 38 218 34 225C32 232 39 235 47 236C39 239 36 246 40 252C44 259 53 260 52 268C48 276 42 284 46 296C51 311 74 317 98 311C134 302 166 284 182 250C190 230 194 204 200 180L236 120L200 -20Z'
  // Reaches up to y 96, far behind the face, so that no gap opens at the jaw. The box of this path
  // is thus 504 high, and the shade at 30 to 40 percent falls at about y 247 to 298, near the jaw.
  const neck = `M122 296C136 330 134 372 118 408C98 436 40 446 -10 470C-40 486 -60 530 -66 600L420 600C416 520 380 470 330 446C284 426 262 404 256 360L262 96L190 96L160 262Z`
  // From back to front: the face hides the top of the neck, and the hair comes after the ear to
  // cover its edge. The features stand at fixed coordinates and don't follow if the outline of the
  // face is changed.
  return `
<path d="${behind}" fill="${colour}"/>
<path d="${neck}" fill="${pen.down(skin.base, `${skin.shade}@30`, `${skin.shade}@40`, `${skin.base}@66`, skin.light)}"/>
<path d="M128 408C150 426 176 436 204 440" fill="none" stroke="${skin.shade}" stroke-width="3" stroke-linecap="round" opacity=".5"/>
<path d="${face}" fill="${pen.slant(skin.light, skin.base, skin.base, skin.shade)}"/>
<ellipse cx="112" cy="196" rx="52" ry="42" fill="${pen.round(`${skin.lips}/0.35`, `${skin.lips}/0`)}"/>
<path d="M72 128C80 138 98 140 112 130" fill="none" stroke="${skin.line}" stroke-width="3.5" stroke-linecap="round"/>
<path d="M73 130L64 137M79 134L72 143M87 137L82 147" fill="none" stroke="${skin.line}" stroke-width="2.2" stroke-linecap="round"/>
<path d="M66 97C80 84 102 82 122 92C104 88 84 90 68 101Z" fill="${hair.base}" opacity=".85"/>
<path d="M46 197C52 194 53 184 47 179" fill="none" stroke="${skin.shade}" stroke-width="2.5" stroke-linecap="round"/>
<path d="M32 225C30 232 38 235 46 236C56 236 64 236 70 237C62 229 48 220 38 219C35 221 33 223 32 225Z" fill="${skin.lips}"/>
<path d="M46 236C38 239 35 246 39 252C50 254 62 246 70 237Z" fill="${skin.lips}" opacity=".8"/>
<path d="M196 118C216 110 228 128 222 148C216 168 204 180 194 174C186 168 190 130 196 118Z" fill="${pen.across(skin.base, skin.shade)}"/>
<path d="${over}" fill="${colour}"/>
<path d="${strands}" fill="none" stroke="${hair.dark}" stroke-width="2.5" stroke-linecap="round" opacity=".35"/>`
}

/**
 * A hand around an upright handle of about 60 by 200 that stands at x 60: the fingers lie on its
 * front (x 20 to 130, y 140 to 260), the arm leaves to the lower right. Turned over, it is lit from
 * its other side.
 */
export function holdingHand(pen: Pen, { light, base, shade }: Skin, turnedOver = false) {
  // The light has to come from above after the caller has turned the hand. `bodyTreatment` turns
  // it by -140, which brings the upper edges of the fingers low, so there the tones run the other
  // way.
  const finger = turnedOver ? pen.down(shade, base, light) : pen.down(light, `${base}@55`, shade)
  // The fingers are 29 high but stand only 27 or 28 apart, so they overlap slightly and the handle
  // doesn't show between them. Their differing starts and lengths bring the right ends to about x
  // 142 to 145, over the back of the hand.
  const fingers = [
    { x: 32, y: 136, length: 110 },
    { x: 24, y: 164, length: 120 },
    { x: 27, y: 192, length: 118 },
    { x: 40, y: 219, length: 102 },
  ]
  return `
<path d="M112 142C146 128 170 142 184 178C202 228 234 290 300 372L440 545L372 609L232 436C184 372 148 312 124 258C108 226 100 160 112 142Z" fill="${pen.slant(base, light, base, shade)}"/>
${fingers
  .map(
    ({ x, y, length }) => `<g transform="translate(${x} ${y})">
<path d="M10 4C${length * 0.4} 2 ${length * 0.6} 0 ${length - 15} 0A14.5 14.5 0 0 1 ${length - 15} 29C${length * 0.6} 29 ${length * 0.4} 28 10 26A11 11 0 0 1 10 4Z" fill="${finger}"/>
<rect x="2" y="8" width="17" height="12" rx="6" fill="#FFF" opacity=".55"/></g>`,
  )
  .join('')}`
}
