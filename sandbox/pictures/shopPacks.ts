/*
 * Draws the goods of the shop as pieces of SVG, and lists them with their sizes. A drawer gets the
 * pen and a label with colours and words, and returns markup that stands on y 0 and rises into
 * negative y. Most paint from back to front: shadow, then what is partly hidden, then the body,
 * then a white field and the print. `onShelf` in shopPictures.ts picks an entry, scales it by the
 * stated height and width, and moves it into place.
 */
import { bodyDevice, glisane, type Head, treatmentHead } from './devices.ts'
import {
  block,
  dropperBottle,
  flipBottle,
  jar,
  type Label,
  print,
  pumpBottle,
  sachet,
  shadow,
  stick,
  tin,
  toothbrush,
  tub,
  tube,
  turned,
} from './packs.ts'
import type { Pen } from './pen.ts'
import { at } from './setting.ts'

/** A pack of the shop; where the thing itself has a colour, such as a lipstick, it shows `shade`. */
type ShopLabel = Label & { shade: string; head?: Head }
/**
 * One entry of the table. The sizes are written by hand and not measured from the paths, so
 * whoever changes a path has to adjust them too: `onShelf` divides by both to find its scale.
 */
type Pack = {
  /**
   * In the pack's own units, from the base upward. The wand states 140 because its applicator
   * begins at -136 and is moved up by another 4.
   */
  height: number
  /**
   * This also decides the room in a row, where `together` adds up the scaled widths to find the
   * gaps.
   */
  width: number
  /** It has a white label, on which light print could not be read. */
  labelled?: boolean
  /**
   * A drawer may leave out what it does not need: `bodyDevice` takes the pen alone. The result has
   * no outer svg element and is placed with `at`.
   */
  draw: (pen: Pen, label: ShopLabel) => string
}

/**
 * The cap ends at -146 and the body, painted after it, begins at -150, so they overlap and no gap
 * shows between them. A line without a cap colour gets a white cap.
 */
const spray = (pen: Pen, label: ShopLabel) => `${shadow(pen, 62)}
${turned(pen, block(26, 40, -146, 6), label.cap ?? '#FFFFFF')}
${turned(pen, 'M-16 -150H16C28 -148 32 -140 32 -128V-10A10 10 0 0 1 22 0H-22A10 10 0 0 1 -32 -10V-128C-32 -140 -28 -148 -16 -150Z', label.body)}
${print(-88, label)}`

const rollOn = (pen: Pen, label: ShopLabel) => `${shadow(pen, 48)}
<circle cy="-100" r="15" fill="${pen.round('#FFFFFF', '#D0D3E2')}"/>
${turned(pen, block(40, 34, -92, 14), label.cap ?? '#FFFFFF')}
${turned(pen, 'M-20 -94H20C28 -88 26 -70 26 -56V-10A10 10 0 0 1 16 0H-16A10 10 0 0 1 -26 -10V-56C-26 -70 -28 -88 -20 -94Z', label.body)}
${print(-50, label, 38)}`

/**
 * The glass is brown for every line and `label.body` is not used for it; the line shows in the
 * accent of the cap. The print sits on the white field, hence `labelled` in the table.
 */
const vial = (pen: Pen, label: ShopLabel) => `${shadow(pen, 46)}
${turned(pen, block(24, 26, -84, 4), label.accent)}
${turned(pen, 'M-12 -86H12C24 -82 26 -76 26 -66V-8A8 8 0 0 1 18 0H-18A8 8 0 0 1 -26 -8V-66C-26 -76 -24 -82 -12 -86Z', '#8A4B22')}
<rect x="-24" y="-62" width="48" height="42" fill="#FFF" opacity=".92"/>
${print(-46, label, 38)}`

const pouch = (pen: Pen, label: ShopLabel) => `${shadow(pen, 104)}
${turned(pen, 'M-46 -150H46L54 -12C52 2 -52 2 -54 -12Z', label.body)}
<path d="M-47 -136H47" stroke="#FFF" stroke-width="2" opacity=".7"/><path d="M-54 -12C-30 -22 30 -22 54 -12" fill="none" stroke="#1B2440" opacity=".16" stroke-width="2"/>
<circle cy="-76" r="35" fill="#FFF" opacity=".92"/>
${print(-80, label, 46)}`

