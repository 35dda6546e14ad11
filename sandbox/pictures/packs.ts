/*
 * Draws product containers as SVG text, with y 0 at the foot and negative y upwards. A pack
 * typically lays down its shadow, then its parts, then the print. `block` only yields a path,
 * which `turned` paints in a colour and shades, so a part's form, colour and light can be changed
 * separately. Neighbouring parts overlap by a few units so that no gap shows between them.
 */
import type { Pen } from './pen.ts'

/** What makes one product different from its neighbour of the same shape. */
export type Label = {
  /**
   * Unlike the title it is not fitted to a width, so a long name can run past the label.
   */
  name: string
  /** What stands in capitals over the name; the maker's name without it */
  title?: string
  /** The container. */
  body: string
  /** The label's print, and the cap where it is coloured. */
  accent: string
  /**
   * Left out, it falls back to a colour chosen by each shape: white on the dropper bottle, jar and
   * tub, the accent on the flip bottle, tube and tin, and cream on the pump bottle. The stick and
   * the sachet ignore it.
   */
  cap?: string
}

/** A round thing of one colour: lit from the left, darker towards its edges. */
export function turned(pen: Pen, path: string, colour: string) {
  // The stops are translucent, so one gradient shades whatever colour lies beneath: dark at both
  // edges, brightest at 22 and clear at 60.
  const light = pen.across(
    '#1B2440/0.22',
    '#1B2440/0.03@10',
    '#FFFFFF/0.55@22',
    '#FFFFFF/0.1@36',
    '#1B2440/0@60',
    '#1B2440/0.24',
  )
  return `<path d="${path}" fill="${colour}"/><path d="${path}" fill="${light}"/>`
}

/** A box with round corners whose base is at y 0, as a path. */
export function block(width: number, height: number, bottom = 0, radius = 6) {
  // The path starts below the top left corner and runs clockwise. `bottom` is the y of the base,
  // so a negative one lifts the box: block(20, 34, -130, 9) starts at -10 -155 and spans y -164 to
  // -130. The radius must not exceed half the width or height, or the straight sides turn negative
  // and the outline folds over itself.
  const half = width / 2
  const r = radius
  return `M${-half} ${bottom - height + r}a${r} ${r} 0 0 1 ${r} ${-r}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}Z`
}

/** The shadow of something that stands at 0. */
export const shadow = (pen: Pen, width: number, strength = 0.35) =>
  `<ellipse cx="${width * 0.08}" rx="${width * 0.72}" ry="${width * 0.12}" fill="${pen.round(`#2A2440/${strength}`, `#2A2440/${strength * 0.6}@50`, '#2A2440/0')}"/>`

/** Maker and product, as they are printed on every pack. */
export function print(y: number, { name, accent, title = 'ORVANTA' }: Label, width = 44) {
  const text = `font-family="Inter,Helvetica,Arial,sans-serif" text-anchor="middle" fill="${accent}"`
  // `y` is the title's baseline; the rule follows 7 lower and the name 18 lower. `textLength`
  // stretches or squeezes the title to `width`, whatever its number of letters. On the dropper
  // bottle, -53 puts the name at -35, inside the white panel that ends at -25.
  return `
<text y="${y}" font-size="7.5" font-weight="700" textLength="${width}" ${text}>${title}</text>
<path d="M-7 ${y + 7}h14" stroke="${accent}" stroke-width="1"/>
<text y="${y + 18}" font-size="7" ${text}>${name}</text>`
}

// Every pack stands with the middle of its base at 0, in one scale.

