import { dropperBottle } from './packs.ts'
import type { Drawing, Pen } from './pen.ts'
import { at, glow, ground } from './setting.ts'

/** A product alone in the light, square, as the shop shows it. */
const alone = (light: string, tint: string, size: number, pack: (pen: Pen) => string): Drawing => ({
  width: 400,
  height: 400,
  draw: pen => `
${ground(400, 400, pen.slant(light, tint))}
${glow(pen, 150, 130, 220)}
${at(200, 342, pack(pen), size)}`,
})

export const products = {
  'serum-bottle': alone('#F8F7FA', '#F3D2AC', 1.7, pen =>
    dropperBottle(pen, { name: 'Radiance serum', body: '#F1B184', accent: '#88304A' }),
  ),
} satisfies Record<string, Drawing>
