/*
 * Draws the card for one push and attaches the touch handling to it. The moving position, the drag
 * and the two taps come from `useNotificationBanner`, which also runs the timer and calls
 * `onDismiss`; the outer layer takes the drag and one tap, the card inside takes the other. The
 * same title and text that are drawn are also handed to `useAnnounced`.
 */
import { SplashGradient } from '@pelto/start/SplashGradient'
import { AppStoreIcon } from '@qv/mobile-ui/artwork/AppStoreIcon'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import type { PushEvent } from '@qv/platform/push/contract'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { GestureDetector, useSimultaneousGestures } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useNotificationBanner } from './useNotificationBanner'

/**
 * `message` may be an empty string, which is what the provider passes when it is given none;
 * `content` then has to supply the words.
 */
type Props = { message: string; content?: PushEvent; onDismiss: () => void }

/** A push that arrived while the app is open, at the top of the screen. */
export function NotificationBanner({ message, content, onDismiss }: Props) {
  // `content` goes to the hook only for its link: a tap on the card dismisses first and then
  // navigates, if the push leads anywhere.
  const { position, drag, tapCard, tapOutside } = useNotificationBanner(content, onDismiss)
  // Both gestures listen to the same layer at once. The tap tolerates only a little movement, so a
  // still touch dismisses while a moving one drags.
  const layer = useSimultaneousGestures(drag, tapOutside)
  const title = content?.pushPayload.title
  // The stock sentence appears only when there is neither a message nor a title. With the title
  // "Sale" and no message, `text` stays empty and only the title is drawn.
  const text = message || (title ? '' : 'Notification received')
  // Empty parts are dropped before joining, so a missing title leaves no blank first line.
  useAnnounced([title, text].filter(Boolean).join('\n'))

  return (
    <GestureDetector gesture={layer}>
      <Animated.View
        role="alert"
        style={[styles.layer, position]}
        {...accessibility('notification-view')}
      >
        <GestureDetector gesture={tapCard}>
          <View
            accessibilityRole="button"
            style={[styles.card, phone.platform === 'android' ? styles.raised : styles.shadow]}
            {...accessibility('notification-touchable')}
          >
            <SplashGradient style={styles.background} />
            <View style={styles.row} {...accessibility('notification-deep-link-view')}>
              <View style={styles.icon}>
                <AppStoreIcon size={20} />
              </View>
              <View style={styles.texts}>
                {title ? (
                  <Text numberOfLines={2} style={styles.title}>
                    {title}
                  </Text>
                ) : null}
                {text ? (
                  <Text numberOfLines={2} style={styles.text}>
                    {text}
                  </Text>
                ) : null}
              </View>
            </View>
          </View>
        </GestureDetector>
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 999, paddingHorizontal: 10 },
  card: { borderRadius: 20, padding: 16, backgroundColor: colors.white },
  raised: { elevation: 24 },
  shadow: { boxShadow: `0 6px 0.1px ${addAlpha(colors.neutral40, 0.8)}` },
  // The dark texts could not be read on the whole colours.
  background: { ...StyleSheet.absoluteFill, borderRadius: 20, opacity: 0.5 },
  row: { flexDirection: 'row' },
  icon: { marginTop: 2, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginLeft: 8, alignItems: 'flex-start', justifyContent: 'flex-end' },
  title: { fontFamily: fontFamily.bold, fontSize: 16, color: '#333' },
  text: { fontFamily: fontFamily.regular, fontSize: 14, color: '#333', marginTop: 4 },
})
