import { StyleSheet, View } from 'react-native'
import { accessibility } from '../accessibility'
import { colors } from '../tokens/colors'
import { Spinner } from './Spinner'

/** Fills the page while it loads; over a web page that is not drawn yet, too. */
export const PageLoader = () => (
  <View style={styles.page} {...accessibility('page-loader')}>
    <Spinner size="xl" />
  </View>
)

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
})
