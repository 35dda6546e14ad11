/*
 * Draws a pressable row with an icon or picture and a title, in one of three colour looks and
 * three sizes. The component takes a look and a size from the tables below it and lays the
 * caller's style and overrides over them, so what comes later in the style list wins. It keeps no
 * state: whoever renders it decides when it is loading or disabled.
 */
import {
  type ColorValue,
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { Spinner } from '../base/Spinner'
import { Text } from '../base/themed'
import { Icon } from '../icons/Icon'
import type { IconName } from '../icons/iconMap'
import { colors } from '../tokens/colors'
import { Colors } from '../tokens/themes'
import { radius } from '../tokens/typography'

type Props = {
  title?: string
  onPress?: (event: GestureResponderEvent) => void
  size?: 'huge' | 'big' | 'small'
  color?: 'primary' | 'secondary' | 'outline'
  disabled?: boolean
  /**
   * Blocks presses as `disabled` does but keeps the normal colours. The title turns transparent
   * instead of going away, so the button keeps its width under the spinner.
   */
  loading?: boolean
  /**
   * Wins over `iconSrc` if both are given.
   */
  iconName?: IconName
  /** A picture in place of an icon */
  iconSrc?: ImageSourcePropType
  /**
   * Colours the title in both schemes, and the icon or picture too.
   */
  textColorOverride?: ColorValue
  /**
   * Comes after `style` and the look, so it also replaces the background of a disabled button.
   */
  backgroundColorOverride?: ColorValue
  style?: StyleProp<ViewStyle>
}

/** The older button, of the shop's payment page and the empty states; screens take `QVButton`. */
export function Button({
  title,
  onPress,
  size = 'big',
  color = 'primary',
  disabled = false,
  loading = false,
  iconName,
  iconSrc,
  textColorOverride,
  backgroundColorOverride,
  style,
}: Props) {
  const look = looks[color] ?? looks.outline
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled || loading}
      hitSlop={3}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        disabled ? look.disabled : look.normal,
        sizes[size] ?? sizes.small,
        style,
        backgroundColorOverride ? { backgroundColor: backgroundColorOverride } : undefined,
        pressed && styles.pressed,
      ]}
    >
      {iconName ? (
        <Icon
          iconName={iconName}
          strokeWidth={2}
          color={textColorOverride || '#000'}
          style={styles.icon}
        />
      ) : (
        iconSrc && (
          <Image
            source={iconSrc}
            tintColor={textColorOverride || colors.text}
            resizeMode="contain"
            style={[styles.icon, styles.picture, loading && styles.hidden]}
          />
        )
      )}
      <Text
        lightColor={textColorOverride || (color === 'primary' ? 'white' : 'black')}
        darkColor={textColorOverride || 'white'}
        style={loading && styles.hidden}
      >
        {title}
      </Text>
      {loading && <Spinner size={size === 'big' ? 'm' : 's'} style={StyleSheet.absoluteFill} />}
    </Pressable>
  )
}

const mint = Colors.light.appColor
/**
 * A disabled look replaces the normal one and adds nothing to it, so a disabled outline button has
 * this background and no border.
 */
const greyed = { backgroundColor: colors.primary300 }

const looks: Record<NonNullable<Props['color']>, { normal: ViewStyle; disabled: ViewStyle }> = {
  primary: {
    normal: { backgroundColor: mint },
    disabled: { backgroundColor: colors.accentDisabled },
  },
  secondary: { normal: {}, disabled: greyed },
  outline: { normal: { borderColor: mint, borderWidth: 1.5 }, disabled: greyed },
}

/**
 * The fixed heights include the padding: without a border, `big` leaves 38 - 2 × 8 = 22 for its
 * content, enough for a picture of 20. `small` has no height and follows its content.
 */
const sizes: Record<NonNullable<Props['size']>, ViewStyle> = {
  huge: { borderRadius: radius.m, paddingHorizontal: 38, paddingVertical: 8, height: 46 },
  big: { borderRadius: radius.m, paddingHorizontal: 38, paddingVertical: 8, height: 38 },
  small: { borderRadius: radius.s, paddingHorizontal: 10 },
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.8 },
  icon: { marginRight: 10 },
  picture: { width: 20, height: 20 },
  hidden: { opacity: 0 },
})
