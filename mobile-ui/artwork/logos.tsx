/*
 * Draws the logos from a few shared paths. A Form joins a size, a view box and the lines to
 * stroke, and Logo paints them in one colour with the filled drop on top. The exports differ in
 * their form and default colour; props come last, so a caller can change the size while the view
 * box stays and the drawing scales.
 */
import type { ColorValue } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import type { PictureProps } from './picture'

type Props = PictureProps & { color?: ColorValue }

const app =
  'M2 21a10 10 0 1 1 20 0A10 10 0 1 1 2 21Zm0 0V41M27 21H47a10 10 0 1 0-2.34 6.43M52 2V25.5A5.5 5.5 0 0 0 57.5 31m10-27V25.5A5.5 5.5 0 0 0 73 31h1M62.5 11H74m5 10a10 10 0 1 1 20 0 10 10 0 1 1-20 0Z'
/**
 * Lies inside the last ring of the app's path, around x 89. It is filled, not stroked, so it
 * stands apart from the lines of a form.
 */
const drop = 'M89 16.4l2.6 4.5a3 3 0 1 1-5.2 0Z'
const maker =
  'M27.6 42.2a3.57 3.57 0 1 1 7.14 0 3.57 3.57 0 1 1-7.14 0Zm12.57 3.4V38.8h2.04a1.87 1.87 0 0 1 0 3.74H40.17m2.04 0 2.04 3.06m5.42-6.8 2.89 6.8 2.89-6.8m5.43 6.8 2.89-6.8 2.89 6.8m5.42 0V38.8l4.93 6.8V38.8m5.43 0H87.2m-2.38 0v6.8m7.8 0 2.89-6.8 2.89 6.8'
const registeredMark =
  'M93.6 4.9a3.4 3.4 0 1 1 6.8 0 3.4 3.4 0 1 1-6.8 0Zm2.2 1.8V3.1h1.4a1.05 1.05 0 0 1 0 2.1H95.8m1.3 0 1.2 1.5'

type Form = {
  /** Own size, in points */
  width: number
  height: number
  viewBox: string
  /**
   * Widths count in units of the view box. In the powered form, 90 points for 48 units make 2.3
   * about 4.3 points. The paths serve as React keys, so each may stand only once in a form.
   */
  lines: [d: string, width: number][]
}

const icon: Form = { width: 75, height: 32, viewBox: '0 0 101 43', lines: [[app, 2.3]] }
const powered: Form = {
  width: 190,
  height: 90,
  viewBox: '0 0 101 48',
  lines: [
    [app, 2.3],
    [maker, 1.15],
  ],
}
/**
 * Gives a new form and leaves the given one as it was, since that is drawn without the mark too.
 * The mark reaches x 100.8 with its stroke, just within the 101 units.
 */
const registered = (form: Form): Form => ({
  ...form,
  lines: [...form.lines, [registeredMark, 0.8]],
})
const iconRegistered = registered(icon)
const poweredRegistered = registered(powered)

function Logo({ form, color = '#252525', ...props }: Props & { form: Form }) {
  const { lines, ...frame } = form
  return (
    <Svg fill="none" {...frame} {...props}>
      {lines.map(([d, width]) => (
        <Path
          key={d}
          d={d}
          stroke={color}
          strokeWidth={width}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
      <Path d={drop} fill={color} />
    </Svg>
  )
}

export const PeltoLogoIcon = (props: Props) => <Logo form={icon} {...props} />
export const PeltoLogoIconRegistered = (props: Props) => <Logo form={iconRegistered} {...props} />

/** With the maker's name below. */
export const PeltoLogoPowered = (props: Props) => <Logo form={powered} {...props} />
export const PeltoLogoPoweredRegistered = (props: Props) => (
  <Logo form={poweredRegistered} {...props} />
)
/**
 * The white comes before the props, so a colour given by the caller replaces it.
 */
export const PeltoLogoPoweredWhite = (props: Props) => (
  <Logo form={powered} color="#FFFFFF" {...props} />
)
export const PeltoLogoPoweredWhiteRegistered = (props: Props) => (
  <Logo form={poweredRegistered} color="#FFFFFF" {...props} />
)

/**
 * The view box begins at y 37, where the maker's lines are. The drop that Logo adds ends above y
 * 26 and so falls outside the frame.
 */
const makerAlone: Form = { width: 84, height: 10, viewBox: '23 37 78 10', lines: [[maker, 1.15]] }

export const MakerLogo = (props: Props) => <Logo form={makerAlone} {...props} />
