/*
 * Draws the two bars of a page with selected products: a line that tells their number, and a
 * button that hands them on. Neither keeps state: the count and what a press does come from
 * useSelection by way of ProductFeedUI.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import {
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import type { listStyles } from '../look/listStyles'
import type { ProductFeedContentStackProps } from './feedTexts'

type Props = {
  count: number
  texts: ProductFeedContentStackProps | undefined
  look: ReturnType<typeof listStyles>
}

/** How many products are selected */
export const SelectionHeader = ({ count, texts, look }: Props) => (
  <View style={look.selectionHeader} {...accessibility('products-selected')}>
    <Text style={look.selectionCount}>{count}</Text>
    <DRALM_Text
      text={
        count === 1
          ? texts?.product_selected_label || 'product selected.'
          : texts?.products_selected_label || 'products selected.'
      }
      style={look.selectionText}
    />
  </View>
)

/**
 * Both styles are put after those of the look, so what a caller sets wins over them.
 */
type AddProps = Props & {
  onPress: () => void
  buttonStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Hands them on. */
export function AddBar({ count, texts, look, onPress, buttonStyle, textStyle }: AddProps) {
  // Only a count of 1 takes the singular, and an empty text falls back like a missing one. With 3
  // selected and no texts the button reads "ADD (3) PRODUCTS".
  const products =
    count === 1 ? texts?.product_label || 'PRODUCT' : texts?.products_label || 'PRODUCTS'
  return (
    <View style={look.addBar}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={onPress}
        style={[look.addButton, buttonStyle]}
        {...accessibility('addProducts')}
      >
        <Text style={[look.addLabel, textStyle]}>
          {`${texts?.add_label || 'ADD'} (${count}) ${products}`}
        </Text>
      </TouchableOpacity>
    </View>
  )
}
