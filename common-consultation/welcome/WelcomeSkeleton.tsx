/*
 * Draws grey boxes inside a Skeleton, in the order in which the welcome will show its parts, so
 * that little moves when the content arrives.
 */
import { Skeleton } from '@qv/dralm-product-feed/look/Skeleton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet, View } from 'react-native'

/** A section's welcome that is loading: its strip, the picture, the title, some text, the button */
export const WelcomeSkeleton = () => (
  <Skeleton style={styles.page}>
    <View style={styles.strip}>
      <View style={[styles.box, { width: 120 }]} />
      <View style={[styles.box, { width: 40 }]} />
    </View>
    <View style={styles.picture} />
    <View style={[styles.box, styles.title]} />
    <View style={styles.box} />
    <View style={styles.box} />
    <View style={[styles.box, { width: '60%' }]} />
    <View style={[styles.box, styles.button]} />
  </Skeleton>
)

/**
 * Has no corner radius, because the picture runs to the edges and keeps square corners.
 */
const grey = { backgroundColor: colors.neutral300 }

/**
 * The picture's margin of -20 undoes the page's padding of 20. The automatic margin pushes the
 * button to the bottom. `title` and `button` must follow `box` where they are combined, so that
 * their heights replace its 20.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, padding: 20, backgroundColor: colors.white },
  strip: { flexDirection: 'row', justifyContent: 'space-between' },
  box: { ...grey, height: 20, borderRadius: 4 },
  picture: { ...grey, flex: 1, maxHeight: 260, marginHorizontal: -20 },
  title: { width: '70%', height: 32 },
  button: { height: 50, marginTop: 'auto' },
})
