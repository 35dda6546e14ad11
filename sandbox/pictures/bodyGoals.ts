import type { Drawing } from './pen.ts'

const sign = (size: number, shapes: string): Drawing => ({
  width: size,
  height: size,
  draw: () => `<g stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
})

export const bodyGoals = {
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
