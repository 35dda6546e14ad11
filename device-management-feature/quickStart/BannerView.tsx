/*
 * Draws a banner whose message is one large button, with a close button to its left and a strip of
 * light passing beneath both. It keeps no state: the caller gives the wording, the two ground
 * colours and both handlers, and decides whether the banner is shown at all. The two buttons are
 * siblings and not nested, so closing does not also run `onPress`.
 */
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Motion, MovingView } from '@qv/platform/motion'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native'

type Props = {
  /** Its test identifier */
  label: string
  /**
   * May be missing: the Lumbra banners hand over the fields as they come while their content
   * loads, and fill in the default afterwards.
   */
  message?: string
  /** From the left to the right */
  ground: [string, string]
  onPress: () => void
  onClose: () => void
}

/** A light that passes over the banner again and again: something is at work. */
const passing: Motion = {
  from: { transform: 'translateX(-160px)' } as object,
  to: { transform: 'translateX(520px)' } as object,
  ms: 4000,
  repeats: true,
}
/**
 * The last two digits are the opacity: 00 is clear and 99 is 153 of 255, or 60 percent. Clear ends
 * give the strip soft edges.
 */
const light = ['#FFFFFF00', '#FFFFFF99', '#FFFFFF00'] as const
/**
 * Only x changes, so both the ground and the light shade from left to right.
 */
const sideways = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }

/** Tells that a device is at work, and leads there. */
export function BannerView({ label, message, ground, onPress, onClose }: Props) {
  const close = useSharedText('close', 'Close')
  return (
    <LinearGradient colors={ground} {...sideways} style={styles.banner}>
      <MovingView motions={[passing]} aria-hidden style={styles.light}>
        <LinearGradient colors={light} {...sideways} style={StyleSheet.absoluteFill} />
      </MovingView>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={close}
        onPress={() => onClose()}
        style={styles.close}
        {...accessibility(`${label}-close`)}
      >
        <View style={styles.disc}>
          <MultiplyIcon size={20} color={colors.primaryBlack} />
        </View>
      </TouchableOpacity>
      <Pressable
        accessibilityRole="button"
        onPress={() => onPress()}
        style={styles.way}
        {...accessibility(label)}
      >
        <Text numberOfLines={2} style={styles.message}>
          {message}
        </Text>
        <ChevronRightIcon size={24} color={colors.primaryBlack} />
      </Pressable>
    </LinearGradient>
  )
}

/**
 * `overflow` on the banner hides the light outside it. The strip is 160 wide and starts at -160,
 * just beyond the left edge, and at 520 it has left a banner of up to that width. Its absolute
 * position keeps it out of the row, so it takes no room from the buttons.
 */
const styles = StyleSheet.create({
  banner: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    overflow: 'hidden',
  },
  light: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 160 },
  close: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  way: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center' },
  message: { ...textStyles.bodySmallBold, flex: 1, color: colors.primaryBlack },
})
