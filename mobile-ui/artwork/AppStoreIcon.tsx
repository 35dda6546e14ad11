import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** The app's icon as the phone shows it. */
export const AppStoreIcon = ({ size = 20 }: { size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    <Rect width={24} height={24} rx={5.5} fill="#314E72" />
    <Circle cx={12} cy={12} r={7} stroke="#FFFFFF" strokeWidth={1.8} />
    <Path d="M12 7.9l2.1 3.6a2.4 2.4 0 1 1-4.2 0Z" fill="#FFFFFF" />
  </Svg>
)
