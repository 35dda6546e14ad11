/*
 * Turns one path string per feature into two icon components, active and inactive, which differ
 * only in their colours. The components are made once, while the module loads, so they keep their
 * identity between renders. Another line in drawings is enough for another pair; a key without one
 * gives undefined, which the Partial type makes callers reckon with.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ComponentType } from 'react'
import Svg, { Circle, G, Path } from 'react-native-svg'

export type ToggleImage = ComponentType<{ width: number; height: number }>

/** Lines on a grid of 24; a line without length is a dot. */
const drawings = {
  All: 'M12 3.5c4.4 0 7 3.2 7 7.8 0 5-3.2 9.2-7 9.2s-7-4.2-7-9.2c0-4.6 2.6-7.8 7-7.8ZM9.2 10.8h.01M14.8 10.8h.01M9.6 15.6c1.4 1.1 3.4 1.1 4.8 0',
  Wrinkles:
    'M4 7.5c1.3-1.6 2.7-1.6 4 0s2.7 1.6 4 0 2.7-1.6 4 0 2.7 1.6 4 0M4 12.5c1.3-1.6 2.7-1.6 4 0s2.7 1.6 4 0 2.7-1.6 4 0 2.7 1.6 4 0M4 17.5c1.3-1.6 2.7-1.6 4 0s2.7 1.6 4 0 2.7-1.6 4 0 2.7 1.6 4 0',
  Spots:
    'M5.5 8.5a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0ZM13 15.5a3 3 0 1 0 6 0 3 3 0 1 0-6 0ZM15.5 6.5h.01M7.5 16h.01M11.5 12.5h.01M18.5 9.5h.01M10.5 19h.01',
  Texture:
    'M6 6h.01M12 6h.01M18 6h.01M9 9h.01M15 9h.01M6 12h.01M12 12h.01M18 12h.01M9 15h.01M15 15h.01M6 18h.01M12 18h.01M18 18h.01',
  'Dark Circles':
    'M3.5 10c2.4-3.4 5.2-5 8.5-5s6.1 1.6 8.5 5c-2.4 3-5.2 4.5-8.5 4.5S5.9 13 3.5 10ZM10 9.7a2 2 0 1 0 4 0 2 2 0 1 0-4 0ZM5 16c4.2 2.6 9.8 2.6 14 0M8 19.6c2.6.9 5.4.9 8 0',
  Redness:
    'M12.2 3.5c.4 3.4 5.6 5.4 5.6 10.6a5.8 5.8 0 0 1-11.6 0c0-2.4 1.2-3.9 2.4-5.1.3 1.5 1 2.3 1.8 2.6-.3-3 .3-6 1.8-8.1Z',
  Oiliness:
    'M10.5 6c2.8 3.6 5 6 5 9a5 5 0 0 1-10 0c0-3 2.2-5.4 5-9ZM8.3 15.2a2.3 2.3 0 0 0 1.9 2.2M18 3.5v5M15.5 6h5',
  Moisture:
    'M9 3.5c2.5 3.2 4.4 5.4 4.4 8a4.4 4.4 0 0 1-8.8 0c0-2.6 1.9-4.8 4.4-8ZM16.5 12.5c1.7 2.2 3 3.6 3 5.3a3 3 0 0 1-6 0c0-1.7 1.3-3.1 3-5.3Z',
}

/**
 * The inactive ground is partly transparent, so what lies behind the icon shows through.
 */
const looks = {
  active: { ground: colors.white, line: colors.accentA500 },
  inactive: { ground: 'rgba(37, 37, 37, 0.55)', line: colors.white },
}

/**
 * Binds the drawing and its colours, and returns a component that takes only the size. Scaled by
 * 1.5, the grid of 24 becomes 36 wide; half of that is 18, and 32 + 18 = 50 and 9.5 + 18 = 27.5
 * give the circle's centre. Another scale therefore needs another translation. The round line cap
 * is what makes the lines without length show as dots.
 */
const draw =
  (drawing: string, { ground, line }: { ground: string; line: string }): ToggleImage =>
  size => (
    <Svg aria-hidden viewBox="0 0 100 55" {...size}>
      <Circle cx={50} cy={27.5} r={26.5} fill={ground} />
      <G transform="translate(32 9.5) scale(1.5)">
        <Path
          d={drawing}
          fill="none"
          stroke={line}
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </G>
    </Svg>
  )

/** What the result can show, by the toggles' keys */
export const AssessmentToggleImages: Partial<
  Record<string, { active: ToggleImage; inactive: ToggleImage }>
> = Object.fromEntries(
  Object.entries(drawings).map(([key, drawing]) => [
    key,
    { active: draw(drawing, looks.active), inactive: draw(drawing, looks.inactive) },
  ]),
)
