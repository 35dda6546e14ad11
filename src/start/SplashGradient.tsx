import { LinearGradient } from 'expo-linear-gradient'
import type { ViewProps } from 'react-native'

/** Behind the splash and behind the whole app. */
export const SplashGradient = (props: ViewProps) => (
  <LinearGradient
    colors={['#CED9E4', '#9AACC4', '#6A82A7', '#314E72']}
    locations={[0, 0.2057, 0.4669, 1]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0.7 }}
    {...props}
  />
)