/**
 * Three faces: the side in the accent, the lid, and the front. The lid is painted white first and
 * then with the body colour at .6, which gives a lighter tint of that colour whatever lies behind.
 * The front runs from -50 to 30, so its middle is at -10, and the print has to be moved there.
 */
const box = (pen: Pen, label: ShopLabel) => `${shadow(pen, 96)}
<path d="M30 0L52 -12V-118L30 -108Z" fill="${label.accent}"/><path d="M-50 -108L-26 -118H52L30 -108Z" fill="#FFF"/><path d="M-50 -108L-26 -118H52L30 -108Z" fill="${label.body}" opacity=".6"/>
<rect x="-50" y="-108" width="80" height="108" fill="${label.body}"/><rect x="-50" y="-108" width="80" height="108" fill="${pen.slant('#FFFFFF/0.35', '#FFFFFF/0', '#1B2440/0.12')}"/>
<rect x="-42" y="-82" width="64" height="46" fill="#FFF" opacity=".92"/>
${at(-10, 0, print(-64, label, 46))}`

const soap = (pen: Pen, label: ShopLabel) => `${shadow(pen, 118)}
${turned(pen, block(124, 50, 0, 20), label.body)}
<rect x="-32" y="-50" width="64" height="50" fill="#FFF" opacity=".94"/>
${print(-30, label, 50)}`

/**
 * Flame, wick and wax come before the vessel, whose upper edge sags from -92 at the sides to -83
 * in the middle. The wax reaches from -97 to -79, so its back stays visible above that edge and
 * its front disappears behind it. Painted later, the wax would seem to float before the vessel.
 */
const candle = (pen: Pen, label: ShopLabel) => `${shadow(pen, 92)}
<path d="M0 -104C-9 -116 0 -122 0 -136C8 -124 10 -114 0 -104Z" fill="${pen.down('#FEBA7C', '#DF5F03')}"/><path d="M0 -106V-88" stroke="#3A3550" stroke-width="2"/>
<ellipse cy="-88" rx="42" ry="9" fill="#FBF4EA"/>
${turned(pen, 'M-44 -92V-10A10 10 0 0 0 -34 0H34A10 10 0 0 0 44 -10V-92C44 -80 -44 -80 -44 -92Z', label.body)}
<rect x="-28" y="-62" width="56" height="42" rx="2" fill="#FFF" opacity=".92"/>
${print(-46, label)}`

/**
 * The sticks start at -80, below the top of the neck, and are painted first so that neck and
 * bottle hide their lower ends. Their highest tip, at -196, gives the stated height.
 */
const diffuser = (pen: Pen, label: ShopLabel) => `${shadow(pen, 74)}
<path d="M-2 -80L-26 -190M0 -80L-6 -196M2 -80L16 -194M4 -80L34 -184" stroke="#A97B50" stroke-width="3.5"/>
${turned(pen, block(26, 20, -84, 3), '#DFC8BC')}
${turned(pen, 'M-12 -88H12C16 -78 40 -76 40 -60V-8A8 8 0 0 1 32 0H-32A8 8 0 0 1 -40 -8V-60C-40 -76 -16 -78 -12 -88Z', label.body)}
<rect x="-28" y="-54" width="56" height="40" rx="2" fill="#FFF" opacity=".92"/>
${print(-38, label)}`

/**
 * The text is turned by -90 and reads upward along the case, with its middle at -34, half of the
 * 68 that the case is high. After the turn, y 3 means 3 to the right, which brings the letters
 * about the axis. `textLength` holds them to 44 whatever font is found.
 */
const lipstick = (pen: Pen, label: ShopLabel) => `${shadow(pen, 36)}
${turned(pen, 'M-12 -126C-10 -138 8 -146 12 -134V-76H-12Z', label.shade)}
${turned(pen, block(28, 26, -66, 2), '#DFC8BC')}
${turned(pen, block(36, 68, 0, 4), label.body)}
<text y="3" transform="translate(0 -34) rotate(-90)" font-family="Inter,Helvetica,Arial,sans-serif" text-anchor="middle" font-size="7.5" font-weight="700" textLength="44" fill="${label.accent}">ORVANTA</text>`

