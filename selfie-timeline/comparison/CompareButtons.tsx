/*
 * Draws the two actions below a comparison: starting over with other selfies and, where the
 * market's flag permits it, sharing. Starting over is handled here, through the selection store
 * and navigation, while a press on share goes to the parent, which asks the person before anything
 * is captured.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useOpenSelfieHome } from '../navigation/useOpenSelfieHome'
import { Color } from '../selfies/Color'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import type { ComparisonPage } from './comparisonPage'

type Props = { page: ComparisonPage; onShare: () => void }

export function CompareButtons({ page, onShare }: Props) {
  const openHome = useOpenSelfieHome()
  // Only an explicit false brings up the share button, so an undefined flag hides it just as true
  // does. The width differs, though: true widens the remaining button from 43% to 70%, and
  // undefined leaves it at 43%.
  const isRestricted = useMarketFlagsStore(s => s.flags.selfieShareRestrictedMarkets)
  // Without a picture this is undefined, and the share button is drawn with its text alone.
  const icon = pictureSource(page.share_button_iconConnection)

  function compareOthers() {
    // The selection is cleared before the home opens, so the home does not start on the old one.
    // `getState` reaches the store at the moment of the press, without subscribing this component
    // to it.
    useSelfieSelectedPhotoStore.getState().clearCache()
    openHome()
  }
  return (
    <View style={styles.row}>
      <QVButton
        disableAutoCapitalize
        variant="outlined"
        btnText={page.new_comparison_button_text}
        btnAccessibilityLabel="s-t-new-comparition-btn"
        btnStyles={[styles.button, styles.others, isRestricted && styles.alone]}
        btnTextStyles={[styles.label, styles.othersLabel]}
        onPress={compareOthers}
      />
      {isRestricted === false && (
        <QVButton
          disableAutoCapitalize
          btnText={page.share_button_text}
          btnAccessibilityLabel="s-t-share-photo-btn"
          btnStyles={[styles.button, styles.share]}
          btnTextStyles={styles.label}
          icon={icon && <Image source={icon} accessibilityLabel="" style={styles.icon} />}
          onPress={onShare}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: 'auto',
    paddingTop: 10,
    marginBottom: 20,
  },
  button: {
    width: '43%',
    minHeight: 50,
    paddingVertical: 0,
    paddingHorizontal: 4,
    borderRadius: 0,
  },
  alone: { width: '70%' },
  others: { borderColor: Color.PRIMARY_BLACK, backgroundColor: Color.PRIMARY_GHOST },
  share: { backgroundColor: Color.BLACK_HOLE },
  label: {
    ...textStyles.bodySmallBold,
    textTransform: 'uppercase',
    color: Color.PRIMARY_GHOST,
  },
  othersLabel: { color: Color.PRIMARY_BLACK },
  icon: { width: 18, height: 18, marginRight: 2 },
})
