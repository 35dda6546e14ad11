import { TurningRing } from '@qv/mobile-ui/overlay/TurningRing'
import type { ColorValue } from 'react-native'

/** Turns for as long as it is drawn, and fills the box that it is put into. */
export const Loader = ({ color }: { color?: ColorValue }) => (
  <TurningRing size="100%" color={color} />
)
