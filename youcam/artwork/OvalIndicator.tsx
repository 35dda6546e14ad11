import { colors } from '@qv/mobile-ui/tokens/colors'
import Svg, { Ellipse, Path } from 'react-native-svg'

/** Where the face is to be */
export const OvalIndicator = (size: { width: number; height: number }) => (
  <Svg aria-hidden viewBox="0 0 300 400" {...size}>
    <Ellipse
      cx={150}
      cy={200}
      rx={140}
      ry={190}
      fill="none"
      stroke={colors.white}
      strokeOpacity={0.55}
      strokeWidth={3}
      strokeDasharray="2 12"
      strokeLinecap="round"
    />
    <Path
      d="M89 29a140 190 0 0 1 122 0M89 371a140 190 0 0 0 122 0M11 173a140 190 0 0 0 0 54M289 173a140 190 0 0 1 0 54"
      fill="none"
      stroke={colors.white}
      strokeWidth={5}
      strokeLinecap="round"
    />
  </Svg>
)
