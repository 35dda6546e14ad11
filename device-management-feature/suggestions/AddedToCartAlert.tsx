/*
 * Draws the alert that confirms a suggested product is in the cart. It keeps no state: the caller
 * hands in the product's name and picture, the number of items, the CMS texts and both handlers.
 * `CustomAlert` lays them out, with picture and name as its title, two lines as its message and
 * two buttons below.
 */
import type { PartOf } from '@qv/device-records/partContent'
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { Entry } from '@qv/services/content/contentQuery'
import { StyleSheet, Text, View } from 'react-native'
import type { SUGGESTION_TEXTS } from './suggestionTexts'

export type AlertTexts = Entry<PartOf<typeof SUGGESTION_TEXTS>>

type Props = {
  /** Of the product */
  name: string
  picture: string
  /** What is in the cart now */
  itemCount: number
  /**
   * A missing or empty message or button text gives way to an English one, as `||` catches both.
   * An `itemCount` of 1 picks the single text, any other number the multiple one.
   */
  texts: AlertTexts
  /**
   * Called by the cancel button. The caller has to take the alert away, as only the handler runs
   * here.
   */
  onClose: () => void
  onViewCart: () => void
}

/** Says that a suggested product is in the cart, and leads there. */
export const AddedToCartAlert = ({
  name,
  picture,
  itemCount,
  texts,
  onClose,
  onViewCart,
}: Props) => (
  <CustomAlert
    hideClose
    title={name}
    titleComponent={
      <View style={styles.product}>
        <ProductPicture uri={picture} style={styles.picture} iconSize={48} />
        <Text style={styles.name}>{name}</Text>
      </View>
    }
    messageComponent={
      <>
        <ContentText style={styles.message}>{texts.body_text || 'Added to cart'}</ContentText>
        <ContentText style={styles.count}>
          {fillIn(
            itemCount === 1 ? texts.single_item_count_text : texts.multiple_item_count_text,
            String(itemCount),
          )}
        </ContentText>
      </>
    }
    buttons={[
      { text: texts.close_alert_button_text || 'OK', onButtonPress: onClose, isCancel: true },
      {
        text: texts.view_cart_button_text || 'View cart',
        variant: 'outlined',
        onButtonPress: onViewCart,
      },
    ]}
  />
)

/**
 * The name takes the width that the picture leaves in the row, so a long one wraps beside it.
 */
const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 80, height: 80 },
  name: { ...textStyles.headlineSmall_H6, flex: 1, color: colors.primaryBlack },
  message: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  count: { ...textStyles.bodyMedium, marginTop: 4, color: colors.primaryBlack },
})
