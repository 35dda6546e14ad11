/*
 * Supplies the buttons and the logo of a page header. The buttons share SlotButton, which joins a
 * translated spoken name, a test identifier and the touch styling. Back and close buttons leave
 * the current screen unless given a handler, and close buttons also answer the back key; edit and
 * reload do only what their handler says.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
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
import { RefreshIcon } from '../icons/arrowIcons'
import { useAnyNavigation } from '../navigation'
import { useBackKeyCloses } from '../overlay/dialog'
import { colors } from '../tokens/colors'

/** The back key comes without an event. */
type PressHandler = (event?: GestureResponderEvent) => void

type ButtonProps = {
  /** Instead of going back one screen */
  pressHandler?: PressHandler
  iconTint?: ColorValue
  /**
   * Used as the test identifier, not as the spoken name; an empty text gives the button's default
   * identifier.
   */
  accessibilityLabel?: string
}

const dark = colors.primaryBlack

/** What people hear, in English; the keys are those of the shared texts. */
const names = {
  goBack: 'Go back',
  close: 'Close',
  edit: 'Edit',
  account: 'Account',
  reloadPage: 'Reload the page',
}

type SlotButtonProps = TouchableOpacityProps & { name: keyof typeof names; testId: string }

/**
 * The order of the spreads matters. What accessibility returns may replace the label, as it does
 * on Android without a screen reader, and the caller's remaining props win over both. Style is
 * taken out first so that it adds to the padding instead of replacing it.
 */
const SlotButton = ({ name, testId, style, ...props }: SlotButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={useSharedText(name, names[name])}
    activeOpacity={0.7}
    style={[styles.button, style]}
    {...accessibility(testId)}
    {...props}
  />
)

function useGoBack(pressHandler?: PressHandler) {
  const navigation = useAnyNavigation()
  // Of two presses the second would leave the page below as well.
  const goBack = () => {
    // The first press takes the focus from this screen, so a second one finds it unfocused and
    // does nothing. Without a navigation the press has no effect.
    if (navigation?.isFocused()) navigation.goBack()
  }
  // A given handler replaces the whole step, including the focus check, so it has to cope with
  // repeated presses itself.
  return pressHandler ?? goBack
}

/** A press on the back key does the same where the button stands on an overlay. */
function useClose(pressHandler?: PressHandler) {
  const close = useGoBack(pressHandler)
  // Both ways of closing run the same function, so a handler must not rely on getting an event.
  useBackKeyCloses(close)
  return close
}

/**
 * Unlike the close buttons, it does not register for the back key.
 */
export const BackArrow = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    name="goBack"
    testId={accessibilityLabel || 'pelto-header-back-btn'}
    onPress={useGoBack(pressHandler)}
  >
    <BackArrowIcon color={iconTint || dark} />
  </SlotButton>
)

export const CloseButton = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    name="close"
    testId={accessibilityLabel || 'pelto-header-close-btn'}
    onPress={useClose(pressHandler)}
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
  // A size of 0 counts as not given, too.
  const width = size.width || 40
  const height = size.height || 40
  // At the default 40 the slop is 22 - 20 = 2 on each side, which makes 44; from 44 upwards it is
  // 0. The icon takes 0.7 of the circle, here 28.
  return (
    <SlotButton
      name="close"
      testId={accessibilityLabel || 'pelto-header-circle-close-btn'}
      onPress={useClose(pressHandler)}
      // A finger needs 44 points.
      hitSlop={Math.max(0, 22 - Math.min(width, height) / 2)}
      style={[styles.circle, { backgroundColor, width, height }]}
    >
      <CloseXIcon color={iconTint || dark} width={0.7 * width} height={0.7 * height} />
    </SlotButton>
  )
}

/**
 * Has no action of its own: without a handler a press does nothing, and it never goes back.
 */
export const EditButton = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    name="edit"
    testId={accessibilityLabel || 'pelto-header-edit-btn'}
    onPress={pressHandler}
  >
    <EditIcon color={iconTint || dark} />
  </SlotButton>
)

export const ReloadButton = ({ pressHandler, iconTint, accessibilityLabel }: ButtonProps) => (
  <SlotButton
    name="reloadPage"
    testId={accessibilityLabel || 'pelto-header-reload-btn'}
    onPress={pressHandler}
  >
    <RefreshIcon size={30} color={iconTint || dark} />
  </SlotButton>
)

type AccountProps = {
  goToAccount?: PressHandler
  iconSize?: number
  accessibilityLabel?: string
}

/**
 * A given goToAccount replaces the navigation to the Account screen.
 */
export function HeaderAccount({ goToAccount, iconSize = 24, accessibilityLabel }: AccountProps) {
  const navigation = useAnyNavigation()
  return (
    <SlotButton
      name="account"
      testId={accessibilityLabel || 'pelto-header-account-btn'}
      onPress={goToAccount ?? (() => navigation?.navigate('Account'))}
      style={styles.account}
    >
      <AccountIcon width={iconSize} height={iconSize} color={dark} />
    </SlotButton>
  )
}

type LogoProps = { color?: ColorValue; accessibilityLabel?: string }

/**
 * A plain view that does not react to presses.
 */
export const Logo = ({ color, accessibilityLabel }: LogoProps) => (
  <View style={styles.logo} {...accessibility(accessibilityLabel || 'pelto-header-logo')}>
    <PeltoLogoIcon color={color || dark} />
  </View>
)

/**
 * Circle and account come after button in the style list and override its padding. An account icon
 * of 24 is thus 15 + 24 + 5 = 44 points wide to the touch, and keeps 12.5 above and below.
 */
const styles = StyleSheet.create({
  button: { padding: 12.5 },
  circle: {
    padding: 0,
    marginHorizontal: 12.5,
    borderRadius: 19.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The touch area is wider than the icon, and overlaps what stands left of it.
  account: { paddingLeft: 15, paddingRight: 5, marginLeft: -10 },
  logo: { paddingLeft: 16.5 },
})
