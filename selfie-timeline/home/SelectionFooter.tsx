/*
 * Guides the picking of two selfies from the foot of the list. The number picked comes from the
 * selection store, and decides between a text that asks for more and the button that starts the
 * analysis. Picking itself happens elsewhere; this part only reads the result.
 */
import { LiveText } from '@qv/mobile-ui/base/LiveText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import type { HomePage } from './selfieHomePage'

type Props = { page: HomePage; onAnalyze: () => void }

/** Says how many selfies are still to be picked; with two it leads on. It lies over the list. */
export function SelectionFooter({ page, onAnalyze }: Props) {
  // Just the number matters here, so swapping one pick for another does not draw the footer again.
  const picked = useSelfieSelectedPhotoStore(s => s.selectedSelfies.length)
  // The number picked is the index: 0 gives the plural text, as two are missing, and 1 the
  // singular. With 2 the index is past the end, the text is undefined, and the button appears.
  const text = [
    page.selfie_list_select_selfies_count_plural,
    page.selfie_list_select_selfies_count_singular,
  ][picked]
  return (
    <SafeArea edges={['bottom']} style={styles.footer}>
      <View style={styles.bar}>
        {text ? (
          <LiveText style={styles.text} {...accessibility('s-t-home-num-selected-selfies')}>
            {text}
          </LiveText>
        ) : (
          <QVButton
            disableAutoCapitalize
            btnText={page.selfie_list_analyze_button}
            btnAccessibilityLabel="s-t-home-analyze-selfies-btn"
            btnStyles={styles.button}
            btnTextStyles={styles.label}
            onPress={onAnalyze}
          />
        )}
      </View>
    </SafeArea>
  )
}

/**
 * The bar's least height of 60 exceeds the button's 44, so a one-line text and the button can
 * change places without the footer jumping.
 */
const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.primaryN30,
  },
  bar: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
  text: { ...textStyles.bodyMediumBold, textAlign: 'center', color: Color.PRIMARY_BLACK },
  button: {
    width: '90%',
    minHeight: 44,
    paddingVertical: 8,
    borderRadius: 0,
    backgroundColor: Color.PRIMARY_BLACK,
  },
  label: {
    ...textStyles.bodyMediumBold,
    color: Color.PRIMARY_GHOST,
    textTransform: 'uppercase',
  },
})
