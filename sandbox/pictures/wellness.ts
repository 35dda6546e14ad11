/*
 * Draws the wellness pictures from a small stock of motifs in three frames: 780 by 520, 200 by 200
 * and 240 by 160. A motif is a function that takes the pen and returns SVG around an origin of its
 * own; the entries of the exported record move and scale it with `at`. That lets one motif serve
 * several sizes, as the bowl does at 1.25 on a page and at 0.5 in a ring. The order within a list
 * or template is the order of painting, so whatever should hide something else has to come after
 * it.
 */
import { shadow, turned } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, profile, skins } from './people.ts'
import { phone, sitter } from './scenes.ts'
import { at, glow, scenes, twig } from './setting.ts'

/** Pages that begin something show these across the phone. */
const page = scenes(780, 520)
/** Within a ring */
const round = scenes(200, 200)
/** Beside an option */
const option = scenes(240, 160)

/**
 * A circle without `cx` and `cy` lies at 0, so the caller's `at` alone decides the place. Callers
 * set the size through `radius` and leave the scale out: 180 placed at x 390 reaches from 210 to
 * 570.
 */
const sun = (pen: Pen, radius: number, colour = '#FDBB7E') =>
  `<circle r="${radius}" fill="${pen.slant('#FFFFFF', colour)}"/>`

/**
 * Its size is fixed, unlike the sun's, so callers pass a scale: 1.5 on a page, 0.6 beside an
 * option. The crescent is the gap between two arcs that both go round the lower left from one tip
 * to the other.
 */
const moon = (pen: Pen) =>
  `<path d="M-14 -44A46 46 0 1 0 40 22A38 38 0 1 1 -14 -44Z" fill="${pen.slant('#FFFFFF', '#F4E3C0')}"/>`

/** Hills across a page, the nearer one darker; their ridges lie around y 0. */
const hills = (pen: Pen, far: [string, string], near: [string, string]) => `
<path d="M-20 10C140 -50 300 -30 430 10S680 50 820 -20V260H-20Z" fill="${pen.down(...far)}"/>
<path d="M-20 90C120 50 280 110 420 80S660 20 820 70V260H-20Z" fill="${pen.down(...near)}"/>`

/**
 * The origin lies inside the fruit, not at its foot, so a turn tilts it in place. The lowest point
 * is y 34: the bowl puts it at -150 with a scale of 1.05, which brings the bottom to about -114.
 * That is 10 below the rim at -124, and the bowl, painted later, covers it.
 */
const apple = (pen: Pen) => `
<path d="M0 -58C-22 -74 -54 -60 -54 -26C-54 10 -28 34 -12 34C-5 34 -4 30 0 30S5 34 12 34C28 34 54 10 54 -26C54 -60 22 -74 0 -58Z" fill="${pen.slant('#F6A38F', '#D5584C', '#A5363F')}"/>
<path d="M0 -56C0 -72 4 -84 12 -92" fill="none" stroke="#6C3822" stroke-width="5" stroke-linecap="round"/>
<path d="M10 -80C22 -98 42 -98 52 -92C44 -78 26 -72 10 -80Z" fill="${pen.slant('#ABC2AD', '#557363')}"/>
<path d="M-38 -34C-36 -46 -28 -50 -22 -50" fill="none" stroke="#FFF" stroke-width="6" stroke-linecap="round" opacity=".5"/>`

/**
 * Skin, flesh and stone are laid over one another. The flesh repeats the outline of the skin some
 * 8 to 10 units further in (top -74 within -84, bottom 37 within 46), so a change to one path
 * needs the same change in the other or the green rim becomes uneven.
 */
const avocado = (pen: Pen) => `
<path d="M0 -84C24 -84 28 -44 42 -18C58 14 34 46 0 46S-58 14 -42 -18C-28 -44 -24 -84 0 -84Z" fill="${pen.slant('#6F8F63', '#3E5A3C')}"/>
<path d="M0 -74C18 -74 22 -40 34 -14C46 12 28 37 0 37S-46 12 -34 -14C-22 -40 -18 -74 0 -74Z" fill="${pen.slant('#F8F6C9', '#C9D98B')}"/>
<circle cy="6" r="21" fill="${pen.slant('#C98E5E', '#7A4426')}"/>`

/**
 * The leaves come first because their lower ends, at y -80 to -76, must vanish under the root,
 * which begins at -84. In the bowl a turn of -28 leans the leaves out to the left and leaves the
 * tip well below the rim, where the bowl hides it.
 */
