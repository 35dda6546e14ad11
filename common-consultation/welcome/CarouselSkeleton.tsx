import { Skeleton } from '@qv/dralm-product-feed/look/Skeleton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { type DimensionValue, StyleSheet, View } from 'react-native'

/** Of the title and of the lines of text */
const widths: DimensionValue[] = ['60%', '90%', '80%', '50%']

/** A slide that is loading: its picture, the dots, the title and some text */
export const CarouselSkeleton = () => (
  <Skeleton style={styles.slide}>
    <View style={styles.picture} />
    <View style={styles.dots} />
    {widths.map(width => (
      <View key={String(width)} style={[styles.line, { width }]} />
    ))}
  </Skeleton>
)

const grey = { backgroundColor: colors.neutral300, borderRadius: 4 }

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', gap: 16 },
  picture: { ...grey, width: '100%', flex: 1, maxHeight: 360, borderRadius: 0 },
  dots: { ...grey, width: 56, height: 8, marginVertical: 8 },
  line: { ...grey, height: 20 },
})
