/*
 * Draws a player in the middle of a darkened layer that covers its parent. The cross, a press on
 * the ground beside the video and the end of the video all call `onClose`; nothing here hides the
 * layer, so the caller has to unmount it. The layer and the middle use `box-none`, which lets
 * presses beside the video reach the ground behind them.
 */
import { SHADING_DARKEN } from '@qv/device-records/palette/deviceColors'
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { Layout } from '@qv/mobile-ui/page/layout'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Video, type VideoProps } from '@qv/platform/video'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

/**
 * These three are passed on to `Video` unchanged, so a failure goes straight to the caller.
 */
type Props = Pick<VideoProps, 'address' | 'accessibilityLabel' | 'onFailure'> & {
  poster?: { uri: string }
  onClose: () => void
}

/** The video over the page, until it ends or is closed. */
export function WelcomeVideo({ poster, onClose, ...video }: Props) {
  const close = useSharedText('close', 'Close')
  // The poster covers the player until `onReady`. Nothing sets this back, so the poster returns
  // only with a new mount.
  const [isReady, setReady] = useState(false)
  return (
    <View
      accessibilityViewIsModal
      style={StyleSheet.absoluteFill}
      {...accessibility('corvessa-onboarding-video')}
    >
      {/* The cross does the same for keyboard and screen reader. */}
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.ground} />
      <SafeArea edges={['top']} style={styles.layer} pointerEvents="box-none">
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={close}
          onPress={onClose}
          style={styles.cross}
          {...accessibility('corvessa-onboarding-video-close')}
        >
          <MultiplyIcon size={16} color={colors.white} strokeWidth={2.5} />
        </Pressable>
        <View style={styles.middle} pointerEvents="box-none">
          <View style={styles.video}>
            <Video {...video} hasControls={false} onReady={() => setReady(true)} onEnd={onClose} />
            {!isReady && (
              <Image source={poster} contentFit="contain" style={StyleSheet.absoluteFill} />
            )}
          </View>
        </View>
      </SafeArea>
    </View>
  )
}

/**
 * The fixed ratio gives the frame its height before the video has loaded: a width of 320 makes it
 * 180 high.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: SHADING_DARKEN },
  layer: { flex: 1 },
  cross: {
    width: 44,
    height: 44,
    margin: 8,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: Layout.DEFAULT_PADDING },
  video: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.black },
})
