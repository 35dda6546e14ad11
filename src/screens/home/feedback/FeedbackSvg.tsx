/*
 * Draws the picture of the feedback section as vector shapes on a canvas of 91 by 80 units. Later
 * shapes cover earlier ones, so their order matters: the white bubble has to follow the first
 * bubble to hide the corner that it overlaps.
 */
import { colors } from '@qv/mobile-ui'
import type { ViewProps } from 'react-native'
import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg'

type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel'> & {
  /**
   * Size and viewBox are separate: 182 by 160 draws the same shapes at twice the scale.
   */
  width?: number
  height?: number
}

/**
 * Fills the heart and the dots, and at 0.3 opacity the copy of the first bubble that lies 4 to the
 * right and 6 below its outline.
 */
const tone = '#778293'
const line = colors.primaryBlack

/** Two speech bubbles, one of them with a heart. */
export const FeedbackSvg = ({ width = 91, height = 80, ...props }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 91 80" fill="none" {...props}>
    <Defs>
      <ClipPath id="feedback-canvas">
        <Rect width={91} height={80} />
      </ClipPath>
    </Defs>
    <G clipPath="url(#feedback-canvas)" strokeLinecap="round" strokeLinejoin="round">
      <Path
        fill={tone}
        fillOpacity={0.3}
        d="M17 10h45a9 9 0 0 1 9 9v24a9 9 0 0 1-9 9H35L22 64V52h-5a9 9 0 0 1-9-9V19a9 9 0 0 1 9-9Z"
      />
      <Path
        stroke={line}
        strokeWidth={2}
        d="M13 4h45a9 9 0 0 1 9 9v24a9 9 0 0 1-9 9H31L18 58V46h-5a9 9 0 0 1-9-9V13a9 9 0 0 1 9-9Z"
      />
      <Path
        fill={tone}
        d="M35.5 35.5 25.7 26a6.3 6.3 0 0 1 0-9 6.5 6.5 0 0 1 9.1 0l.7.7.7-.7a6.5 6.5 0 0 1 9.1 0 6.3 6.3 0 0 1 0 9Z"
      />
      <Path
        fill={colors.white}
        stroke={line}
        strokeWidth={2}
        d="M52 36h28a7 7 0 0 1 7 7v17a7 7 0 0 1-7 7h-3v9l-10-9H52a7 7 0 0 1-7-7V43a7 7 0 0 1 7-7Z"
      />
      <G fill={tone}>
        <Circle cx={56} cy={51.5} r={2.6} />
        <Circle cx={66} cy={51.5} r={2.6} />
        <Circle cx={76} cy={51.5} r={2.6} />
      </G>
    </G>
  </Svg>
)
