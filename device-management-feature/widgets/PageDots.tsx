import { StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  count: number
  current: number
  /** Of the dot of the page in view, and of the others */
  looks: { current: ViewStyle; other: ViewStyle }
}

/** One for each page; a single page has none. */
export const PageDots = ({ count, current, looks }: Props) => (
  <View style={styles.dots}>
    {count > 1 &&
      Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          style={[styles.dot, index === current ? looks.current : looks.other]}
        />
      ))}
  </View>
)

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 10, minHeight: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
