import type { Drawing, Pen, Stop } from './pen.ts'

/** Puts something elsewhere, in another size, or turned by so many degrees. */
export const at = (x: number, y: number, content: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${content}</g>`

export const ground = (width: number, height: number, fill: string) =>
  `<rect width="${width}" height="${height}" fill="${fill}"/>`

/** Soft light around a point. */
export const glow = (
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  colour = '#FFFFFF',
  strength = 0.8,
) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${pen.round(`${colour}/${strength}`, `${colour}/${strength * 0.5}@45`, `${colour}/0`)}"/>`

/** A round stand, the middle of its top at x and y. */
export function plinth(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  height: number,
  sides: Stop[],
  top: Stop[],
) {
  const depth = radius * 0.2
  return at(
    x,
    y,
    `<path d="M${-radius} 0V${height}A${radius} ${depth} 0 0 0 ${radius} ${height}V0Z" fill="${pen.across(...sides)}"/>
<ellipse rx="${radius}" ry="${depth}" fill="${pen.slant(...top)}"/>`,
  )
}

/** A twig whose leaves stand in pairs, upright from 0 to 240 high; as a shadow or as a plant. */
export function twig(fill: string, opacity = 1) {
  const pairs = [0, 1, 2, 3, 4, 5].map(index => {
    const y = -40 - index * 36
    const size = 1 - index * 0.1
    const leaf = (side: number) =>
      `M0 ${y}C${side * 16 * size} ${y - 34 * size} ${side * 44 * size} ${y - 44 * size} ${side * 66 * size} ${y - 40 * size}C${side * 56 * size} ${y - 14 * size} ${side * 28 * size} ${y + 4} 0 ${y}Z`
    return leaf(1) + leaf(-1)
  })
  const path = pairs.join('').replace(/\d+\.\d+/g, number => String(Math.round(Number(number))))
  return `<path d="${path}M-1.5 0L0 -250L1.5 0Z" fill="${fill}" opacity="${opacity}"/>`
}

/** As in a mirror: what looked to the left now looks to the right. */
export const mirrored = (content: string) => `<g transform="scale(-1 1)">${content}</g>`

/** The walls that scenes stand before, from the lit corner to the far one. */
export const walls = {
  lilac: ['#F8F7FA', '#D0D3E2', '#B0B2C9'],
  mauve: ['#FBF9FC', '#F2F0F7', '#E6D9E8'],
  sky: ['#F4F9FE', '#D6E2F0', '#ACC1D9'],
  sand: ['#FBF4EA', '#F4E3C0', '#F2C298'],
  rose: ['#FDF1EE', '#ECDBC7', '#D2B6B2'],
  sage: ['#F4F8F2', '#D5E6D1', '#ABC2AD'],
  dawn: ['#FFF3E8', '#FFE0C4', '#FEBA7C'],
  night: ['#6A6B94', '#454677', '#293A4A'],
} satisfies Record<string, Stop[]>

/** Makes drawings of one size: a wall, light around a point, and things before it. */
export const scenes =
  (width: number, height: number) =>
  (
    wall: keyof typeof walls,
    [x, y]: [number, number],
    things: (pen: Pen) => string[],
  ): Drawing => ({
    width,
    height,
    draw: pen =>
      [
        ground(width, height, pen.slant(...walls[wall])),
        glow(pen, x, y, height * 0.8, '#FFFFFF', wall === 'night' ? 0.25 : 0.8),
        ...things(pen),
      ].join('\n'),
  })
