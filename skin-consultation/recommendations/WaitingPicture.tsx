/*
 * Fills the page with a centred picture while recommendations are fetched again, or with a spinner
 * where there is no picture to show.
 */
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

/** For who has asked again, and has nothing to read meanwhile */
export function WaitingPicture({ picture }: { picture: Picture | undefined }) {
  // `picture` may be undefined, since the content can still be on its way; the spinner covers that
  // time too.
  const source = pictureSource(picture)
  return (
    <View style={styles.page} {...accessibility('sc-recommendation-loading-container')}>
      {source ? (
        <Image
          source={source}
          contentFit="contain"
          style={styles.picture}
          {...accessibility('sc-recommendation-loading')}
        />
      ) : (
        <Spinner size="xl" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 200, height: 200 },
})
