import {
  type ColorValue,
  type GestureResponderEvent,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native'
import { accessibility } from '../accessibility'
import { AccountIcon, BackArrowIcon, CloseXIcon, EditIcon } from '../artwork/headerIcons'
import { PeltoLogoIcon } from '../artwork/logos'
import { useAnyNavigation } from '../navigation'
import { colors } from '../tokens/colors'

type PressHandler = (event: GestureResponderEvent) => void

type ButtonProps = {
  /** Instead of going back one screen */
  pressHandler?: PressHandler
  iconTint?: ColorValue
  accessibilityLabel?: string
}

const dark = colors.primaryBlack

const SlotButton = ({ style, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[styles.button, style]}
    {...props}
  />
)

function useGoBack(pressHandler?: PressHandler) {
  const navigation = useAnyNavigation()
  return pressHandler ?? (() => navigation?.goBack())
}

export const BackArrow = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    onPress={useGoBack(pressHandler)}
    {...accessibility(accessibilityLabel || 'pelto-header-back-btn')}
  >
    <BackArrowIcon color={iconTint || dark} />
  </SlotButton>
)

export const CloseButton = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    onPress={useGoBack(pressHandler)}
    {...accessibility(accessibilityLabel || 'pelto-header-close-btn')}
  >
    <CloseXIcon color={iconTint || dark} />
  </SlotButton>
)

type CircleProps = ButtonProps & { backgroundColor?: ColorValue; width?: number; height?: number }

export function CircleCloseButton({
  pressHandler,
  backgroundColor = 'white',
  iconTint,
  accessibilityLabel,
  ...size
}: CircleProps) {
  const width = size.width || 40
  const height = size.height || 40
  return (
    <SlotButton
      onPress={useGoBack(pressHandler)}
      style={[styles.circle, { backgroundColor, width, height }]}
      {...accessibility(accessibilityLabel || 'pelto-header-circle-close-btn')}
    >
      <CloseXIcon color={iconTint || dark} width={0.7 * width} height={0.7 * height} />
    </SlotButton>
  )
}

export const EditButton = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    onPress={pressHandler}
    {...accessibility(accessibilityLabel || 'pelto-header-edit-btn')}
  >
    <EditIcon color={iconTint || dark} />
  </SlotButton>
)

type AccountProps = {
  goToAccount?: PressHandler
  iconSize?: number
  accessibilityLabel?: string
}

export function HeaderAccount({ goToAccount, iconSize = 24, accessibilityLabel }: AccountProps) {
  const navigation = useAnyNavigation()
  return (
    <SlotButton
      onPress={goToAccount ?? (() => navigation?.navigate('Account'))}
      style={styles.account}
      {...accessibility(accessibilityLabel || 'pelto-header-account-btn')}
    >
      <AccountIcon width={iconSize} height={iconSize} color={dark} />
    </SlotButton>
  )
}

type LogoProps = { color?: ColorValue; accessibilityLabel?: string }

export const Logo = ({ color, accessibilityLabel }: LogoProps) => (
  <View style={styles.logo} {...accessibility(accessibilityLabel || 'pelto-header-logo')}>
    <PeltoLogoIcon color={color || dark} />
  </View>
)

const styles = StyleSheet.create({
  button: { padding: 12.5 },
  circle: {
    padding: 0,
    marginHorizontal: 12.5,
    borderRadius: 19.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  account: { paddingHorizontal: 5 },
  logo: { paddingLeft: 16.5 },
})
