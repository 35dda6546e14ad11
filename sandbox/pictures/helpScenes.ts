/*
 * Draws the help topics' pictures and gathers them in one record by name. Tables of small
 * functions yield SVG text for phone screens and for steps with a device; scene makers set that
 * text on a wall, and `series` receives a name prefix, the table's keys and the maker. The device
 * steps run for both lines, and the line picks the wall, the device and the height of its button.
 * Lists of strings are in paint order, so later ones cover earlier ones.
 */
import { glisane, treatmentHead } from './devices.ts'
import { films, frameOf } from './films.ts'
import {
  bluetooth,
  charger,
  cross,
  headAbove,
  type Light,
  type Line,
  lights,
  lines,
  helpScene as scene,
  standing,
  tick,
  waves,
} from './helpThings.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { shelf } from './products.ts'
import { phone } from './scenes.ts'
import { keysOf, series } from './series.ts'
import { at, glow, twig } from './setting.ts'

/**
 * At turn 0 it points down, with its tip at y 28; 'help-head-off' passes 180 to make it point up.
 */
const arrow = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    '<path d="M0 -30V26M-14 12L0 28L14 12" fill="none" stroke="#3A3550" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>',
    1,
    turn,
  )

/**
 * `y` is the top of the text bar. The switch is 30 high and starts 10 above it, so both have their
 * middle at y + 5. The knob stands at 157 or 177, which is 15, the radius of the track's corners,
 * from one end or the other.
 */
const toggle = (y: number, isOn: boolean) =>
  `<rect x="24" y="${y}" width="74" height="10" rx="5" fill="#D0D3E2"/><rect x="142" y="${y - 10}" width="50" height="30" rx="15" fill="${isOn ? '#27AE60' : '#D0D3E2'}"/><circle cx="${isOn ? 177 : 157}" cy="${y + 5}" r="11" fill="#FFF"/>`
const line = (y: number, width: number) =>
  `<rect x="24" y="${y}" width="${width}" height="10" rx="5" fill="#E5E5EE"/>`

/**
 * Centred items sit at x 106 in the phone's own coordinates. The keys are also handed to the
 * 'help-phone' series, so a new screen here becomes a picture without further changes.
 */
const screens = {
  bluetooth: () => bluetooth(106, 110) + toggle(186, true) + line(230, 150) + line(256, 110),
  permission: () =>
    bluetooth(106, 100, 0.8) + toggle(166, true) + toggle(216, true) + line(266, 130),
  // The bar is filled to 106 of 152, about 70 per cent.
  update: (pen: Pen) =>
    `${at(76, 50, glisane(pen, 'normal'), 0.5)}<rect x="30" y="232" width="152" height="12" rx="6" fill="#E5E5EE"/><rect x="30" y="232" width="106" height="12" rx="6" fill="#60C6E3"/>${line(264, 120)}`,
  // The bars share one foot: as the top rises by 14 the height grows by 14, so y plus height stays
  // 242. The last one, at index 3, is 62 high and stays grey.
  volume: () =>
    `<path d="M74 96H92L116 74V146L92 124H74Z" fill="#3A3550"/><path d="M130 94Q140 110 130 126M144 82Q162 110 144 138" fill="none" stroke="#3A3550" stroke-width="6" stroke-linecap="round"/>${[0, 1, 2, 3].map(index => `<rect x="${30 + index * 40}" y="${222 - index * 14}" width="30" height="${20 + index * 14}" rx="5" fill="${index < 3 ? '#60C6E3' : '#E5E5EE'}"/>`).join('')}`,
  restart: () =>
    '<path d="M140 96A48 48 0 1 1 72 96" fill="none" stroke="#3A3550" stroke-width="10" stroke-linecap="round"/><path d="M106 60V116" stroke="#3A3550" stroke-width="10" stroke-linecap="round"/>',
  // Its row at the end is about to be pressed.
  forget: (pen: Pen) =>
    `${at(82, 44, glisane(pen, 'normal'), 0.38)}${line(186, 160)}${line(212, 130)}<rect x="20" y="240" width="172" height="34" rx="8" fill="#FBE3E3"/><rect x="36" y="252" width="100" height="10" rx="5" fill="#EB3B3B"/>`,
  sign: () =>
    `<circle cx="106" cy="96" r="30" fill="#B0B2C9"/><path d="M50 186C50 120 162 120 162 186Z" fill="#B0B2C9"/>${line(214, 164)}${line(240, 110)}`,
} satisfies Record<string, (pen: Pen) => string>

/** A phone whose upper part is in view */
const phoneScene = (name: keyof typeof screens): Drawing =>
  scene('sky', [320, 140], pen => [
    at(80, 400, twig('#4A6987', 0.12), 1.3, -10),
    at(214, 34, phone(pen, screens[name](pen))),
  ])

/** A handle so near that one sees its light */
const lightScene = (line: Line) => (light: Light) =>
  scene(lines[line].wall, [320, 180], pen => [
    glow(pen, 320, 180, 210, lights[light], 0.4),
    at(320, 180 + (312 - lines[line].button) * 1.7, standing(pen, line, light), 1.7),
  ])

const cloth = (pen: Pen) =>
  `<path d="M-74 -30C-40 -56 30 -52 70 -26C84 0 78 40 60 58C20 44 -20 66 -62 46C-84 24 -86 -6 -74 -30Z" fill="${pen.slant('#FFFFFF', '#E4F3F8', '#99D6EA')}"/><path d="M-52 -14C-20 -30 20 -26 48 -8M-54 14C-20 0 20 6 52 22" fill="none" stroke="#69B3E7" stroke-width="3" opacity=".6"/>`

