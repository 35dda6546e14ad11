/*
 * Offers the one step that makes sense now: take a first selfie, take a second, compare, or cancel
 * comparing. The choice follows from two stores, the number of selfies and whether selection is
 * on. Taking a selfie is left to the owner, while starting and cancelling write to the selection
 * store, which brings the banner back with its next button.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import type { CommonTexts, HomePage } from './selfieHomePage'

type Props = { page: HomePage; common: CommonTexts; onTakeSelfie: () => void }

/** Leads to the first two selfies, and from then on to their comparison. */
export function SelfieBanner({ page, common, onTakeSelfie }: Props) {
  const count = useSelfiePhotoStore(s => s.selfies.length)
  const isSelecting = useSelfieSelectedPhotoStore(s => s.selectionStateActive)
  // Read without subscribing, because only the actions are needed.
  const { clearCache, updateSelectionState } = useSelfieSelectedPhotoStore.getState()

  function startSelecting() {
    // Earlier picks go before selection starts, so the person begins with none.
    clearCache()
    updateSelectionState(true)
  }

  const take = { press: onTakeSelfie }
  // The position is the number of selfies already there: the first entry is for 0, the second for
  // 1.
  const buttons = [
    { ...take, text: page.selfie_banner_button_selfie1, label: 's-t-home-banner-btn-1' },
    { ...take, text: page.selfie_banner_button_selfie2, label: 's-t-home-banner-btn-2' },
  ]
  const compare = {
    press: startSelecting,
    text: page.selfie_banner_button_compare,
    label: 's-t-home-banner-compare-btn',
  }
  const cancel = {
    // Cancelling only ends the selection; what was picked is cleared at the next start.
    press: () => updateSelectionState(false),
    text: common.cancel_string,
    label: 's-t-home-banner-cancel-btn',
  }
  // Selection wins over the number. Otherwise 0 and 1 find their entry, and from 2 on the index
  // finds nothing, which leaves comparing.
  const button = isSelecting ? cancel : (buttons[count] ?? compare)
  return (
    <View style={styles.banner}>
      <ContentText style={styles.text} {...accessibility('s-t-home-banner-top')}>
        {page.selfie_list_banner_top_text}
      </ContentText>
      <QVButton
        disableAutoCapitalize
        btnText={button.text}
        btnAccessibilityLabel="s-t-home-banner-top-btn"
        btnTextAccessibilityLabel={button.label}
        btnStyles={[styles.button, isSelecting && styles.cancel]}
        btnTextStyles={[styles.label, isSelecting && styles.cancelLabel]}
        onPress={button.press}
      />
    </View>
  )
}

/**
 * The cancel styles come last in their lists and swap the button's two colours.
 */
const styles = StyleSheet.create({
  banner: { gap: 10, padding: 16, backgroundColor: Color.BRAND_BLUE },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: Color.PRIMARY_GHOST },
  button: {
    width: '100%',
    minHeight: 44,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 0,
    borderColor: Color.PRIMARY_GHOST,
    backgroundColor: Color.BRAND_BLUE,
  },
  label: { ...textStyles.bodyMediumBold, color: Color.PRIMARY_GHOST },
  cancel: { backgroundColor: Color.PRIMARY_GHOST },
  cancelLabel: { color: Color.BRAND_BLUE },
})
