/*
 * Draws the pictures of the skin pages: wide scenes, round ones, close-ups of a face with
 * something that helps, and small line icons. `page`, `band`, `lowBand` and `round` are `scenes`
 * with the size filled in; they take a wall, the point of the light and a function that lists the
 * things before it. That function runs when the picture is drawn, since the pen is not there
 * earlier. Things are painted in the order of their list, so whatever stands in front comes last.
 */
import { frontFace } from './face.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, type Look, profile, skins } from './people.ts'
import { shelf } from './products.ts'
import { phone, selfie, skinAdvice, touch } from './scenes.ts'
import { at, glow, ground, plinth, scenes, twig, type walls } from './setting.ts'

/** Pages that begin something show these across the phone. */
const page = scenes(780, 520)
/** A low band across the phone */
const band = scenes(780, 372)
/**
 * The ground that `care` uses. `scenes` takes the radius of its light from the height, so it is
 * 192 here against 416 on a page.
 */
const lowBand = scenes(780, 240)
/** Within a ring */
const round = scenes(200, 200)

const golden = { skin: skins.golden, hair: hairs.brown }
/**
 * `as const` keeps the style as the literal 'curls'; as a plain string it would be too wide for a
 * type that lists the styles by name.
 */
const deep = { skin: skins.deep, hair: hairs.black, style: 'curls' } as const
const fair = { skin: skins.fair, hair: hairs.copper, style: 'bob' } as const
const silver = { skin: skins.golden, hair: hairs.silver, style: 'bob' } as const
/**
 * Colours for `frontFace`, the face seen from the front; the other four looks are for people drawn
 * by `profile`, `selfie`, `touch` or `skinAdvice`. selfies.ts has the same three values.
 */
const calm = { skin: '#F6D3B0', line: '#8F5638', hair: '#633F2E' }

/** Somebody who looks at us, bright within an oval, as the camera wants it */
const inOval = (pen: Pen) => {
  // Without fill or stroke of its own, so that it can serve both as the clip and as the dashed
  // outline, which takes its style from the group around it. That way the bright part and the line
  // cannot drift apart.
  const oval = '<ellipse cx="106" cy="202" rx="84" ry="116"/>'
  // Built once and put in twice, so the dimmed and the bright copy lie exactly over each other and
  // share one gradient.
  const picture =
    ground(212, 430, pen.slant('#ECDBC7', '#D2B6B2')) + at(106, 96, frontFace(calm), 0.78)
  // The order makes the effect: the whole picture, a dark layer over it, then the picture again
  // but cut to the oval, which therefore looks bright. Outline and shutter come last and stay
  // undimmed.
  return `${picture}<path d="M0 0H212V430H0Z" fill="#252525" opacity=".45"/>
<g clip-path="${pen.clip(oval)}">${picture}</g>
<g fill="none" stroke="#FFF" stroke-width="5" stroke-dasharray="14 9">${oval}</g>
<circle cx="106" cy="372" r="23" fill="none" stroke="#FFF" stroke-width="4"/><circle cx="106" cy="372" r="16" fill="#FFF"/>`
}

/**
 * The 200 of height runs past the lower edge on purpose of its use: on a page of 520, a stand at
 * 372 would end at 572, so its foot is never seen. Things on it are placed 3 or 4 below `y`, still
 * well within the top, which is 0.2 of the radius deep to either side.
 */
const stand = (pen: Pen, x: number, y: number, radius: number) =>
  plinth(pen, x, y, radius, 200, ['#ECDBC7', '#FFFFFF@30', '#D2B6B2'], ['#FFFFFF', '#ECDBC7'])

/**
 * Uses the coordinates of the scene, not those of the face. `care` keeps its mark at 280 and 112
 * and moves the face beneath it: for the point 140, 112 at scale 1.06 the face goes to 131.6 and
 * -6.72, and 131.6 + 148.4 is 280 again. So a scale changed in one place there has to be changed
 * in all of them.
 */