/**
 * Two things side by side: the closed pack at -20, and at 26 its top drawn out with the rod and
 * the coloured applicator. Both have their own shadow, so it moves along with them.
 */
const wand = (pen: Pen, label: ShopLabel) => `${at(
  -20,
  0,
  `${shadow(pen, 26)}
${turned(pen, block(24, 62, -76, 4), label.body)}
${turned(pen, block(26, 78, 0, 5), label.shade)}`,
)}
${at(
  26,
  -4,
  `${shadow(pen, 20)}
${turned(pen, block(22, 62, 0, 4), label.body)}<path d="M0 -62V-104" stroke="#DFC8BC" stroke-width="3"/><rect x="-5" y="-136" width="10" height="36" rx="5" fill="${label.shade}"/>`,
)}`

/**
 * The coloured point continues the slope of the wood: that narrows by 7 over 26, so 10 below the
 * tip the half width is 2.7. Alter one of the triangles and the other no longer meets its edges.
 */
const pencil = (pen: Pen, label: ShopLabel) => `${shadow(pen, 20)}
<path d="M-7 -150L0 -176L7 -150Z" fill="#E6BE9C"/><path d="M-2.7 -166L0 -176L2.7 -166Z" fill="${label.shade}"/>
${turned(pen, block(14, 150, 0, 2), label.body)}${turned(pen, block(14, 18, 0, 2), label.shade)}
${at(30, 4, `${shadow(pen, 20)}${turned(pen, block(16, 66, 0, 5), label.body)}`)}`

const compact = (pen: Pen, label: ShopLabel) => `${shadow(pen, 108)}
<ellipse cy="-92" rx="56" ry="52" fill="${label.body}"/><ellipse cy="-92" rx="47" ry="43" fill="${pen.slant('#F4F9FE', '#ACC1D9', '#FFFFFF')}"/>
<ellipse cy="-24" rx="60" ry="24" fill="${label.body}"/><ellipse cy="-28" rx="58" ry="22" fill="#DFC8BC"/><ellipse cy="-29" rx="49" ry="17" fill="${label.shade}"/>
<path d="M-34 -34C-16 -42 16 -42 34 -34" fill="none" stroke="#FFF" stroke-width="3" opacity=".45" stroke-linecap="round"/>`

const nails = (pen: Pen, label: ShopLabel) => `${shadow(pen, 52)}
${turned(pen, block(22, 66, -54, 5), label.body)}
${turned(pen, block(56, 56, 0, 12), label.shade)}
<text y="-24" font-family="Inter,Helvetica,Arial,sans-serif" text-anchor="middle" font-size="7" font-weight="700" textLength="40" fill="#FFF">ORVANTA</text>`

/**
 * The notched ends swing between 68 and 74 on both sides. The first step down is 4 and the nine
 * after it are 6, together the 58 of its height.
 */
const bar = (pen: Pen, label: ShopLabel) => `${shadow(pen, 124)}
${turned(pen, 'M-74 -58L-68 -54L-74 -48L-68 -42L-74 -36L-68 -30L-74 -24L-68 -18L-74 -12L-68 -6L-74 0H74L68 -6L74 -12L68 -18L74 -24L68 -30L74 -36L68 -42L74 -48L68 -54L74 -58Z', label.body)}
<rect x="-48" y="-52" width="96" height="46" rx="3" fill="#FFF" opacity=".92"/>
${print(-34, label, 60)}`

const brush = (pen: Pen, label: ShopLabel) => `${shadow(pen, 30)}
<path d="M-14 -118C-34 -150 -20 -182 0 -186C20 -182 34 -150 14 -118Z" fill="${pen.down('#D2B6B2', '#6E4530')}"/>
${turned(pen, block(28, 26, -94, 2), '#DFC8BC')}
${turned(pen, 'M-13 -96H13C12 -60 8 -20 6 -4A6 6 0 0 1 -6 -4C-8 -20 -12 -60 -13 -96Z', label.body)}`

/**
 * The curve of the handle peaks at -108, not at its control points of -116; with half the stroke
 * added it comes to about the stated 110.
 */
