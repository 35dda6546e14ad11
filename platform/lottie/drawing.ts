import type { LottieDocument } from './contract'

type Value = number | readonly number[]

/** A value at each of these frames, reached gently from the one before */
export const frames = (...keys: [frame: number, value: Value][]) => ({
  a: 1,
  k: keys.map(([t, value], index) => ({
    t,
    s: [value].flat(),
    ...(index < keys.length - 1 && { o: { x: 0.33, y: 0 }, i: { x: 0.67, y: 1 } }),
  })),
})

type Property = Value | ReturnType<typeof frames>

const property = (value: Property) =>
  typeof value === 'object' && 'a' in value ? value : { a: 0, k: value }

type Place = {
  /** The point that lies at `position`, and about which it turns and grows */
  anchor?: Property
  position?: Property
  /** In percent */
  scale?: Property
  /** In degrees */
  turn?: Property
  /** In percent */
  opacity?: Property
}

const place = ({
  anchor = [0, 0],
  position = [0, 0],
  scale = [100, 100],
  turn = 0,
  opacity = 100,
}: Place) => ({
  a: property(anchor),
  p: property(position),
  s: property(scale),
  r: property(turn),
  o: property(opacity),
})

/** "#FF8800" as the format has it */
const color = (hex: string) => [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16) / 255)

export const fill = (hex: string) => ({
  ty: 'fl',
  c: property([...color(hex), 1]),
  o: property(100),
  r: 1,
})

/** From opaque at one point to nothing at another */
export const fade = (hex: string, from: readonly number[], to: readonly number[]) => ({
  ty: 'gf',
  t: 1,
  s: property(from),
  e: property(to),
  g: { p: 2, k: property([0, ...color(hex), 1, ...color(hex), 0, 1, 1, 0]) },
  o: property(100),
  r: 1,
})

/** About its middle */
export const rectangle = (size: readonly [number, number], roundness = 0) => ({
  ty: 'rc',
  s: property(size),
  p: property([0, 0]),
  r: property(roundness),
})

/** Closed, with straight sides */
export const polygon = (...corners: [x: number, y: number][]) => {
  const straight = corners.map(() => [0, 0])
  return { ty: 'sh', ks: { a: 0, k: { i: straight, o: straight, v: corners, c: true } } }
}

export const group = (shapes: object[], where: Place = {}) => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...place(where) }],
})

type Layer = Place & { name: string; shapes: object[]; from?: number; to?: number }

type Drawing = Pick<LottieDocument, 'v' | 'fr' | 'w' | 'h'> & {
  name: string
  frames: number
  /** The first one lies on top. */
  layers: Layer[]
}

/** An animation of shapes. */
export const drawing = ({ name, frames, layers, ...document }: Drawing): LottieDocument => ({
  ...document,
  nm: name,
  ip: 0,
  op: frames,
  ddd: 0,
  assets: [],
  layers: layers.map(({ name, shapes, from = 0, to = frames, ...where }, index) => ({
    ty: 4,
    ind: index + 1,
    nm: name,
    sr: 1,
    ks: place(where),
    ao: 0,
    shapes,
    ip: from,
    op: to,
    st: 0,
    bm: 0,
  })),
  markers: [],
})
