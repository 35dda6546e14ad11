import { StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  count: number
  /** From 0 */
  current: number
  /** Of the dot of the page in view, and of the others */
  looks: { current: ViewStyle; other: ViewStyle }
}

/** One for each page; a single page has none. A screen reader says which one is in view. */
export const PageDots = ({ count, current, looks }: Props) =>
  count > 1 ? (
    <View accessible role="img" aria-label={`${current + 1} / ${count}`} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          style={[styles.dot, index === current ? looks.current : looks.other]}
        />
      ))}
    </View>
  ) : (
    <View style={styles.dots} />
  )

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 10, minHeight: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
