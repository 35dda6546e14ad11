/*
 * Draws a sheet with a title, a close button and the given children, over a dimmed backdrop that
 * fills its parent. It slides up once when mounted and has no closing state of its own: the cross,
 * the back key and the screen reader's escape gesture all call `onBack`, and the owner takes the
 * sheet away. Whether its page is in view governs the held focus, the modal flags and the shield
 * together.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QuestionShield } from '@qv/mobile-ui/base/PressShield'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useHeldFocus } from '@qv/platform/heldFocus'
import { MovingView } from '@qv/platform/motion'
import { phone } from '@qv/platform/phone'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ComponentRef, type ReactNode, useRef } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

type Props = {
  title: string | undefined
  /** Also for the phone's back key */
  onBack: () => void
  children: ReactNode
}

/**
 * The sheet that comes up from below with the camera, and leaves the phone's lower edge to that. It is
 * a part of its page, since a `Modal` would have to drop the photo to make way for another page.
 */
export function Drawer({ title, onBack, children }: Props) {
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  const close = useSharedText('close', 'Close')
  // On iPhones a strip of 5% stays free above the sheet, and the header adds only what the top
  // inset needs beyond it. With a height of 800 and an inset of 59 the strip is 40 and the margin
  // 19; an inset of 20 gives 0. Elsewhere there is no strip, and the margin is the whole inset.
  const share = phone.platform === 'ios' ? 0.95 : 1
  // While another page is in front, the sheet must not claim to be modal, or screen readers could
  // be kept from that page.
  const isInView = useIsScreenInView()
  const sheet = useRef<ComponentRef<typeof View>>(null)
  useHeldFocus(sheet, isInView)
  useBackKey(onBack)
  return (
    <View
      ref={sheet}
      role="dialog"
      aria-modal={isInView}
      accessibilityViewIsModal={isInView}
      aria-label={title}
      onAccessibilityEscape={onBack}
      style={styles.backdrop}
      {...accessibility('sc-you-cam-drawer')}
    >
      <MovingView
        motions={[{ from: { transform: `translateY(${height}px)` }, to: {}, ms: 300 }]}
        style={[styles.panel, { height: `${100 * share}%` }]}
      >
        <View style={[styles.header, { marginTop: Math.max(top - (1 - share) * height, 0) }]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={close}
            style={styles.side}
            onPress={onBack}
          >
            <Text style={styles.cross}>×</Text>
          </Pressable>
          <Heading numberOfLines={2} style={styles.title}>
            {title}
          </Heading>
          <View style={styles.side} />
        </View>
        <View style={styles.body}>{children}</View>
      </MovingView>
      <QuestionShield isInView={isInView} />
    </View>
  )
}

/**
 * The panel hides its overflow so that the children are cut to the rounded corners. Both sides of
 * the header are 48 wide, one of them empty, which keeps the title in the middle.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: colors.white,
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  side: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  cross: {
    fontFamily: fontFamily.light,
    fontSize: 27,
    lineHeight: 32,
    color: colors.primaryBlack,
  },
  title: {
    flex: 1,
    fontFamily: fontFamily.medium,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  body: { flex: 1 },
})
