/*
 * Composes the pictures of a first start: a welcome, a choice of market, four tall slides and an
 * avatar. The functions paint from back to front, the wall before the things, since later SVG
 * shapes cover earlier ones. The table at the end joins each function to its size.
 */
import { glisane, treatmentHead } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { hairs, profile, skins } from './people.ts'
import { shelf } from './products.ts'
import { bodyTreatment, facialTreatment, skinAdvice } from './scenes.ts'
import { at, glow, ground, plinth, twig } from './setting.ts'

function welcomeHero(pen: Pen) {
  return `
${ground(390, 428, pen.slant('#FBEFE6', '#F3DCD6', '#DCCBE6'))}
${glow(pen, 60, 60, 220, '#FFF6E8', 0.9)}
${glow(pen, 270, 180, 190)}
${at(46, 96, facialTreatment(pen, { skin: skins.fair, hair: hairs.brown }), 0.92)}`
}

// The slides fill a phone's page, and a small phone cuts off 76 at either end. White texts lie over
// their lower half, from 450 on at the earliest: down there is nothing to look at.

/** Lets things that reach further down end in the colour of the wall. */
const mist = (pen: Pen, colour: string) =>
  `<rect y="400" width="390" height="444" fill="${pen.down(`${colour}/0`, `${colour}/0.92@44`, `${colour}@64`)}"/>`

/**
 * Everything stands at about 414, the top of the plinth: the device ends near 92 + 312 * 1.04 =
 * 416, the loose heads near 390 + 46 * 0.56 = 416. The device's middle, 133 + 60 * 1.04, is the
 * page's 195.
 */
function onboardingDevices(pen: Pen) {
  return `
${ground(390, 844, pen.down('#E4E5EE', '#D0D3E2@36', '#8F90B0@60', '#454677'))}
${at(324, 350, twig('#454677', 0.16), 1.35, -14)}
${glow(pen, 195, 220, 230, '#FFFFFF', 0.75)}
${plinth(pen, 195, 414, 146, 450, ['#8F90B0', '#E4E5EE@30', '#7D7DA2'], ['#F8F7FA', '#D0D3E2'])}
${at(190, 414, shadow(pen, 80))}
${at(133, 92, glisane(pen, 'normal'), 1.04)}
${at(100, 416, shadow(pen, 42))}${at(100, 390, treatmentHead(pen, 'accent'), 0.56)}
${at(290, 416, shadow(pen, 42))}${at(290, 390, treatmentHead(pen, 'firm'), 0.56)}
${mist(pen, '#55567F')}`
}

/**
 * `mist` must come last to cover what reaches down; it begins at 400, before the earliest text at
 * 450, and runs to the lower edge at 844.
 */
function onboardingBody(pen: Pen) {
  return `
${ground(390, 844, pen.down('#E5EDF6', '#ACC1D9@46', '#5B81A5'))}
${glow(pen, 90, 150, 260)}
${at(20, -66, bodyTreatment(pen, { skin: skins.brown, line: 'corvessa' }), 0.95)}
${mist(pen, '#6E91B3')}`
}

function onboardingAdvice(pen: Pen) {
  // The dark square, 1 to the right and 5 lower, shows from behind the white one as its shadow.
  // The drawing goes on top and has to lie around 0, within 30 to each side.
  const chip = (drawing: string) =>
    `<rect x="-29" y="-25" width="60" height="60" rx="18" fill="#293A4A" opacity=".12"/><rect x="-30" y="-30" width="60" height="60" rx="18" fill="#FFF"/>${drawing}`
  const drop = `<path d="M0 -18C8 -7 13 0 13 7A13 13 0 0 1 -13 7C-13 0 -8 -7 0 -18Z" fill="${pen.slant('#94D6E9', '#0DA7CB')}"/>`
  const sun = `<circle r="9" fill="#FD983B"/><path d="M0 -14v-4M0 14v4M14 0h4M-14 0h-4M10 -10l3 -3M-10 10l-3 3M10 10l3 3M-10 -10l-3 -3" stroke="#FD983B" stroke-width="3" stroke-linecap="round"/>`
  // The one slide without `mist`: whatever reaches past 450 stays in sight behind the texts.
  return `
${ground(390, 844, pen.down('#EFE5D7', '#D5E6D1@30', '#8EA994@60', '#557363'))}
${glow(pen, 200, 240, 260)}
${at(306, 414, twig('#557363', 0.2), 1.5, 16)}
${at(118, 90, skinAdvice(pen, { skin: skins.golden, hair: hairs.black }), 0.8, 4)}
${at(98, 306, chip(drop), 0.9, -6)}
${at(298, 140, chip(sun), 0.9, 8)}`
}

