import { Switch, type SwitchProps } from 'react-native'
import { colors } from '../tokens/colors'

const track = { false: colors.bioToggleNegative, true: colors.bioTogglePositive }
/** In browsers, the colour of the knob while the switch is on */
const inBrowser = { activeThumbColor: colors.white }

/** A setting that is on or off, in the app's colours. Phones take a switch's name by this property alone. */
export const SettingSwitch = ({ 'aria-label': name, ...props }: SwitchProps) => (
  <Switch
    accessibilityLabel={name}
    thumbColor={colors.white}
    trackColor={track}
    {...inBrowser}
    {...props}
  />
)
