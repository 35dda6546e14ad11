import { Image, type ImageProps } from 'expo-image'
import { useEffect } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

const growth = { duration: 600, easing: Easing.out(Easing.cubic) }
/** The larger form leaves room to its right and below, and moves the ring into it. */
const large = { width: 5, height: 7, x: 2, y: 5 }
const none = { width: 0, height: 0, x: 0, y: 0 }

type Props = {
  bgColor: ColorValue
  pgColor: ColorValue
  currentValue?: number
  maxValue?: number
  size: number
  strokeWidth: number
  isMiniProgressBar?: boolean
  /** The picture in the middle */
  consultImage?: ImageProps['source']
  circularStyles?: ImageProps['style']
  /** What a screen reader calls it; without one it only adorns what stands beside it. */
  label?: string
}

/** The share of the ring that is filled, from 0 to 1. */
function filledShare(value: number, maximum: number) {
  if (value > maximum) return 1
  return maximum === 0 ? 0 : value / maximum
}

/** A ring that fills from its lowest point, around a picture. */
export function CircularProgress({
  bgColor,
  pgColor,
  currentValue = 0,
  maxValue = 0,
  size,
  strokeWidth,
  isMiniProgressBar = false,
  consultImage,
  circularStyles,
  label,
}: Props) {
  const radius = (size - strokeWidth) / 2
  const length = 2 * Math.PI * radius
  const share = filledShare(currentValue, maxValue)
  const filled = useSharedValue(0)
  useEffect(() => filled.set(withTiming(share, growth)), [filled, share])
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - filled.get()) }))

  const { x, y, width, height } = isMiniProgressBar ? none : large
  const circle = { cx: size / 2 + x, cy: size / 2 + y, r: radius, strokeWidth, fill: 'none' }
  return (
    <View
      testID="circular-progress"
      {...(label && {
        accessible: true,
        role: 'progressbar',
        'aria-label': label,
        'aria-valuemin': 0,
        'aria-valuemax': maxValue,
        'aria-valuenow': Math.round(currentValue),
      })}
      style={{ width: size + width, height: size + height }}
    >
      <Svg width={size + width} height={size + height}>
        <Circle {...circle} stroke={bgColor} />
        {/* An empty arc would still show its round ends. */}
        {share > 0 && (
          <AnimatedCircle
            {...circle}
            animatedProps={arc}
            stroke={pgColor}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            transform={`rotate(90 ${circle.cx} ${circle.cy})`}
          />
        )}
      </Svg>
      <Image
        testID="circular-progress-image"
        source={consultImage}
        contentFit="cover"
        transition={200}
        style={[styles.picture, circularStyles ?? styles.ownSize]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', alignSelf: 'center' },
  ownSize: { top: 6.5, width: 62, height: 62 },
})