export function dropperBottle(pen: Pen, label: Label) {
  // The collar spans -134 to -108, so it covers the cap's lower edge at -130 and reaches past the
  // top of the body at -110.
  return `${shadow(pen, 76)}
${turned(pen, block(20, 34, -130, 9), label.cap ?? '#FFFFFF')}
${turned(pen, block(32, 26, -108, 3), '#DFC8BC')}
${turned(pen, 'M-14 -110H14C14 -100 38 -102 38 -84V-10A10 10 0 0 1 28 0H-28A10 10 0 0 1 -38 -10V-84C-38 -102 -14 -100 -14 -110Z', label.body)}
<path d="M-2 -108V-30L0 -24L2 -30V-108Z" fill="#FFF" opacity=".45"/>
<rect x="-32" y="-69" width="64" height="44" rx="2" fill="#FFF" opacity=".92"/>
${print(-53, label)}`
}

export function pumpBottle(pen: Pen, label: Label) {
  // Kept in a constant because the head and the collar share it, with the grey stem between them.
  const cap = label.cap ?? '#EFE5D7'
  return `${shadow(pen, 72)}
${turned(pen, 'M-30 -192C-32 -197 -28 -200 -22 -200H10A5 5 0 0 1 15 -195V-186H-14C-20 -186 -24 -188 -30 -182Z', cap)}
${turned(pen, block(9, 24, -164, 1), '#E5E5EE')}
${turned(pen, block(34, 22, -146, 4), cap)}
${turned(pen, 'M-18 -148H18C30 -146 36 -140 36 -128V-8A8 8 0 0 1 28 0H-28A8 8 0 0 1 -36 -8V-128C-36 -140 -30 -146 -18 -148Z', label.body)}
${print(-92, label)}`
}

export function flipBottle(pen: Pen, label: Label) {
  return `${shadow(pen, 78)}
${turned(pen, block(46, 28, -140, 5), label.cap ?? label.accent)}
${turned(pen, 'M-22 -142H22C36 -132 40 -112 40 -90V-12A12 12 0 0 1 28 0H-28A12 12 0 0 1 -40 -12V-90C-40 -112 -36 -132 -22 -142Z', label.body)}
${print(-84, label, 48)}`
}

export function jar(pen: Pen, label: Label) {
  // The lid is painted after the body and reaches down to -44, hiding the top 6 units of the body.
  return `${shadow(pen, 104)}
${turned(pen, block(98, 50, 0, 14), label.body)}
${turned(pen, block(104, 30, -44, 5), label.cap ?? '#FFFFFF')}
${print(-26, label)}`
}

export function tube(pen: Pen, label: Label) {
  // The tube stands on its cap: the body ends at -24 and the cap, 28 high, is painted over that
  // end.
  return `${shadow(pen, 56)}
${turned(pen, 'M-38 -168H38L27 -24H-27Z', label.body)}
<path d="M-38 -168H38L37.4 -158H-37.4Z" fill="#1B2440" opacity=".1"/>
${turned(pen, block(52, 28, 0, 4), label.cap ?? label.accent)}
${print(-108, label)}`
}

export function tub(pen: Pen, label: Label) {
  // Eleven strokes 7 apart, from x -35 to 35, so they lie evenly about the middle of the lid.
  const ribs = Array.from({ length: 11 }, (_, index) => `M${index * 7 - 35} -132v20`).join('')
  return `${shadow(pen, 90)}
${turned(pen, 'M-32 -108H32C42 -106 44 -100 44 -92V-10A10 10 0 0 1 34 0H-34A10 10 0 0 1 -44 -10V-92C-44 -100 -42 -106 -32 -108Z', label.body)}
${turned(pen, block(82, 28, -108, 5), label.cap ?? '#FFFFFF')}
<path d="${ribs}" stroke="#1B2440" opacity=".12"/>
<rect x="-44" y="-78" width="88" height="56" fill="#FFF" opacity=".92"/>
<rect x="-44" y="-78" width="88" height="5" fill="${label.accent}"/>
${print(-54, label, 48)}`
}

