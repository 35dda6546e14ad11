/*
 * Draws coloured marks over a face for those of the given features that have a score. Each score
 * becomes a share from 0 to 1, which sets how many lines or dots there are or how opaque a patch
 * is. The coordinates are those of `FaceLayer`, which puts 0 0 at the middle of the face and
 * scales the units to the window. Positions come from fixed tables or a seeded row of numbers, so
 * the same scores give the same picture again.
 */
import type { ComponentType } from 'react'
import { Circle, Ellipse, Path } from 'react-native-svg'
import type { SkinAnalysisResult, SkinFeature } from './contract'
import { FaceLayer } from './FaceLayer'
import { seededRandom } from './scoreSkin'

type Props = { scores: SkinAnalysisResult; features: readonly string[] }

/** The lower the score, the more there is to see. */
export const FaceMarks = ({ scores, features }: Props) => (
  <FaceLayer>
    {features.map(feature => {
      // Feature names are plain strings, so the score or the marks may be missing, and then
      // nothing is drawn. A score of 0 still counts.
      const score = scores[feature]
      const Marks = marks[feature as SkinFeature]
      return Marks && score !== undefined && <Marks key={feature} share={shareOf(score)} />
    })}
  </FaceLayer>
)

/** From 0 for a perfect skin to 1 */
const shareOf = (score: number) => Math.min(1, Math.max(0, (100 - score) / 50))

/**
 * A score of 80 gives a share of (100 - 80) / 50 = 0.4; from 50 down it stays at 1.
 */
type MarksProps = { share: number }

/**
 * The sign of x, so that one outline serves both eyes.
 */
const sides = [-1, 1]

const marks: Record<SkinFeature, ComponentType<MarksProps>> = {
  wrinkle: ({ share }) => <Lines paths={wrinkles} share={share} />,
  // The count may be a fraction: a share of 0.4 asks for 14.8, and `Dots` stops at 15.
  age_spot: ({ share }) => (
    <Dots seed="spots" count={6 + share * 22} radius={3.4} color="#8A4B2A" opacity={0.75} />
  ),
  texture: ({ share }) => (
    <Dots seed="pores" count={60 + share * 160} radius={1.5} color="#3FB8C9" opacity={0.85} />
  ),
  dark_circle: ({ share }) =>
    sides.map(side => (
      <Path
        key={side}
        d={`M${side * 17} -4 C${side * 28} 8 ${side * 56} 8 ${side * 68} -4 C${side * 60} 24 ${side * 26} 24 ${side * 17} -4 Z`}
        fill="#5B3F97"
        opacity={0.3 + share * 0.4}
      />
    )),
  // Three ellipses overlap in the middle of a patch, so 0.32 each at a share of 1 comes to about
  // 0.69 there.
  redness: ({ share }) => <Patches at={redPlaces} color="#E0314B" opacity={0.12 + share * 0.2} />,
  oiliness: ({ share }) => <Patches at={oilyPlaces} color="#F5C518" opacity={0.14 + share * 0.2} />,
  moisture: ({ share }) => <Patches at={dryPlaces} color="#2F7BE5" opacity={0.12 + share * 0.2} />,
}

/** The deepest first */
const wrinkles = [
  'M-50 -88 C-20 -96 20 -96 50 -88',
  'M-28 46 C-40 58 -44 70 -42 84',
  'M28 46 C40 58 44 70 42 84',
  'M-56 -72 C-22 -80 22 -80 56 -72',
  'M74 -16 L88 -24 M75 -11 L90 -11 M74 -6 L87 2',
  'M-74 -16 L-88 -24 M-75 -11 L-90 -11 M-74 -6 L-87 2',
  'M-42 -104 C-16 -111 16 -111 42 -104',
  'M-5 -52 L-6 -36 M5 -52 L6 -36',
]

/**
 * With eight paths, a share of 0 draws 3, 0.4 draws 5 and 1 draws all. They are joined into a
 * single element.
 */
const Lines = ({ paths, share }: MarksProps & { paths: string[] }) => (
  <Path
    d={paths.slice(0, 3 + Math.round(share * (paths.length - 3))).join(' ')}
    fill="none"
    stroke="#F04E98"
    strokeWidth={2.6}
    strokeLinecap="round"
  />
)

/**
 * Width and height serve as radii, so the ellipse is twice as large across.
 */
type Place = readonly [x: number, y: number, width: number, height: number]

const redPlaces: Place[] = [
  [-54, 38, 34, 27],
  [54, 38, 34, 27],
  [0, 32, 17, 22],
]
const oilyPlaces: Place[] = [
  [0, -82, 62, 25],
  [0, 0, 15, 58],
  [0, 112, 26, 17],
]
const dryPlaces: Place[] = [
  [-60, 44, 28, 40],
  [60, 44, 28, 40],
  [0, 108, 34, 20],
  [0, -88, 52, 18],
]

/** Three on top of each other, so that the edges are soft */
const Patches = ({ at, color, opacity }: { at: Place[]; color: string; opacity: number }) =>
  at.flatMap(([x, y, width, height]) =>
    [1, 0.78, 0.55].map(size => (
      <Ellipse
        key={`${x} ${y} ${size}`}
        cx={x}
        cy={y}
        rx={width * size}
        ry={height * size}
        fill={color}
        opacity={opacity}
      />
    )),
  )

type DotsProps = { seed: string; count: number; radius: number; color: string; opacity: number }

/** On the skin, and not on eyes and mouth */
function Dots({ seed, count, radius, color, opacity }: DotsProps) {
  // The row starts afresh at each drawing, so a larger count keeps the earlier dots and adds to
  // them.
  const random = seededRandom(seed)
  const dots: { x: number; y: number; r: number }[] = []
  while (dots.length < count) {
    const x = (random() * 2 - 1) * 82
    const y = random() * 220 - 104
    const isOnFace = (x / 84) ** 2 + ((y - 4) / 122) ** 2 < 1
    // Leaves out the whole band across the face, temples included.
    const isOnEyes = y > -60 && y < 8
    const isOnMouth = Math.abs(x) < 42 && y > 62 && y < 100
    if (isOnFace && !isOnEyes && !isOnMouth) dots.push({ x, y, r: radius * (0.6 + random() * 0.7) })
  }
  return dots.map(({ x, y, r }) => (
    <Circle key={`${x} ${y}`} cx={x} cy={y} r={r} fill={color} opacity={opacity} />
  ))
}
