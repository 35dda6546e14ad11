import { Animated, StyleSheet, View } from 'react-native'

const dot = { size: 8, current: '#0DA7CB', other: '#B2B2B2' }

type Props = {
  imageCount: number
  page: number
  /** Where the pictures stand on their way from one to the next, in pages */
  position: Animated.Value
}

/** A dot for each picture, which fades with it; a single one has none. */
export const CarouselIndicators = ({ imageCount, page, position }: Props) =>
  imageCount > 1 ? (
    <View accessible role="img" aria-label={`${page + 1} / ${imageCount}`} style={styles.dots}>
      {Array.from({ length: imageCount }, (_, index) => {
        const follow = <T extends string | number>(current: T, other: T) =>
          position.interpolate({
            inputRange: [index - 1, index, index + 1],
            outputRange: [other, current, other] as string[],
            extrapolate: 'clamp',
          })
        return (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={index}
            style={[
              styles.dot,
              { opacity: follow(1, 0.6), backgroundColor: follow(dot.current, dot.other) },
            ]}
          />
        )
      })}
    </View>
  ) : null

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingTop: 12 },
  dot: { width: dot.size, height: dot.size, borderRadius: dot.size / 2 },
})
