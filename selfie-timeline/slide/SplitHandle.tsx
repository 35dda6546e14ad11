/*
 * Draws the line between two pictures and the handle on it, and turns drags, keys and the actions
 * of a screen reader into new values of `split` and `height`. Both belong to the slide, which
 * clips its pictures by `split`, so a drag moves picture and handle together without rendering.
 * Only the number for screen readers goes through React, and it waits until the finger is lifted.
 */
import { OutsideSafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { Color } from '../selfies/Color'
import { calcXPosition, calcYPosition, clamp, type Size } from './moves'

type Props = {
  slide: Size
  /** Where it stands, in percent of the slide */
  split: SharedValue<number>
  /**
   * In percent of the slide, from its top. It moves the handle along the line and leaves the
   * pictures alone.
   */
  height: SharedValue<number>
  /**
   * Without one the handle is a plain ring.
   */
  picture?: string
  /** Where the slide begins, without the notch */
  top: number
  onInteract: (action: string) => void
}

const size = 50
/** In percent, for who does not drag it */
const step = 5
/**
 * Home and End step by the whole range, and `moveBy` stops them at the edge: from 30, Home gives
 * -70, which becomes 0.
 */
const keys: Record<string, number> = {
  ArrowLeft: -step,
  ArrowDown: -step,
  ArrowRight: step,
  ArrowUp: step,
  Home: -100,
  End: 100,
}

/** The split between two pictures, and the handle that moves it */
export const SplitHandle = (props: Props) => (
  // Fingers are measured from the phone's upper edge, so the notch around the page counts.
  <OutsideSafeArea>
    <Handle {...props} />
  </OutsideSafeArea>
)

function Handle({ slide, split, height, picture, top, onInteract }: Props) {
  const screen = useWindowDimensions()
  const slideTop = top + useSafeAreaInsets().top
  const name = useSharedText('pictureDivider', 'Divider between the pictures')
  const [told, setTold] = useState(() => split.get())
  const isHeld = useSharedValue(false)
  // While the handle is held this gives `null`, so a drag does not render with each movement.
  // Letting go changes `isHeld`, which runs it again and tells the last place. `setTold` belongs
  // to React's thread and has to be scheduled from here.
  useAnimatedReaction(
    () => (isHeld.get() ? null : split.get()),
    percent => {
      if (percent !== null) scheduleOnRN(setTold, percent)
    },
  )

  const drag = usePanGesture({
    minDistance: 0,
    onActivate: () => {
      'worklet'
      isHeld.set(true)
      scheduleOnRN(onInteract, 'half face slider')
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      'worklet'
      // The finger is measured on the screen, and the slide may be narrower, so both widths are
      // needed.
      split.set(calcXPosition(absoluteX, slide.width, screen.width))
      height.set(calcYPosition(absoluteY, slide.height, slideTop))
    },
    onDeactivate: () => {
      'worklet'
      isHeld.set(false)
    },
  })
  function moveBy(steps: number) {
    onInteract('half face slider')
    // From 97 a step of 5 would give 102, and becomes 100.
    split.set(clamp(split.get() + steps, 0, 100))
  }

  // No functions: a style follows only the values that it names itself.
  const x = useDerivedValue(() => (slide.width * split.get()) / 100)
  const y = useDerivedValue(() => (slide.height * height.get()) / 100)
  // Half the size is taken off to centre the handle: on a slide 300 wide, a split of 50 gives x =
  // 150, and the handle reaches from 125 to 175.
  const handlePlace = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() - size / 2 }, { translateY: y.get() - size / 2 }],
  }))
  // The line is as high as the slide and is pushed up until it ends at the handle. With a height
  // of 400 and y = 200 it reaches from -225 to 175, and the slide's frame clips what is above 0.
  // The 1 centres its width of 2.
  const upperPlace = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() - 1 }, { translateY: y.get() - size / 2 - slide.height }],
  }))
  // Begins below the handle, at 225 in the same example, and is clipped at the foot.
  const lowerPlace = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() - 1 }, { translateY: y.get() + size / 2 }],
  }))
  return (
    // What has the focus fills the slide: a browser would scroll to a handle that lies at its edge.
    <View
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={name}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={told}
      aria-valuetext={`${told} %`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveBy(nativeEvent.actionName === 'increment' ? step : -step)
      }
      onKeyDown={event => {
        const steps = keys[event.nativeEvent.key]
        // Other keys have no entry and do nothing.
        if (steps) moveBy(steps)
      }}
      style={styles.layer}
      {...accessibility('s-t-photo-compare-split')}
    >
      <Animated.View style={[styles.line, { height: slide.height }, upperPlace]} />
      <Animated.View style={[styles.line, { height: slide.height }, lowerPlace]} />
      <GestureDetector gesture={drag} touchAction="none">
        <Animated.View
          style={[styles.handle, !picture && styles.plain, handlePlace]}
          {...accessibility('s-t-photo-compare-handle')}
        >
          <Image source={picture} accessibilityLabel="" style={styles.picture} />
        </Animated.View>
      </GestureDetector>
    </View>
  )
}

/**
 * The layer covers the slide but takes no touches itself, so they reach the zooming beneath,
 * except on the handle. Its outline is drawn inwards, as the slide's frame would clip one outside.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineOffset: -3, pointerEvents: 'box-none' },
  line: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 2,
    pointerEvents: 'none',
    backgroundColor: Color.SLIDER_HANDLES,
  },
  handle: { position: 'absolute', top: 0, left: 0, width: size, height: size },
  plain: { borderWidth: 2, borderRadius: size / 2, borderColor: Color.SLIDER_HANDLES },
  // A browser would carry it away.
  picture: { flex: 1, pointerEvents: 'none' },
})
