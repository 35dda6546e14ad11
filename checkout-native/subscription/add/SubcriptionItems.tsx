/*
 * Shows order lines in two groups, the recurring and the one-time ones, under an icon and a label.
 * Both go through the same `Group`, which tells them apart by a letter that ends up in keys and
 * test ids. The caller has to split the lines beforehand; nothing here checks to which group a
 * line belongs.
 */
import { Icon } from '@qv/mobile-ui/icons/Icon'
import type { IconName } from '@qv/mobile-ui/icons/iconMap'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../../look/theme'
import { useCurrencyFormatter } from '../../review/useCurrencyFormatter'
import type { OrderLineItem } from '../../services/order/orderFields'
import { linePrice } from '../../services/order/orderLines'
import { useStringsStore } from '../../services/strings/stringsStore'

/** A line of a recurring order, or of the cart */
export type SubscriptionItem = Pick<
  OrderLineItem,
  'sku' | 'lineId' | 'title' | 'quantity' | 'price'
>

type Props = { recurringItems: SubscriptionItem[]; oneTimeItems: SubscriptionItem[] }

/** What comes every month, and what comes only with the next order */
export function SubcriptionItems({ recurringItems, oneTimeItems }: Props) {
  const texts = useStringsStore(s => s.subscriptionManage)
  return (
    <View style={styles.groups}>
      <Group kind="r" icon="REFRESH" label={texts.recurringItems} items={recurringItems} />
      <Group kind="o" icon="PACKAGE_CLOSE" label={texts.oneTimeItems} items={oneTimeItems} />
    </View>
  )
}

type GroupProps = {
  /**
   * The same product can be in both groups. With the letter, SKU 01110601 becomes
   * `subscription-line-01110601r` in one and `subscription-line-01110601o` in the other.
   */
  kind: 'r' | 'o'
  icon: IconName
  /**
   * Without a label the icon stands alone, with no stray colon after it.
   */
  label: string | undefined
  items: SubscriptionItem[]
}

function Group({ kind, icon, label, items }: GroupProps) {
  const { formatCurrency } = useCurrencyFormatter()
  // Has to stay below the hook: React needs the same hooks on each render, also when a group
  // becomes empty.
  if (items.length === 0) return null
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <Icon iconName={icon} size={20} color={themes.colors.eerieBlack} />
        <Text style={[styles.text, styles.bold]}>{label && `${label}:`}</Text>
      </View>
      {items.map(({ sku, lineId, title, quantity, price }) => (
        <View
          key={`${sku}${kind}${lineId ?? ''}`}
          style={styles.row}
          {...accessibility(`subscription-line-${sku}${kind}`)}
        >
          <Text style={[styles.text, styles.title]}>{title}</Text>
          <Text style={styles.text}>{quantity ? `x${quantity}` : ''}</Text>
          <Text style={[styles.text, styles.price]}>
            {price ? formatCurrency(linePrice({ price, quantity })) : ''}
          </Text>
        </View>
      ))}
    </View>
  )
}

/**
 * `title` takes the free width, and the amounts are set to the right in at least 64, so that they
 * line up from row to row.
 */
const styles = StyleSheet.create({
  groups: { gap: 16 },
  group: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  bold: { flexShrink: 1, fontFamily: fontFamily.bold },
  title: { flex: 1 },
  price: { minWidth: 64, textAlign: 'right' },
})