const bag = (pen: Pen, label: ShopLabel) => `${shadow(pen, 130)}
<path d="M-34 -84C-30 -116 30 -116 34 -84" fill="none" stroke="${label.accent}" stroke-width="6"/>
${turned(pen, 'M-62 -84H62C72 -60 76 -24 70 0H-70C-76 -24 -72 -60 -62 -84Z', label.shade)}
<path d="M-62 -76H62" stroke="#DFC8BC" stroke-width="4"/>
<text y="-30" font-family="Inter,Helvetica,Arial,sans-serif" text-anchor="middle" font-size="10" font-weight="700" textLength="64" fill="${label.accent}">ORVANTA</text>`

/** Each with the middle of its base at 0, and about so high */
export const shopPacks = {
  pump: { height: 200, width: 76, draw: pumpBottle },
  jar: { height: 76, width: 108, draw: jar },
  flip: { height: 168, width: 82, draw: flipBottle },
  spray: { height: 186, width: 66, draw: spray },
  dropper: { height: 166, width: 78, labelled: true, draw: dropperBottle },
  tube: { height: 168, width: 78, draw: tube },
  slimTube: {
    height: 168,
    width: 62,
    // Squeezes the whole tube sideways, print included: 78 × .78 is about 61, close to the stated
    // 62. Its height stays as it is.
    draw: (pen, label) => `<g transform="scale(.78 1)">${tube(pen, label)}</g>`,
  },
  sachet: { height: 150, width: 106, labelled: true, draw: sachet },
  stick: { height: 100, width: 30, draw: stick },
  rollOn: { height: 126, width: 54, draw: rollOn },
  soap: { height: 60, width: 126, labelled: true, draw: soap },
  pouch: { height: 150, width: 108, labelled: true, draw: pouch },
  box: { height: 118, width: 104, labelled: true, draw: box },
  candle: { height: 136, width: 90, labelled: true, draw: candle },
  diffuser: { height: 196, width: 82, labelled: true, draw: diffuser },
  vial: { height: 110, width: 54, labelled: true, draw: vial },
  wand: { height: 140, width: 70, draw: wand },
  compact: { height: 144, width: 122, draw: compact },
  pencil: { height: 176, width: 54, draw: pencil },
  lipstick: { height: 142, width: 38, draw: lipstick },
  nails: { height: 120, width: 58, draw: nails },
  tub: { height: 136, width: 90, labelled: true, draw: tub },
  tin: { height: 124, width: 94, draw: tin },
  bar: { height: 70, width: 150, labelled: true, draw: bar },
  toothbrush: { height: 170, width: 32, draw: (pen, label) => toothbrush(pen, label.accent) },
  brush: { height: 186, width: 58, draw: brush },
  bag: { height: 110, width: 150, draw: bag },
  glisane: {
    height: 312,
    width: 92,
    // The device is drawn from a corner of its own and moved by -60 and -306 to stand on the base.
    // The tint over its grip is in the coordinates of the pack, so it has to be shifted by hand if
    // that offset changes. The head is the normal one here, whatever the label says.
    draw: (pen, label) =>
      `${shadow(pen, 80)}${at(-60, -306, glisane(pen, 'normal'))}<path d="M-25 -142C-29 -92 -23 -38 -17 -10C-12 8 18 8 23 -10C29 -38 35 -92 31 -142Z" fill="${label.shade}" opacity=".28"/>`,
  },
  head: {
    height: 96,
    width: 94,
    // `head` is missing for variants whose label names none of the known heads; those show the
    // normal one.
    draw: (pen, label) =>
      `${shadow(pen, 86)}${at(0, -50, treatmentHead(pen, label.head ?? 'normal'))}`,
  },
  bodyDevice: {
    height: 320,
    width: 124,
    draw: pen => `${shadow(pen, 90)}${at(-70, -314, bodyDevice(pen, 'corvessa'))}`,
  },
} satisfies Record<string, Pack>

/**
 * The keys of the table as a union. `satisfies` checks the entries without widening their names to
 * string, so a new pack joins this type by itself.
 */
export type PackName = keyof typeof shopPacks
