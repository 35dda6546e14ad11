/*
 * Fills its place with black and turns a spinner in the middle, which screen readers meet as a
 * progress bar with a label.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Lottie } from '@qv/platform/lottie'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { spinner } from '../animations/spinner'

/**
 * `useSharedText` is a hook called within the markup, so the label must not be moved behind a
 * condition.
 */
export const SpinnerOverlay = () => (
  <View style={styles.screen}>
    <Lottie
      animation={spinner}
      repeats
      isEssential
      accessible
      role="progressbar"
      aria-label={useSharedText('loading', 'Loading')}
      style={styles.spinner}
    />
  </View>
)

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  spinner: { width: 55, height: 55 },
})
