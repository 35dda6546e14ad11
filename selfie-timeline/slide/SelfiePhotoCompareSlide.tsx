import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { FilePicture } from '@qv/platform/files'
import { phone } from '@qv/platform/phone'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { Color } from '../selfies/Color'
import { SelfieFileSystem } from '../selfies/selfieFiles'
import { nextSlidePan, nextSlideZoom } from './moves'
import { SplitHandle } from './SplitHandle'
import { ZoomRegion } from './ZoomRegion'

type Props = {
  windowWidth: number
  windowHeight: number
  /** The address of the picture right of the split */
  selfie1: string
  /** The name of the file of the one left of it, which is among the selfies */
  selfie2: string
  resizeMode: 'contain' | 'cover'
  /** Whether both can be zoomed and moved */
  gestureHandlingEnabled?: boolean
  /** A picture may be taken of it. */
  isCaptured?: boolean
  /** Drawn as it is to be shared: with a white edge, halved in the middle */
  shareView: boolean
  /** What stands on the shared picture */
  renderDateDelta?: () => ReactNode
  renderDateOverlay?: () => ReactNode
  sliderHandleUrl?: string
  /** How far below the phone's upper edge, without the notch, the slide begins */
  sliderHandleYOffset: number
  shareLegalCopy?: string
  /** Told of each gesture */
  userDidInteract?: (action: string) => void
}

/** In percent */
const start = { zoom: 100, split: 50, handle: 50 }
const still = { x: 0, y: 0 }
/** Of the slide; the rest is the white edge. */
const sharedPart = 0.95
/** In points. On a narrower slide its texts are smaller as well, or they would cover the faces. */
const fullWidth = 345

/** Two selfies over each other, with a split that a finger moves. It lies in the middle of the screen. */
export function SelfiePhotoCompareSlide({
  windowWidth,
  windowHeight,
  selfie1,
  selfie2,
  resizeMode,
  gestureHandlingEnabled = false,
  isCaptured,
  shareView,
  renderDateDelta,
  renderDateOverlay,
  sliderHandleUrl,
  sliderHandleYOffset,
  shareLegalCopy,
  userDidInteract = () => {},
}: Props) {
  const zoom = useSharedValue(start.zoom)
  /** To the left and up, in points */
  const pan = useSharedValue(still)
  const split = useSharedValue(start.split)
  const handleHeight = useSharedValue(start.handle)

  const part = shareView ? sharedPart : 1
  const size = { width: windowWidth, height: windowHeight }
  const box = { width: part * windowWidth, height: part * windowHeight }
  const textScale = Math.min(1, windowWidth / fullWidth)
  const push = phone.platform === 'android' ? 4 : 2

  const zoomed = useAnimatedStyle(() => ({
    transform: [
      { translateX: -part * pan.get().x },
      { translateY: -part * pan.get().y },
      { scale: zoom.get() / 100 },
    ],
  }))
  // The picture left of the split stays in place while its frame moves: that needs no new layout.
  const hidden = (percent: number) => {
    'worklet'
    return box.width * (1 - (shareView ? start.split : percent) / 100)
  }
  const clipped = useAnimatedStyle(() => ({ transform: [{ translateX: -hidden(split.get()) }] }))
  const inPlace = useAnimatedStyle(() => ({ transform: [{ translateX: hidden(split.get()) }] }))

  const picture = (address: string, label: string) => (
    <Animated.View style={[StyleSheet.absoluteFill, zoomed]}>
      <FilePicture
        address={address}
        contentFit={resizeMode}
        isCaptured={isCaptured}
        // Whole, some phones' photos are too large for Android to draw.
        allowDownscaling={!gestureHandlingEnabled}
        accessibilityLabel=""
        style={styles.fill}
        {...accessibility(label)}
      />
    </Animated.View>
  )
  return (
    <View style={[styles.frame, size]}>
      <View style={[styles.clip, box]}>
        {picture(selfie1, 's-t-photo-compare-base')}
        <Animated.View style={[styles.clip, box, clipped]}>
          <Animated.View style={[box, inPlace]}>
            {picture(
              SelfieFileSystem.platformDependentFilePath(selfie2),
              's-t-photo-compare-overlay',
            )}
          </Animated.View>
        </Animated.View>
      </View>
      {gestureHandlingEnabled && (
        <ZoomRegion
          panDistance={3}
          onPan={({ changeX, changeY }) => {
            'worklet'
            pan.set(nextSlidePan(pan.get(), { x: changeX, y: changeY }, zoom.get(), size))
          }}
          onPinch={({ velocity }) => {
            'worklet'
            zoom.set(nextSlideZoom(zoom.get(), velocity, push))
            pan.set(nextSlidePan(pan.get(), still, zoom.get(), size))
          }}
          onReset={() => {
            'worklet'
            zoom.set(start.zoom)
            pan.set(still)
            split.set(start.split)
            handleHeight.set(start.handle)
          }}
          onInteract={userDidInteract}
        />
      )}
      {shareView ? (
        <>
          <View style={styles.divider} />
          <View
            style={[
              styles.foot,
              { width: box.width / textScale, transform: [{ scale: textScale }] },
            ]}
          >
            <View style={styles.band}>
              {renderDateDelta?.()}
              {renderDateOverlay?.()}
            </View>
            <Text
              style={[styles.legal, { minHeight: (windowHeight - box.height) / 2 / textScale }]}
            >
              {shareLegalCopy}
            </Text>
          </View>
        </>
      ) : (
        <SplitHandle
          slide={size}
          split={split}
          height={handleHeight}
          picture={sliderHandleUrl}
          top={sliderHandleYOffset}
          onInteract={userDidInteract}
        />
      )}
    </View>
  )
}

const edge = `${(100 * (1 - sharedPart)) / 2}%` as const

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Color.SLIDER_HANDLES,
  },
  clip: { overflow: 'hidden' },
  divider: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '50%',
    width: 2,
    marginLeft: -1,
    backgroundColor: Color.SLIDER_HANDLES,
  },
  foot: { position: 'absolute', bottom: 0, left: edge, transformOrigin: 'bottom left' },
  band: { backgroundColor: Color.QV_DEV_SELFIE_MEDOVERLAY_W },
  legal: {
    ...textStyles.bodyXSmall,
    paddingBottom: 2,
    textAlign: 'center',
    color: Color.NEUTRAL_60,
    // A second line covers the picture, not its dates.
    backgroundColor: Color.SLIDER_HANDLES,
  },
})