const carrot = (pen: Pen) => `
<path d="M0 -80C-12 -112 -30 -116 -34 -112C-28 -104 -18 -96 -8 -78M0 -80C-4 -116 8 -128 14 -126C14 -110 10 -96 4 -78M4 -80C18 -108 36 -108 40 -102C32 -96 20 -90 8 -76" fill="#809D88" stroke="#557363" stroke-width="3" stroke-linejoin="round"/>
<path d="M0 -84C22 -84 28 -70 24 -50C18 -10 8 40 0 70C-8 40 -18 -10 -24 -50C-28 -70 -22 -84 0 -84Z" fill="${pen.across('#FDBB7E', '#EE8A3C', '#C9601B')}"/>
<path d="M-22 -44H-8M8 -22H18M-14 0H-4" stroke="#B5500F" stroke-width="3" stroke-linecap="round" opacity=".5"/>`

/** A bowl of fruit and vegetables, its foot at 0; 300 wide. */
const bowl = (pen: Pen) => `
${at(0, 2, shadow(pen, 150))}
${at(-84, -132, carrot(pen), 0.9, -28)}
${at(84, -150, avocado(pen), 0.95, 20)}
${at(-6, -150, apple(pen), 1.05, -6)}
${turned(pen, 'M-150 -124H150C150 -50 96 0 48 0H-48C-96 0 -150 -50 -150 -124Z', '#F8F7FA')}
<path d="M-146 -98C-60 -84 60 -84 146 -98" fill="none" stroke="#8EA994" stroke-width="7"/>`

/**
 * The foot stands at 0. The wall is 40 from the middle at the rim and 32 at the foot, so at the
 * water's height of 92 it is 32 + 8 × 92 / 132, about 37.6. That is why the water and the ellipse
 * of its surface both reach 37; another water level needs a new width and a new height in both.
 */
const glass = (pen: Pen) => `
${shadow(pen, 50)}
<path d="M-40 -132H40L32 0H-32Z" fill="${pen.across('#FFFFFF/0.9', '#D6E2F0/0.5', '#FFFFFF/0.8')}"/>
<path d="M-37 -92H37L31 -5H-31Z" fill="${pen.across('#94D6E9/0.9', '#D9F4FB/0.8', '#60C6E3/0.9')}"/>
<ellipse cy="-92" rx="37" ry="6" fill="#D9F4FB"/>`

/**
 * The bar ends at 70 while the inner plates, centred at 82 and 20 to either side, begin at 62, so
 * the plates must be painted after it to cover its ends. The outer plates sit 27 further out and
 * start 10 above the floor, which centres them on the bar at a height of 34. `side` only moves the
 * plates and does not mirror their shading. `join('')` keeps the commas of a printed array out of
 * the markup.
 */
const weight = (pen: Pen) => `
${at(-12, 2, shadow(pen, 160))}
${turned(pen, 'M-70 -42H70V-26H-70Z', '#B0B2C9')}
${[-1, 1]
  .map(side =>
    at(
      side * 82,
      0,
      turned(
        pen,
        'M-14 -68H14A6 6 0 0 1 20 -62V-6A6 6 0 0 1 14 0H-14A6 6 0 0 1 -20 -6V-62A6 6 0 0 1 -14 -68Z',
        '#585885',
      ) + at(side * 27, -10, turned(pen, 'M-8 -48H8V0H-8Z', '#7D7DA2')),
    ),
  )
  .join('')}`

/**
 * The corners rise to 64 but the upper edge dips to 58 in the middle, and the lower edge lifts by
 * about 4, which makes it look soft. Its bottom lies around 0, so at y 138 with a scale of 0.9 the
 * corners come to about 80.
 */
const pillow = (pen: Pen) => `
${shadow(pen, 90)}
<path d="M-88 -10C-96 -30 -92 -52 -84 -64C-40 -56 40 -56 84 -64C92 -52 96 -30 88 -10C92 0 84 4 76 0C40 -6 -40 -6 -76 0C-84 4 -92 0 -88 -10Z" fill="${pen.slant('#FFFFFF', '#D0D3E2')}"/>
<path d="M-70 -50C-50 -44 -40 -42 -28 -41M70 -50C56 -45 46 -43 36 -42" fill="none" stroke="#B0B2C9" stroke-width="2.5" stroke-linecap="round"/>`