export function stick(pen: Pen, label: Label) {
  // Of the label only `body` and `accent` are used. The text is turned about y -30, the middle of
  // the 60 high case, and its 40 units run along it.
  return `${shadow(pen, 32)}
${turned(pen, 'M-9 -84C-9 -98 9 -104 9 -92V-60H-9Z', '#F2B8B5')}
${turned(pen, block(23, 20, -56, 2), '#DFC8BC')}
${turned(pen, block(28, 60, 0, 4), label.body)}
<text y="3.5" transform="translate(0 -30) rotate(-90)" font-family="Inter,Helvetica,Arial,sans-serif" text-anchor="middle" font-size="7" font-weight="700" textLength="40" fill="${label.accent}">ORVANTA</text>`
}

/** A flat bag for a sheet mask, with the mask's face on it. */
export function sachet(pen: Pen, label: Label) {
  // Eyes and mouth are filled with the bag's own colour, so they look like holes in the white
  // mask.
  return `${shadow(pen, 104)}
${turned(pen, 'M-52 -150L-48 -147L-44 -150L-40 -147L-36 -150H36L40 -147L44 -150L48 -147L52 -150V0H-52Z', label.body)}
<path d="M-52 -138H52M-52 -10H52" stroke="#FFF" stroke-width="1.5" opacity=".7"/>
<path d="M0 -124C24 -124 34 -108 32 -88C30 -66 16 -52 0 -52S-30 -66 -32 -88C-34 -108 -24 -124 0 -124Z" fill="#FFF" opacity=".92"/>
<path d="M-22 -94a9 5 0 0 1 16 0a9 5 0 0 1 -16 0ZM6 -94a9 5 0 0 1 16 0a9 5 0 0 1 -16 0ZM-9 -67a10 5 0 0 1 18 0a10 5 0 0 1 -18 0Z" fill="${label.body}"/>
<path d="M-3 -78q3 3 6 0" fill="none" stroke="${label.accent}" stroke-linecap="round" opacity=".5"/>
${print(-36, label)}`
}

/** A tin of tea. */
export function tin(pen: Pen, label: Label) {
  // The leaf's vein is a stroke in the body colour, which makes it show against the accent fill.
  return `${shadow(pen, 92)}
${turned(pen, block(88, 104, 0, 5), label.body)}
${turned(pen, block(92, 26, -98, 5), label.cap ?? label.accent)}
<path d="M0 -92C14 -84 16 -70 0 -60C-16 -70 -14 -84 0 -92ZM0 -90V-56" fill="${label.accent}" stroke="${label.body}" stroke-width="1.5"/>
${print(-40, label, 48)}`
}

/** A cup with a hot drink. */
export function cup(pen: Pen, drink: string) {
  // The handle comes before the cup so that the cup covers its ends. `drink` is the fill of the
  // smaller ellipse within the rim.
  return `${shadow(pen, 70)}
<path d="M30 -40C56 -44 56 -10 24 -14" fill="none" stroke="#EDE6EF" stroke-width="7"/>
${turned(pen, 'M-36 -52H36C36 -22 26 0 10 0H-10C-26 0 -36 -22 -36 -52Z', '#FFFFFF')}
<ellipse cy="-52" rx="36" ry="8" fill="#F8F7FA"/><ellipse cy="-51" rx="31" ry="6" fill="${drink}"/>
<path d="M-10 -66C-18 -78 -2 -84 -10 -98M10 -66C2 -78 18 -84 10 -98" fill="none" stroke="#FFF" stroke-width="4" stroke-linecap="round" opacity=".7"/>`
}

export function toothbrush(pen: Pen, colour: string) {
  return `${shadow(pen, 18)}
<path d="M-6 -158h12v24h-12Z" fill="#F8F7FA"/><path d="M-6 -150h-9v-4h9M-6 -144h-9v-4h9M-6 -138h-9v-4h9" fill="#99D6EA"/><rect x="-15" y="-156" width="10" height="22" rx="2" fill="#94D6E9"/>
${turned(pen, 'M-5 -160a5 5 0 0 1 10 0L4 -126C4 -110 8 -90 8 -60V-6A8 8 0 0 1 -8 -6V-60C-8 -90 -4 -110 -4 -126Z', colour)}`
}
