/*
 * Shows pictures as a ring that turns by dragging, arrow keys or screen reader actions. Three
 * shared values drive the movement: `place` is where the ring stands, `aim` where it is heading,
 * `heldAt` where a drag took hold of it. `place` and `aim` run on past both ends, while `current`
 * is wrapped to an index of `pictures` and decides which cards are drawn and which dot stands out.
 * Every turn sets `aim`, lets `place` glide there and passes the wrapped index to `choose`, which
 * tells the parent.
 */
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { turnTo, wayTo } from './ringPlaces'

/** Of the picture in the middle; its neighbours are smaller by as much again. */
const scale = 0.9
/** So much nearer than a whole page the neighbours stand. */
const offset = 50
const glide = { duration: 500 }

type Props = {
  /**
   * Must differ from one another, since each is also the key of its card.
   */
  pictures: string[]
  /** The one to begin with */
  first: number
  /**
   * Called only when the index changes; a drag that falls back to the same picture is not
   * reported.
   */
  onChoose: (index: number) => void
  /** Its test identifier */
  label: string
  /** What a screen reader says */
  name: string
}

/** One of several pictures, which follow one another in a ring. */
export function PictureCarousel({ pictures, first, onChoose, label, name }: Props) {
  const { width } = useWindowDimensions()
  const count = pictures.length
  // `first` counts on the first render alone; a later change of it does not turn the ring.
  const [current, setCurrent] = useState(first)
  /** Counts on past the last picture, and below the first one. */
  const place = useSharedValue(first)
  const aim = useSharedValue(first)
  const heldAt = useSharedValue(first)

  const choose = (index: number) => {
    if (index === current) return
    setCurrent(index)
    onChoose(index)
  }

  // Counts from `aim`, not `place`, so two presses during one glide turn two pictures: from 2 to
  // 3, then to 4.
  function turnBy(steps: number) {
    // On a phone, what is set here can be read only later.
    const next = aim.get() + steps
    aim.set(next)
    place.set(withTiming(next, glide))
    // `%` keeps the sign in JavaScript, so `count` is added before a second `%`: with 5 pictures,
    // -1 becomes 4 and 5 becomes 0.
    choose((((current + steps) % count) + count) % count)
  }

  // A sideways move of 10 starts the drag; an up or down move of 5 before that gives it up, which
  // leaves scrolling to the page.
  const drag = usePanGesture({
    enabled: count > 1,
    activeOffsetX: [-10, 10],
    failOffsetY: [-5, 5],
    onActivate: () => {
      'worklet'
      heldAt.set(place.get())
    },
    onUpdate: ({ translationX }) => {
      'worklet'
      // A drag to the left is negative and must raise `place`. With a width of 400, -175 is half
      // of the 350 between two cards, so `place` grows by 0.5.
      place.set(heldAt.get() - translationX / (width - offset))
    },
    onDeactivate: ({ velocityX }) => {
      'worklet'
      const next = turnTo(place.get(), aim.get(), -velocityX / width)
      aim.set(next)
      place.set(withTiming(next, glide))
      // This callback is a worklet on the UI thread, while React state has to be set on the
      // JavaScript thread.
      scheduleOnRN(choose, ((next % count) + count) % count)
    },
  })

  const keys: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 }
  return (
    <View>
      <GestureDetector gesture={drag} touchAction="pan-y">
        <View
          accessible
          tabIndex={0}
          accessibilityRole="adjustable"
          accessibilityLabel={name}
          aria-valuetext={`${current + 1} / ${count}`}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            turnBy(nativeEvent.actionName === 'increment' ? 1 : -1)
          }
          onKeyDown={event => {
            const by = keys[event.nativeEvent.key]
            if (!by) return
            event.preventDefault()
            turnBy(by)
          }}
          style={[styles.ring, { height: (width * 2) / 3 }]}
          {...accessibility(label)}
        >
          {pictures.map((picture, index) =>
            // The others are out of sight, and need not be loaded.
            Math.abs(wayTo(index, current, count)) > 2 ? null : (
              <Card
                key={picture}
                picture={picture}
                index={index}
                count={count}
                place={place}
                width={width}
              />
            ),
          )}
        </View>
      </GestureDetector>
      <PageDots count={count} current={current} looks={dots} />
    </View>
  )
}

type CardProps = {
  picture: string
  index: number
  count: number
  place: SharedValue<number>
  width: number
}

function Card({ picture, index, count, place, width }: CardProps) {
  const position = useAnimatedStyle(() => {
    // Steps from the middle, with a sign for the side. At a width of 400, a card one step away is
    // moved by 350 and scaled to 0.9 * 0.9 = 0.81; `distance` stops at 1, so cards further out get
    // no smaller.
    const way = wayTo(index, place.get(), count)
    const distance = Math.min(Math.abs(way), 1)
    return {
      zIndex: Math.round(10 - Math.abs(way)),
      transform: [
        { translateX: way * (width - offset) },
        { scale: scale * (1 - distance * (1 - scale)) },
      ],
    }
  })
  return (
    <Animated.View style={[StyleSheet.absoluteFill, position]}>
      <Image
        source={{ uri: picture }}
        contentFit="cover"
        transition={200}
        // Keeps browsers from dragging the picture itself
        pointerEvents="none"
        style={styles.picture}
      />
    </Animated.View>
  )
}

const dot = { backgroundColor: colors.primaryBlack }
const dots = { current: dot, other: { ...dot, opacity: 0.4, transform: [{ scale: 0.6 }] } }

const styles = StyleSheet.create({
  ring: { overflow: 'hidden' },
  picture: { flex: 1, borderRadius: 8, backgroundColor: colors.neutral30 },
})