/** A mountain with a way up to its flag, the top at 0. */
const summit = (pen: Pen) => `
<path d="M0 0L250 340H-250Z" fill="${pen.slant('#ACC1D9', '#4A6987')}"/>
<path d="M0 0L66 90L34 78L10 104L-18 76L-52 96L-64 88Z" fill="#FFF"/>
<path d="M-120 340C20 312 70 280 -10 246S-70 190 14 166S20 122 0 104" fill="none" stroke="#FFF" stroke-width="7" stroke-dasharray="2 16" stroke-linecap="round"/>
<path d="M0 4V-76" stroke="#293A4A" stroke-width="6" stroke-linecap="round"/>
<path d="M3 -76C26 -86 42 -62 70 -74V-34C42 -22 26 -46 3 -36Z" fill="${pen.across('#F1B184', '#DB7B51')}"/>`

/** A question with its options on a phone, one of them chosen. */
const questions = (pen: Pen) => {
  // `y` is the top of a box 46 high, hence `y + 23` for whatever sits on its middle line. `width`
  // is the length of the bar that stands for the words, not of the box: the longest, 96, ends at
  // 130 and stays clear of the tick, which begins at 161. The last choice gives an empty string,
  // since a bare `false` would be printed into the markup.
  const row = (y: number, width: number, chosen = false) => `
<rect x="18" y="${y}" width="176" height="46" rx="10" fill="${chosen ? '#D5E6D1' : '#FFFFFF'}" stroke="${chosen ? '#557363' : '#D0D3E2'}" stroke-width="2"/>
<path d="M34 ${y + 23}h${width}" stroke="${chosen ? '#557363' : '#B0B2C9'}" stroke-width="8" stroke-linecap="round"/>
${chosen ? `<circle cx="172" cy="${y + 23}" r="11" fill="#557363"/><path d="M167 ${y + 23}l4 4l7 -8" fill="none" stroke="#FFF" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>` : ''}`
  // Rows start 58 apart, which leaves gaps of 12 between boxes of 46, and the last one ends at
  // 350. The heading starts at 22 rather than 18 because its round ends add 5.5, so both seem to
  // begin at the same edge.
  return phone(
    pen,
    `<path d="M22 74H150M22 96H104" stroke="#454677" stroke-width="11" stroke-linecap="round"/>
${row(130, 84)}${row(188, 66, true)}${row(246, 96)}${row(304, 58)}`,
  )
}

/** Three quarters of a ring, and somebody who rests in it. */
const ring = (pen: Pen) => `
<circle r="172" fill="#FFFFFF" opacity=".55"/>
<circle r="172" fill="none" stroke="#FFFFFF" stroke-width="22"/>
<path d="M0 -172A172 172 0 1 1 -172 0" fill="none" stroke="${pen.slant('#8EA994', '#405E50')}" stroke-width="22" stroke-linecap="round"/>
${at(-132, -124, sitter(pen, { skin: 'deep', top: ['#FFFFFF', '#D5E6D1'] }), 1.1)}`

/** Where a back is tense */
const tense = (pen: Pen, x: number, y: number) =>
  `${glow(pen, x, y, 62, '#F1B184', 0.95)}<circle cx="${x}" cy="${y}" r="10" fill="#FFF"/>`

/**
 * `satisfies` checks every value and keeps the literal keys, which an annotation would widen to
 * any string. Where the hills are reused in a smaller frame, their scale must still span it: they
 * run from -20 to 820, so 0.31 gives -6 to 254 for a width of 240, and 0.26 gives -5 to 213 for
 * 200.
 */
