/*
 * Draws small signs of 48 by 48 in flat colours, without need of a pen. The free and the chosen
 * sign share one ring, so the outline stays put when the choice changes.
 */
import type { Drawing } from './pen.ts'

const ink = '#252525'

const sign = (shapes: string): Drawing => ({ width: 48, height: 48, draw: () => shapes })

/**
 * Half of the stroke lies outside the radius: 19 + 1.25 leaves 3.75 free on each side.
 */
const ring = `<circle cx="24" cy="24" r="19" fill="#FFF" stroke="${ink}" stroke-width="2.5"/>`

/** Beside the sounds among which people choose */
export const routineEditing = {
  'sign-free': sign(ring),
  'sign-chosen': sign(`${ring}<circle cx="24" cy="24" r="11.5" fill="#0DA7CB"/>`),
  'sign-play': sign(
    `<path d="M15 9.5Q15 6 18 8L38 21.5Q41 24 38 26.5L18 40Q15 42 15 38.5Z" fill="${ink}"/>`,
  ),
  'sign-pause': sign(`<path d="M12 9H20V39H12ZM28 9H36V39H28Z" fill="${ink}"/>`),
  'sign-sound': sign(
    `<path d="M7 19V29H14L23 37V11L14 19ZM29 19A8 8 0 0 1 29 29M34 13A16 16 0 0 1 34 35" fill="none" stroke="${ink}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
} satisfies Record<string, Drawing>
