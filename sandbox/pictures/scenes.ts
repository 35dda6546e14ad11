import { type BodyLine, bodyDevice, glisane } from './devices.ts'
import type { Pen } from './pen.ts'
import { hairs, holdingHand, type Look, profile, type Skin, skins } from './people.ts'
import { at, glow, ground } from './setting.ts'

/** A woman with the facial device at her cheek; measures as `profile`. */
export function facialTreatment(pen: Pen, look: Look) {
  const device = at(-60, -50, glisane(pen, 'back') + holdingHand(pen, look.skin))
  return `${profile(pen, look)}
${glow(pen, 135, 200, 56, '#FFFFFF', 0.7)}
${at(135, 200, device, 0.76, -32)}`
}

/** A woman with her own hand at her cheek; measures as `profile`. */
export const touch = (pen: Pen, look: Look) =>
  profile(pen, look) + at(100, 120, holdingHand(pen, look.skin), 0.8, 12)

/** A body device on a bent leg, 390 wide, from the hand's arm (y 0) past the knee (y 240) down. */
export function bodyTreatment(pen: Pen, { skin, line }: { skin: Skin; line: BodyLine }) {
  const device = bodyDevice(pen, line, 'back') + at(8, 20, holdingHand(pen, skin, true))
  return `
<path d="M430 300C330 262 224 238 152 246C98 252 66 292 64 344C62 404 84 450 78 540C72 640 50 740 40 860H150C178 760 208 660 204 580C202 536 192 512 208 496C270 520 350 566 430 610Z" fill="${pen.slant(skin.light, skin.base, skin.shade)}"/>
<path d="M430 296C390 280 352 268 322 262C306 360 312 470 338 568L430 630Z" fill="${pen.across('#D6E2F0', '#FFFFFF@25', '#E5EDF6')}"/>
<path d="M352 274C340 360 344 470 366 576M392 286C382 380 386 480 402 592" fill="none" stroke="#ACC1D9" stroke-width="2" opacity=".6"/>
${at(200, 400, at(-70, -60, device), 0.9, -140)}`
}

/** A phone, 212 by 430, whose screen shows something. */
export const phone = (pen: Pen, screen: string) => `
<rect x="-9" y="-9" width="230" height="448" rx="40" fill="${pen.slant('#5C5480', '#252525')}"/>
<g clip-path="${pen.clip('<rect width="212" height="430" rx="32"/>')}">${ground(212, 430, '#FFFFFF')}${screen}</g>
<rect x="76" y="10" width="60" height="16" rx="8" fill="#252525"/>
<rect x="76" y="414" width="60" height="4" rx="2" fill="#252525"/>`

/** The skin consultation on a phone: a face with measured points, and what came of it. */
export function skinAdvice(pen: Pen, look: Look) {
  const points = [
    [74, 116],
    [98, 214],
    [66, 262],
    [150, 208],
  ]
    .map(
      ([x, y]) =>
        `<circle cx="${x}" cy="${y}" r="13" fill="#FFF" opacity=".35"/><circle cx="${x}" cy="${y}" r="5" fill="#FFF"/>`,
    )
    .join('')
  const bar = (y: number, part: number, colour: string) =>
    `<rect x="18" y="${y}" width="176" height="7" rx="3.5" fill="#EDEDED"/><rect x="18" y="${y}" width="${176 * part}" height="7" rx="3.5" fill="${colour}"/>`
  return phone(
    pen,
    `<g clip-path="${pen.clip('<path d="M0 0H212V300H0Z"/>')}">
${ground(212, 300, pen.slant('#FDE7E7', '#ECDBC7', '#DFC8BC'))}
${at(20, 72, profile(pen, look) + points, 0.62)}
</g>${bar(326, 0.8, '#60C6E3')}${bar(350, 0.6, '#F1B184')}${bar(374, 0.7, '#9CB5A0')}`,
  )
}

/** Three prints of one face, the newest in front and the brightest; about 330 by 250. */
export function selfies(pen: Pen, look: Look) {
  const frame = pen.clip('<path d="M0 0H120V128H0Z"/>')
  const face = profile(pen, look)
  const print = (light: number) => `
<rect x="-8" y="-4" width="140" height="174" rx="6" fill="#293A4A" opacity=".14"/>
<rect x="-10" y="-10" width="140" height="174" rx="6" fill="#FFF"/>
<g clip-path="${frame}">${ground(120, 128, pen.slant('#FDE7E7', '#F3D2AC'))}${glow(pen, 40, 40, 90, '#FFFFFF', light)}
${at(14, 32, '<use href="#face"/>', 0.32)}</g>
<path d="M36 146H84" stroke="#D0D3E2" stroke-width="5" stroke-linecap="round"/>`
  return `<defs><g id="face">${face}</g></defs>
${at(20, 44, print(0.1), 0.86, -10)}${at(106, 24, print(0.4), 0.93, -2)}${at(204, 30, print(0.9), 1, 7)}`
}

/** Somebody who sits and breathes, seen from behind; 240 by 250, the ground at y 250. */
export function sitter(
  pen: Pen,
  { skin, top }: { skin: keyof typeof skins; top: [string, string] },
) {
  const { base, shade, light } = skins[skin]
  const hair = hairs.brown
  return `
<ellipse cx="120" cy="246" rx="128" ry="14" fill="${pen.round('#2A2440/0.3', '#2A2440/0')}"/>
<path d="M92 196C40 196 4 214 4 232C4 248 40 250 120 250S236 248 236 232C236 214 200 196 148 196Z" fill="${pen.down('#7D7DA2', '#454677')}"/>
<path d="M84 104C66 130 44 168 26 212C22 224 36 230 42 220C60 196 80 170 96 140ZM156 104C174 130 196 168 214 212C218 224 204 230 198 220C180 196 160 170 144 140Z" fill="${pen.down(light, base, shade)}"/>
<path d="M108 64H132V92C146 96 160 100 162 116C164 146 154 172 156 206C140 214 100 214 84 206C86 172 76 146 78 116C80 100 94 96 108 92Z" fill="${pen.across(light, base, shade)}"/>
<path d="M88 112C100 132 140 132 152 112L160 118C162 150 154 176 156 208C140 216 100 216 84 208C86 176 78 150 80 118Z" fill="${pen.across(...top)}"/>
<ellipse cx="120" cy="46" rx="25" ry="31" fill="${pen.slant(hair.light, hair.base, hair.dark)}"/>
<circle cx="120" cy="14" r="14" fill="${pen.slant(hair.light, hair.base, hair.dark)}"/>
<path d="M100 36C110 24 130 24 140 36M98 50C110 40 130 40 142 50" fill="none" stroke="${hair.dark}" stroke-width="2" opacity=".4"/>`
}

/** A phone that is about to take a selfie, with the outline that the face shall fill. */
export const selfie = (pen: Pen, look: Look) =>
  phone(
    pen,
    `${ground(212, 430, pen.slant('#EFE5D7', '#C5A3A7'))}${at(10, 120, profile(pen, look), 0.56)}
<ellipse cx="104" cy="200" rx="84" ry="118" fill="none" stroke="#FFF" stroke-width="3" stroke-dasharray="9 8"/>
<circle cx="106" cy="372" r="24" fill="#FFF" opacity=".5"/><circle cx="106" cy="372" r="18" fill="#FFF"/>`,
  )
