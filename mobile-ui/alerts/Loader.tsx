import type { ColorValue } from 'react-native'
import { TurningRing } from '../overlay/TurningRing'

/** Turns for as long as it is drawn, and fills the box that it is put into. */
export const Loader = ({ color }: { color?: ColorValue }) => (
  <TurningRing size="100%" color={color} />
)