export const wellness = {
  'wellness-start': page('sand', [390, 200], pen => [
    at(390, 220, sun(pen, 180, '#FECDA0')),
    at(0, 400, hills(pen, ['#F2C298', '#E6966B'], ['#E1A57A', '#C97A50'])),
    at(680, 470, twig('#A05A38', 0.35), 1.1, 10),
    at(90, 490, twig('#A05A38', 0.3), 0.9, -12),
    at(222, 112, sitter(pen, { skin: 'golden', top: ['#FFFFFF', '#F4E3C0'] }), 1.4),
  ]),
  'wellness-questions': page('lilac', [390, 160], pen => [
    at(690, 540, twig('#454677', 0.14), 1.7, 12),
    at(100, 540, twig('#454677', 0.1), 1.4, -14),
    at(284, 62, questions(pen), 1, 0),
  ]),
  'wellness-progress': page('sage', [390, 200], pen => [
    at(700, 540, twig('#557363', 0.18), 1.7, 12),
    at(90, 540, twig('#557363', 0.14), 1.4, -14),
    at(390, 262, ring(pen)),
  ]),

  'wellness-lifestyle': page('dawn', [200, 160], pen => [
    `<path d="M470 0H780V520H310Z" fill="${pen.slant('#6A6B94', '#293A4A')}"/>`,
    at(220, 190, sun(pen, 84)),
    at(590, 170, moon(pen), 1.5),
    ...[
      [500, 90],
      [700, 80],
      [690, 260],
      [480, 250],
    ].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="4" fill="#FFF" opacity=".8"/>`),
    at(0, 380, hills(pen, ['#E1A57A', '#C97A50'], ['#7D7DA2', '#454677'])),
  ]),
  'wellness-diet': page('sage', [330, 160], pen => [
    at(690, 470, twig('#557363', 0.2), 1.6, 12),
    `<path d="M0 420H780V520H0Z" fill="${pen.down('#F4E3C0', '#E1A57A')}"/>`,
    at(340, 456, bowl(pen), 1.25),
    at(610, 466, glass(pen), 1.25),
  ]),
  'wellness-mind': page('lilac', [250, 160], pen => [
    at(650, 540, twig('#454677', 0.16), 2, 10),
    at(120, 230, sun(pen, 110, '#D0D3E2')),
    at(290, 60, profile(pen, { skin: skins.golden, hair: hairs.brown }), 1.3),
  ]),
  'wellness-body': page('sky', [390, 160], pen => [
    at(100, 540, twig('#4A6987', 0.12), 1.8, -10),
    at(162, 24, sitter(pen, { skin: 'brown', top: ['#FFFFFF', '#C7D6EA'] }), 1.9),
    tense(pen, 336, 246),
    tense(pen, 394, 370),
  ]),
  'wellness-goals': page('dawn', [540, 140], pen => [
    at(600, 150, sun(pen, 70)),
    at(390, 150, summit(pen), 1.12),
    at(0, 440, hills(pen, ['#ABC2AD', '#8EA994'], ['#8EA994', '#557363'])),
  ]),

  'wellness-ring-lifestyle': round('dawn', [70, 70], pen => [
    `<path d="M110 0H200V200H70Z" fill="${pen.slant('#6A6B94', '#293A4A')}"/>`,
    at(58, 88, sun(pen, 27, '#F6944A')),
    at(142, 88, moon(pen), 0.52),
    at(0, 142, hills(pen, ['#E1A57A', '#C97A50'], ['#7D7DA2', '#454677']), 0.26),
  ]),
  'wellness-ring-diet': round('sage', [100, 80], pen => [at(100, 158, bowl(pen), 0.5)]),
  'wellness-ring-mind': round('lilac', [70, 70], pen => [
    at(30, 34, profile(pen, { skin: skins.golden, hair: hairs.brown }), 0.5),
  ]),
  'wellness-ring-body': round('sky', [100, 80], pen => [
    at(32, 38, sitter(pen, { skin: 'brown', top: ['#FFFFFF', '#C7D6EA'] }), 0.57),
  ]),

  'wellness-goal-energy': option('dawn', [120, 70], pen => [
    at(120, 80, sun(pen, 34, '#F6944A')),
    `<path d="M120 18V30M120 130V142M58 80H70M170 80H182M76 36L85 45M155 115L164 124M164 36L155 45M85 115L76 124" stroke="#F6944A" stroke-width="7" stroke-linecap="round"/>`,
  ]),
  'wellness-goal-sleep': option('night', [170, 50], pen => [
    at(178, 50, moon(pen), 0.6),
    at(100, 138, pillow(pen), 0.9),
  ]),
  'wellness-goal-calm': option('lilac', [120, 60], pen => [
    at(64, 18, sitter(pen, { skin: 'fair', top: ['#FFFFFF', '#D0D3E2'] }), 0.47),
  ]),
  'wellness-goal-strength': option('sky', [120, 60], pen => [at(120, 118, weight(pen), 0.85)]),
  'wellness-goal-food': option('sage', [120, 60], pen => [at(120, 144, bowl(pen), 0.5)]),
  'wellness-begin-morning': option('dawn', [120, 100], pen => [
    at(120, 110, sun(pen, 44, '#F6944A')),
    at(0, 112, hills(pen, ['#ABC2AD', '#8EA994'], ['#8EA994', '#557363']), 0.31),
  ]),
  'wellness-begin-midday': option('sky', [120, 40], pen => [
    at(120, 48, sun(pen, 28, '#FDBB7E')),
    at(0, 112, hills(pen, ['#ABC2AD', '#8EA994'], ['#8EA994', '#557363']), 0.31),
  ]),
  'wellness-begin-evening': option('night', [160, 40], pen => [
    at(150, 54, moon(pen), 0.6),
    at(0, 112, hills(pen, ['#585885', '#454677'], ['#454677', '#293A4A']), 0.31),
  ]),
} satisfies Record<string, Drawing>