const mark = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="22" fill="#FFF" opacity=".35"/><circle cx="${x}" cy="${y}" r="9" fill="#FFF"/>`

/** A face close up, with a mark where it is about (x and y as in `profile`), and what helps */
const care = (
  wall: keyof typeof walls,
  look: Look,
  [x, y]: [number, number],
  thing: keyof typeof shelf,
) =>
  lowBand(wall, [300, 100], pen => [
    at(280 - x * 1.06, 112 - y * 1.06, profile(pen, look), 1.06),
    mark(280, 112),
    at(614, 226, shelf[thing](pen), 1),
  ])

/** What skin may need care for: lines on a soft round ground */
const concern = (tint: string, lines: string): Drawing => ({
  width: 48,
  height: 48,
  // Stroke and fill are set on the group and inherited, so the lines passed in need no style of
  // their own. They are drawn for a box of 48 with the middle at 24.
  draw: () =>
    `<circle cx="24" cy="24" r="24" fill="${tint}"/><g fill="none" stroke="#333369" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
})
/**
 * Gives bare circles. Within `concern` they come out as rings, as for the visible pores, unless
 * `full` is put around them.
 */
const dots = (...places: [x: number, y: number, radius: number][]) =>
  places.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')
/**
 * Overrides the inherited style with a fill and no stroke, for spots that should be solid, as in
 * pigmentation and blackheads.
 */
const full = (shapes: string) => `<g fill="#333369" stroke="none">${shapes}</g>`
/**
 * Path data and not an element. It ends with Z, so a caller can go on with another M in the same
 * attribute: dryness adds a gleam, oil control its sparkles. The tip is at 11 and the round end,
 * of radius 9 about 28.5, reaches 37.5.
 */
const drop = 'M24 11C29 18 33 23 33 28.5A9 9 0 0 1 15 28.5C15 23 19 18 24 11Z'

