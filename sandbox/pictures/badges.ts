/*
 * Draws a shield-shaped badge for each award, once in colour and once in grey. One table gives
 * each award its two colours and a function for its sign, and the table's keys become the list of
 * names, so a new entry yields both pictures. Signs are drawn around the point 0,0 and moved to
 * the middle of the shield afterwards.
 */
import { bodyDevice, glisane, treatmentHead } from './devices.ts'
import type { Drawing, Pen } from './pen.ts'
import { series } from './series.ts'
import { at } from './setting.ts'

const line = (d: string, width = 6) =>
  `<path d="${d}" fill="none" stroke="#FFF" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
const solid = (d: string) => `<path d="${d}" fill="#FFF"/>`
/**
 * Three digits get smaller type to fit the shield: '10' is set at 42 and '100' at 32. The baseline
 * at 14 brings the digits' middle near 0.
 */
const number = (text: string) =>
  `<text y="14" font-family="Inter,Helvetica,Arial,sans-serif" font-size="${text.length > 2 ? 32 : 42}" font-weight="700" text-anchor="middle" fill="#FFF">${text}</text>`

/**
 * The shift undoes the scaled middle of the device: 60 * 0.28 is about 17, so the device ends up
 * centred on 0.
 */
const face = (pen: Pen) => at(-17, -40, glisane(pen, 'normal'), 0.28)
const body = (pen: Pen) => at(-20, -42, bodyDevice(pen, 'corvessa'), 0.28)

const violet = ['#B48AF0', '#7123D9']
const blue = ['#99D6EA', '#3783B9']
const slate = ['#ACC1D9', '#4A6987']
const rose = ['#F2A6D6', '#B61A73']
const gold = ['#FDCF8A', '#DF7A1C']
const green = ['#9CE29C', '#387155']

/** What an award is given for, in the middle of its badge. */
const signs = {
  'first-treatment': [blue, face],
  'first-routine': [slate, body],
  pairing: [violet, () => line('M-12 -18L12 12L0 24V-26L12 -14L-12 16')],
  preset: [violet, () => solid('M-16 -26H16V26L0 13L-16 26Z')],
  'ten-times': [blue, () => number('10')],
  'fifty-times': [rose, () => number('50')],
  'hundred-times': [gold, () => number('100')],
  'week-streak': [
    gold,
    () =>
      solid(
        'M2 -30C6 -14 22 -8 22 10A22 20 0 0 1 -22 10C-22 0 -16 -6 -12 -12C-10 -6 -8 -4 -5 -3C-6 -14 -4 -24 2 -30Z',
      ),
  ],
  'month-streak': [
    green,
    () =>
      `${line('M-22 -16H22V22H-22ZM-22 -5H22M-11 -24V-14M11 -24V-14', 5)}${line('M-8 8L-2 14L9 3', 5)}`,
  ],
  'early-bird': [
    gold,
    () =>
      `<circle cy="2" r="12" fill="#FFF"/>${line('M0 -24V-18M0 22V28M-26 2H-20M20 2H26M-18 -16L-14 -12M18 -16L14 -12M-18 20L-14 16M18 20L14 16', 5)}`,
  ],
  'night-owl': [slate, () => solid('M-2 -26A27 27 0 1 0 26 10A23 23 0 0 1 -2 -26Z')],
  'top-score': [
    rose,
    () => solid('M0 -28L8.5 -9L28 -7L13 6L17.5 26L0 15.5L-17.5 26L-13 6L-28 -7L-8.5 -9Z'),
  ],
  'weekly-goal': [
    green,
    () => `<circle r="24" fill="none" stroke="#FFF" stroke-width="5"/>${line('M-11 1L-3 9L12 -8')}`,
  ],
  'all-areas': [
    slate,
    () =>
      `<circle cy="-20" r="8" fill="#FFF"/>${line('M-22 -2L0 -4L22 -2M0 -4V10M0 8L-10 28M0 8L10 28', 8)}`,
  ],
  accent: [rose, (pen: Pen) => at(0, 0, treatmentHead(pen, 'accent'), 0.66)],
} satisfies Record<string, [string[], (pen: Pen) => string]>
type Award = keyof typeof signs
const awards = Object.keys(signs) as Award[]

/**
 * Spans 5 to 115 across and 3 to 131 down, so its middle is at 60,67.
 */
const shield =
  'M60 3L110 30Q115 33 115 39V95Q115 101 110 104L60 131L10 104Q5 101 5 95V39Q5 33 10 30Z'

const badge =
  (earned: boolean) =>
  (award: Award): Drawing => ({
    width: 120,
    height: 134,
    draw: pen => {
      const [colours, sign] = signs[award]
      const [light = '', dark = ''] = earned ? colours : ['#D5D5D5', '#A8A8A8']
      // Device signs bring their own colours, so the filter takes these out; white signs come
      // through it unchanged apart from the group's opacity.
      const grey = '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>'
      // The same shield is laid twice, the second at 0.88 around 60,67, which leaves a pale rim
      // about 6.6 wide at the sides.
      return `${earned ? '' : grey}
<path d="${shield}" fill="${pen.slant('#FFFFFF', light, dark)}"/>
${at(60, 67, at(-60, -67, `<path d="${shield}" fill="${pen.slant(light, dark)}"/>`), 0.88)}
<path d="M60 10L104 34V62C80 74 40 74 16 62V34Z" fill="#FFF" opacity=".14"/>
<g${earned ? '' : ' filter="url(#grey)" opacity=".8"'}>${at(60, 68, sign(pen))}</g>`
    },
  })

/** Each badge in its colours, and grey for those who have not earned it yet. */
export const badges = {
  ...series('badge', awards, badge(true)),
  ...series('badge-grey', awards, badge(false)),
}