const stepsOf = {
  charging: (pen, line) => [
    at(320, 318, charger(pen)),
    at(320, 320, standing(pen, line, 'orange'), 0.94),
  ],
  charged: (pen, line) => [
    at(320, 318, charger(pen)),
    at(320, 320, standing(pen, line, 'green'), 0.94),
    tick(430, 90),
  ],
  // `standing` puts the button 312 minus `button` above the base, so the base is moved down by
  // that distance, scaled. For glisane this is 104 * 1.5 = 156: the base lands at 336 and the
  // button at 180, in the middle of the rings.
  button: (pen, line) => [
    at(320, 180 + (312 - lines[line].button) * 1.5, standing(pen, line), 1.5),
    ...[22, 38, 54].map(
      (radius, index) =>
        `<circle cx="320" cy="180" r="${radius}" fill="none" stroke="#3A3550" stroke-width="5" opacity="${1 - index * 0.3}"/>`,
    ),
  ],
  near: (pen, line) => [
    at(216, 336, shadow(pen, 60)),
    at(216, 336, standing(pen, line, 'blue'), 0.94),
    waves(276, 180),
    at(372, 44, phone(pen, bluetooth(106, 150)), 0.68),
  ],
  connected: (pen, line) => [
    at(216, 336, shadow(pen, 60)),
    at(216, 336, standing(pen, line, 'turquoise'), 0.94),
    at(372, 44, phone(pen, tick(106, 170, 1.6)), 0.68),
  ],
  // The cloth comes last so that it overlaps the device.
  cleaning: (pen, line) => [
    at(290, 340, shadow(pen, 60)),
    at(290, 340, standing(pen, line), 0.98),
    at(370, 120, cloth(pen), 1.1, -12),
  ],
  using: (pen, line) => [lines[line].use(pen)],
  // A line other than glisane gets the body lotion, so a third line would show it too.
  gel: (pen, line) => [
    at(240, 336, shadow(pen, 60)),
    at(240, 336, standing(pen, line), 0.96),
    at(400, 336, (line === 'glisane' ? shelf.deviceGel : shelf.bodyLotion)(pen), 1.4),
  ],
  // Water runs over it.
  water: (pen, line) => [
    at(300, 340, standing(pen, line), 0.98),
    `<path d="M470 0V60C470 90 440 96 440 130V360H500V130C500 96 530 90 530 60V0Z" fill="${pen.down('#99D6EA/0.9', '#D9F4FB/0.6')}"/>`,
    cross(410, 84),
  ],
} satisfies Record<string, (pen: Pen, line: Line) => string[]>

const steps = keysOf(stepsOf)
const stepScenes = <Name extends Line>(name: Name) =>
  series(`help-${name}`, steps, step =>
    scene(lines[name].wall, [320, 140], pen => stepsOf[step](pen, name)),
  )

/**
 * `icon` is called here above its declaration, which works because function declarations are
 * hoisted; a const arrow in its place would throw while the module loads. Among the spreads, a
 * repeated name would silently replace the earlier picture. The four heads stand at x 110, 250,
 * 390 and 530, evenly about the middle at 320.
 */
export const helpScenes = {
  ...stepScenes('glisane'),
  ...stepScenes('corvessa'),
  ...series('help-glisane-light', keysOf(lights), lightScene('glisane')),
  ...series('help-corvessa-light', keysOf(lights), lightScene('corvessa')),
  ...series('help-phone', keysOf(screens), phoneScene),
  ...series('help-video', keysOf(films), name => frameOf(name, 3.4)),
  'help-head-off': scene('lilac', [320, 140], pen => [
    at(268, 110, headAbove(pen, 54), 0.8),
    arrow(430, 110, 180),
  ]),
  'help-head-on': scene('lilac', [320, 140], pen => [
    at(268, 110, headAbove(pen, 54, 'firm'), 0.8),
    arrow(430, 110, 0),
  ]),
  'help-heads': scene('lilac', [320, 140], pen =>
    (['gentle', 'normal', 'firm', 'accent'] as const).map((head, index) =>
      at(110 + index * 140, 180, treatmentHead(pen, head), 1.25),
    ),
  ),
  'help-icon-face': icon(
    '<path d="M12 3C17 3 19 7 18.6 12C18.2 17 15 21 12 21S5.8 17 5.4 12C5 7 7 3 12 3ZM9 11V11.100M15 11V11.100M9.5 15.500C11 16.8 13 16.8 14.5 15.5"/>',
  ),
  'help-icon-body': icon(
    '<path d="M12 2.4a2 2 0 1 0 0 4 2 2 0 1 0 0 -4ZM8.5 8.5H15.500C16.5 8.5 17 9.2 17 10V15H15V21.500H12.600V16H11.400V21.500H9V15H7V10C7 9.2 7.5 8.5 8.5 8.5Z" fill="#252525" stroke-width=".8"/>',
  ),
} satisfies Record<string, Drawing>

/** The app gives it its colour. */
function icon(lines: string): Drawing {
  return {
    width: 24,
    height: 24,
    // Paths inherit these attributes unless they set their own: the face stays an outline, while
    // the body brings its own fill and a thinner stroke.
    draw: () =>
      `<g fill="none" stroke="#252525" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
  }
}
