import { Switch, type SwitchProps } from 'react-native'
import { colors } from '../tokens/colors'

const track = { false: colors.bioToggleNegative, true: colors.bioTogglePositive }
/** In browsers, the colour of the knob while the switch is on */
const inBrowser = { activeThumbColor: colors.white }

/** A setting that is on or off, in the app's colours. */
export const SettingSwitch = (props: SwitchProps) => (
  <Switch thumbColor={colors.white} trackColor={track} {...inBrowser} {...props} />
)