function onboardingProducts(pen: Pen) {
  const stone = ['#C78B68', '#F3D2AC@30', '#B87752']
  const top = ['#F9EBDA', '#EBC29B']
  // Laid out in a larger measure and shrunk as a whole below: the lowest thing, at 506, comes to
  // 506 * 0.87 - 16 = 424, above the texts. The things in front come last.
  const shelves = `
${plinth(pen, 195, 486, 184, 500, stone, top)}
${plinth(pen, 262, 358, 98, 118, stone, top)}
${at(262, 358, shelf.bodyLotion(pen), 1.15)}
${plinth(pen, 112, 410, 84, 64, stone, top)}
${at(104, 412, shelf.serum(pen), 1.3)}
${at(190, 502, shelf.moisturiser(pen), 1.1)}
${at(302, 506, shelf.handCare(pen), 0.9)}`
  return `
${ground(390, 844, pen.down('#F4E3C0', '#F2C298@40', '#D08A5A@62', '#8A4A2E'))}
${glow(pen, 120, 170, 260)}
${at(352, 314, twig('#A05A38', 0.2), 1.5, -24)}
${at(26, -16, shelves, 0.87)}
${mist(pen, '#A5633F')}`
}

function marketSelection(pen: Pen) {
  return `
${ground(390, 340, pen.slant('#E5EDF6', '#F2E4CC', '#ECDBC7'))}
${glow(pen, 60, 60, 220)}
${at(37, 96, profile(pen, { skin: skins.golden, hair: hairs.black }), 0.71)}
${at(124, 90, profile(pen, { skin: skins.fair, hair: hairs.copper }), 0.71)}
${at(210, 100, profile(pen, { skin: skins.deep, hair: hairs.black, style: 'curls' }), 0.71)}`
}

function avatar(pen: Pen) {
  // The circle cuts the shoulders, which run down to 222, past the edge. The neck starts at 116,
  // above the chin at 132, so the head is painted after it.
  return `
<g clip-path="${pen.clip('<circle cx="110" cy="110" r="110"/>')}">
${ground(220, 220, pen.slant('#C7D6EA', '#ACC1D9', '#8F90B0'))}
<path d="M90 116H130V150C166 158 186 180 190 222H30C34 180 54 158 90 150Z" fill="${pen.down('#C7D6EA', '#F8F7FA@40', '#E5EDF6')}"/>
<path d="M110 40C134 40 144 58 144 82C144 110 130 132 110 132S76 110 76 82C76 58 86 40 110 40Z" fill="${pen.slant('#FFFFFF', '#F1F5F9')}"/>
</g>`
}

/**
 * Each size repeats the one its function gives to `ground`; change both together, or the wall no
 * longer fits the picture.
 */
export const firstRun = {
  'welcome-hero': { width: 390, height: 428, draw: welcomeHero },
  'market-selection': { width: 390, height: 340, draw: marketSelection },
  'onboarding-devices': { width: 390, height: 844, draw: onboardingDevices },
  'onboarding-body': { width: 390, height: 844, draw: onboardingBody },
  'onboarding-advice': { width: 390, height: 844, draw: onboardingAdvice },
  'onboarding-products': { width: 390, height: 844, draw: onboardingProducts },
  avatar: { width: 220, height: 220, draw: avatar },
} satisfies Record<string, Drawing>
