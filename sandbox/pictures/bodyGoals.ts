/*
 * Provides tall page backgrounds, small routine signs and selection marks for setting goals.
 * Backgrounds list their shapes from back to front, so shadows come before the things that cast
 * them. The signs are plain shapes in a square and need no pen, as they have no gradients.
 */
import { bodyDevice } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing } from './pen.ts'
import { shelf } from './products.ts'
import { sitter } from './scenes.ts'
import { at, plinth, scenes, twig } from './setting.ts'

/**
 * Width and height are both the given size, so shapes must use coordinates from 0 to it.
 */
const sign = (size: number, shapes: string): Drawing => ({
  width: size,
  height: size,
  // Round ends and joins are set on the group, and the shapes inherit them.
  draw: () => `<g stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
})
/** The app gives it its colour. */
const kind = (path: string) =>
  sign(60, `<path d="${path}" fill="none" stroke="#252525" stroke-width="3.2"/>`)

/** Behind a phone's page. Dark texts lie over it, so what there is to see is below the middle. */
const page = scenes(390, 844)

/**
 * The landing rings go from the widest to the narrowest, so the half-clear whites add up towards
 * the middle; a radius of 190 leaves 5 free on each side of the 390 wide page. In the welcome
 * picture the device's middle, 70 * 0.8 = 56, lands at 148, close to its shadow at 150.
 */
export const bodyGoals = {
  'goal-landing': page('sky', [195, 200], pen => [
    at(330, 830, twig('#4A6987', 0.1), 2, -12),
    ...[190, 130, 70].map(
      radius =>
        `<circle cx="195" cy="540" r="${radius}" fill="${pen.down('#FFFFFF/0.5', '#FFFFFF/0.1')}"/>`,
    ),
  ]),
  'onboarding-welcome': page('sky', [120, 200], pen => [
    at(60, 860, twig('#4A6987', 0.1), 2.2, 10),
    plinth(pen, 195, 640, 170, 300, ['#91ACC8', '#ACC1D9@30', '#7696B6'], ['#FFFFFF', '#D6E2F0']),
    at(150, 642, shadow(pen, 60)),
    at(92, 382, bodyDevice(pen, 'corvessa'), 0.8),
    at(270, 650, shelf.bodyLotion(pen), 1.1),
  ]),
  'onboarding-routine': page('mauve', [120, 200], () => [
    at(350, 860, twig('#726477', 0.12), 2.4, -14),
    at(30, 860, twig('#726477', 0.08), 1.7, 16),
  ]),
  'onboarding-complete': page('sky', [195, 300], pen => [
    at(45, 440, sitter(pen, { skin: 'golden', top: ['#FFFFFF', '#C7D6EA'] }), 1.25),
  ]),
  // A leaf, a spark, and a pulse that comes to rest
  'kind-restore': kind('M14 46C10 24 24 12 48 12C50 36 38 50 16 44M14 50C18 38 26 29 36 24'),
  'kind-revitalize': kind(
    'M28 10C29 24 33 29 46 31C33 33 29 38 28 52C27 38 23 33 10 31C23 29 27 24 28 10ZM46 8V18M41 13H51',
  ),
  'kind-recover': kind('M6 32H17L23 16L33 46L39 32H54'),
  'goal-target': sign(
    140,
    `<circle cx="66" cy="74" r="60" fill="#FFFFFF" stroke="#647692" stroke-width="7"/>
<circle cx="66" cy="74" r="39" fill="#D6E2F0" stroke="#647692" stroke-width="7"/>
<circle cx="66" cy="74" r="17" fill="#647692"/>
<path d="M66 74L118 22M102 38V18L118 4V22H136L122 38Z" fill="#F1B184" stroke="#293A4A" stroke-width="6"/>`,
  ),
  'concern-selected': sign(
    48,
    '<circle cx="24" cy="24" r="21" fill="#252525"/><path d="M14 25L21 32L34 17" fill="none" stroke="#FFF" stroke-width="4"/>',
  ),
  'concern-unselected': sign(
    48,
    '<circle cx="24" cy="24" r="20" fill="#FFF" stroke="#8C8C8C" stroke-width="3"/>',
  ),
} satisfies Record<string, Drawing>
