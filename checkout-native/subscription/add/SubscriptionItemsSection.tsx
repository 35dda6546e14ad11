/*
 * Puts the two groups of `SubcriptionItems` into a section of the confirmation, with a thin line
 * on top, and passes its props on as they are.
 */
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { styles } from '../../confirmation/styles'
import { themes } from '../../look/theme'
import { SubcriptionItems, type SubscriptionItem } from './SubcriptionItems'

type Props = { recurringItems: SubscriptionItem[]; oneTimeItems: SubscriptionItem[] }

/** The lines of a recurring order as a part of its confirmation */
export const SubscriptionItemsSection = (items: Props) => (
  <View style={[styles.section, own.edge]} {...accessibility('subscription-items')}>
    <SubcriptionItems {...items} />
  </View>
)

/**
 * Comes after the shared `section` in the style array, so its border wins where both set one.
 */
const own = StyleSheet.create({
  edge: { borderTopWidth: 1, borderTopColor: themes.colors.lightGrey },
})
