import type { PictureProps } from '@qv/mobile-ui/artwork/picture'
import Svg, { Path } from 'react-native-svg'

const letters =
  'M2 2V31M2 21a10 10 0 1 1 20 0 10 10 0 1 1-20 0ZM30 31V11M30 21a10 10 0 0 1 8.5-9.9M46 11V31M46 3v.01M54 11l8.5 20L71 11M76 21a10 10 0 1 1 20 0 10 10 0 1 1-20 0Z'

/** The name of the app beside this one, with which it shares the shop */
export const BrivoLogo = ({ color, ...props }: PictureProps & { color: string }) => (
  <Svg width={98} height={33} viewBox="0 0 98 33" fill="none" {...props}>
    <Path
      d={letters}
      stroke={color}
      strokeWidth={2.3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
)