/** A photo that succeeds: lines on white */
const tip = (lines: string): Drawing => ({
  width: 48,
  height: 48,
  // Styled through the group like `concern`, but without a ground of its own, so the page behind
  // shows through.
  draw: () =>
    `<g fill="none" stroke="#252525" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
})
/**
 * Path data for the outline of a face, closed so that eyes, mouth and nose can follow in the same
 * attribute.
 */
const head = 'M24 8C33 8 36 15 36 22C36 31 30 40 24 40S12 31 12 22C12 15 15 8 24 8Z'

/**
 * The endings after `care-` come back after `concern-`, one for the wide picture and one for the
 * icon, so keep the two groups alike. In the scenes, marks and twigs have places of their own: if
 * a face is moved or scaled, as in `skin-yourSkin`, its marks have to be moved by hand. On
 * `skin-products` the middle stand comes first because the outer two overlap it, and the products
 * follow once all stands are there.
 */
export const skin = {
  'skin-start': page('rose', [300, 160], pen => [
    at(690, 540, twig('#AB4F61', 0.14), 1.9, 10),
    at(236, 66, touch(pen, deep), 1.14),
  ]),
  'skin-photo': page('lilac', [390, 160], pen => [
    at(690, 540, twig('#454677', 0.14), 1.7, 12),
    at(100, 540, twig('#454677', 0.1), 1.4, -14),
    at(284, 62, phone(pen, inOval(pen))),
  ]),
  'skin-products': page('sand', [390, 160], pen => [
    at(90, 500, twig('#DB7B51', 0.16), 1.5, -12),
    at(700, 500, twig('#DB7B51', 0.14), 1.5, 14),
    stand(pen, 390, 372, 112),
    stand(pen, 208, 430, 104),
    stand(pen, 572, 430, 104),
    at(208, 434, shelf.cleanser(pen), 1.4),
    at(390, 376, shelf.serum(pen), 1.6),
    at(572, 434, shelf.moisturiser(pen), 1.5),
  ]),

  'skin-you': page('sage', [300, 160], pen => [
    at(660, 540, twig('#557363', 0.2), 1.9, 10),
    at(240, 60, profile(pen, fair), 1.24),
  ]),
  'skin-photoAssessment': page('sky', [390, 160], pen => [
    at(690, 540, twig('#4A6987', 0.14), 1.8, 12),
    at(250, 44, selfie(pen, golden), 1.15, 4),
  ]),
  'skin-yourSkin': page('rose', [250, 160], pen => [
    at(660, 540, twig('#AB4F61', 0.14), 1.9, 10),
    at(240, 60, profile(pen, golden), 1.24),
    mark(376, 106),
    mark(372, 300),
    mark(450, 214),
  ]),
  'skin-goals': page('dawn', [390, 160], pen => [
    at(100, 540, twig('#BC4F01', 0.14), 1.6, -12),
    at(284, 62, skinAdvice(pen, deep)),
  ]),
  // The texts stand at its left.
  'skin-landing': band('rose', [560, 120], pen => [
    at(740, 380, twig('#AB4F61', 0.14), 1.2, 12),
    stand(pen, 556, 292, 84),
    stand(pen, 676, 322, 84),
    at(556, 295, shelf.serum(pen), 1.2),
    at(676, 325, shelf.moisturiser(pen), 1.15),
  ]),

  'skin-ring-you': round('sage', [80, 70], pen => [at(34, 30, profile(pen, fair), 0.48)]),
  'skin-ring-photoAssessment': round('sky', [100, 70], pen => [
    glow(pen, 100, 90, 90),
    at(100, 48, frontFace(calm), 0.5),
  ]),
  'skin-ring-lifestyle': round('sand', [100, 70], pen => [
    at(62, 176, shelf.sunCare(pen), 0.8, -6),
    at(136, 178, shelf.cleanser(pen), 0.74),
  ]),
  'skin-ring-yourSkin': round('rose', [70, 70], pen => [at(26, 34, profile(pen, golden), 0.48)]),

  'skin-result': {
    width: 200,
    height: 200,
    // Face, place and size are those of `skin-ring-yourSkin`, but this one is cut to a circle here
    // and its corners stay empty.
    draw: pen =>
      `<g clip-path="${pen.clip('<circle cx="100" cy="100" r="100"/>')}">${ground(200, 200, pen.slant('#FDF1EE', '#D2B6B2'))}${at(26, 34, profile(pen, golden), 0.48)}</g>`,
  },
  'skin-t-zone': {
    width: 300,
    height: 300,
    // The tinted zone is handed to `frontFace` in the coordinates of the face, with its middle at
    // x 0. Placed at 34, its lowest point of 246 comes to 280, within the 300.
    draw: pen =>
      at(
        150,
        34,
        frontFace(
          calm,
          `<path d="M-58 66C-40 48 40 48 58 66L56 90C40 88 20 90 14 98L18 178C20 190 24 200 20 214C24 228 20 244 0 246C-20 244 -24 228 -20 214C-24 200 -20 190 -18 178L-14 98C-20 90 -40 88 -56 90Z" fill="${pen.down('#60C6E3/0.7', '#60C6E3/0.45')}"/>`,
        ),
        1,
      ),
  },
  'skin-waiting': {
    width: 200,
    height: 200,
    // No ground is painted, so the bottle stands free on whatever is behind it, its base 10 above
    // the lower edge.
    draw: pen => at(100, 190, shelf.serum(pen), 1.1),
  },

  'care-linesWrinkles': care('mauve', silver, [140, 112], 'nightSerum'),
  'care-pigmentation': care('sand', deep, [120, 170], 'sunCare'),
  'care-lackOfFirmness': care('lilac', silver, [130, 250], 'nightCream'),
  'care-dullness': care('dawn', golden, [110, 180], 'serum'),
  'care-visiblePores': care('sky', fair, [60, 175], 'mask'),
  'care-eyeArea': care('sky', deep, [88, 136], 'moisturiser'),
  'care-dryness': care('sky', golden, [120, 200], 'moisturiser'),
  'care-oilControl': care('sand', golden, [96, 46], 'cleanser'),
  'care-sensitivity': care('rose', fair, [116, 190], 'moisturiser'),
  'care-texture': care('sage', deep, [104, 44], 'serum'),
  'care-acne': care('rose', fair, [70, 270], 'cleanser'),
  'care-blackheads': care('mauve', golden, [42, 160], 'cleanser'),
  'care-skinHealth': care('sage', fair, [120, 180], 'sunCare'),

  'concern-linesWrinkles': concern(
    '#E4E5EE',
    '<path d="M13 17C17 14 20 20 24 17S31 14 35 17M13 24C17 21 20 27 24 24S31 21 35 24M13 31C17 28 20 34 24 31S31 28 35 31"/>',
  ),
  'concern-pigmentation': concern(
    '#F4E3C0',
    full(dots([18, 18, 4], [30, 16, 2.5], [32, 27, 4.5], [20, 31, 3], [25, 24, 1.8])),
  ),
  'concern-lackOfFirmness': concern(
    '#E6D9E8',
    '<path d="M12 20C16 32 32 32 36 20M24 36V14M19 19L24 14L29 19"/>',
  ),
  'concern-dullness': concern(
    '#FFE0C4',
    '<path d="M24 11L27 21L37 24L27 27L24 37L21 27L11 24L21 21ZM35 12V16M33 14H37"/>',
  ),
  'concern-visiblePores': concern(
    '#D9F4FB',
    dots(
      [16, 17, 2.5],
      [24, 15, 2.5],
      [32, 17, 2.5],
      [16, 26, 2.5],
      [24, 24, 2.5],
      [32, 26, 2.5],
      [20, 33, 2.5],
      [28, 33, 2.5],
    ),
  ),
  'concern-eyeArea': concern(
    '#D6E2F0',
    '<path d="M11 23C16 15 32 15 37 23C32 31 16 31 11 23ZM16 35C21 37 27 37 32 35"/><circle cx="24" cy="23" r="3.5"/>',
  ),
  'concern-dryness': concern('#CFEAF3', `<path d="${drop}M20 29A4 4 0 0 0 24 33"/>`),
  'concern-oilControl': concern(
    '#F3D2AC',
    `<path d="${drop}M35 13V18M32.5 15.5H37.5M12 14V18M10 16H14"/>`,
  ),
  'concern-sensitivity': concern(
    '#F4D8D8',
    '<path d="M14 34C12 20 20 13 35 13C35 28 28 36 14 34ZM14 34L27 21"/>',
  ),
  'concern-texture': concern(
    '#D5E6D1',
    '<path d="M12 16H36M12 24H36M12 32H36M16 12V36M24 12V36M32 12V36" stroke-dasharray="3 3.5"/>',
  ),
  'concern-acne': concern(
    '#FDE7E7',
    `<path d="M12 31C18 31 18 20 24 20S30 31 36 31M24 12V15M17 14L18.5 16.5M31 14L29.5 16.5"/>`,
  ),
  'concern-blackheads': concern(
    '#E4E5EE',
    `<path d="M21 12C21 20 15 27 15 31C15 35 20 36 24 34C28 36 33 35 33 31C33 27 27 20 27 12"/>${full(dots([22, 25, 1.4], [26, 27, 1.4], [23, 30, 1.4], [27, 22, 1.4]))}`,
  ),
  'concern-skinHealth': concern(
    '#E8F1E6',
    '<path d="M24 35C15 29 12 25 12 20.5C12 14 21 12 24 18C27 12 36 14 36 20.5C36 25 33 29 24 35Z"/>',
  ),

  /** What answers and photo suggest, also laid over the icon of a concern */
  'concern-suggested': {
    width: 40,
    height: 40,
    // Radius 19 and half the stroke of 2 fill the box of 40 exactly. The white edge sets the badge
    // off from the icon it covers.
    draw: () =>
      '<circle cx="20" cy="20" r="19" fill="#333369" stroke="#FFFFFF" stroke-width="2"/><path d="M20 9L23 16.5L31 17.2L25 22.4L26.8 30.2L20 26L13.2 30.2L15 22.4L9 17.2L17 16.5Z" fill="#FFFFFF"/>',
  },

  'photo-tip-light': tip(
    '<circle cx="24" cy="24" r="8"/><path d="M24 6V10M24 38V42M6 24H10M38 24H42M11.3 11.3L14 14M34 34L36.7 36.7M36.7 11.3L34 14M14 34L11.3 36.7"/>',
  ),
  'photo-tip-hair': tip(
    '<circle cx="15" cy="26" r="7"/><circle cx="33" cy="26" r="7"/><path d="M22 25C23 24 25 24 26 25M8 25L5 22M40 25L43 22M9 41L39 9"/>',
  ),
  'photo-tip-face': tip(
    '<path d="M18 40V24H30V40ZM20 24V18H28V24M21 18V11L27 8V18"/><path d="M9 41L39 9"/>',
  ),
  'photo-tip-smile': tip(
    `<path d="${head}M19 20V21M29 20V21M19.5 30C22 33 26 33 28.5 30M24 22V26"/>`,
  ),
} satisfies Record<string, Drawing>
