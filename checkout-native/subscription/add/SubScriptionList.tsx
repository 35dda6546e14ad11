/*
 * Draws a scrolling list with one card for each recurring order and hands the pressed
 * `Subscription` back to the caller. It keeps no state of its own: what a press means is up to
 * `onSubscriptionSelect`. A card has the number and the next delivery date on top and leaves the
 * lines below to `SubcriptionItems`.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native'
import { useMarketDate } from '../../confirmation/useMarketDate'
import { layout, themes } from '../../look/theme'
import { useStringsStore } from '../../services/strings/stringsStore'
import type { Subscription } from '../../services/subscription/Subscription'
import { SubcriptionItems } from './SubcriptionItems'

type Props = {
  /**
   * Shown in the order given, so sorting is up to the caller. An entry without an `orderId` is
   * keyed by its position.
   */
  subscriptions: Subscription[]
  onSubscriptionSelect: (subscription: Subscription) => void
}

/** A person's recurring orders. Only those that can be changed can be pressed. */
export const SubScriptionList = ({ subscriptions, onSubscriptionSelect }: Props) => (
  <FlatList
    data={subscriptions}
    keyExtractor={({ order }, index) => order.orderId ?? String(index)}
    renderItem={({ item }) => (
      <Card subscription={item} onPress={() => onSubscriptionSelect(item)} />
    )}
    contentContainerStyle={styles.list}
    {...accessibility('subscription-list')}
  />
)

function Card({ subscription, onPress }: { subscription: Subscription; onPress: () => void }) {
  const { order, editable, nextDeliveryDate, recurringItems, oneTimeItems } = subscription
  // The label may be absent. It is then filtered out of the heading, so that order 123 reads "123"
  // without a space in front.
  const label = useStringsStore(s => s.subscriptionManage.subscriptionLabel)
  const format = useMarketDate()
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!editable}
      onPress={onPress}
      style={({ pressed }) => [styles.card, (pressed || !editable) && styles.faded]}
      {...accessibility(`subscription-${order.orderId}`)}
    >
      <View style={styles.head}>
        <Text style={[styles.text, styles.number]}>
          {[label, order.orderId].filter(Boolean).join(' ')}
        </Text>
        <Text style={[styles.text, styles.date]}>{format(nextDeliveryDate)}</Text>
      </View>
      <View style={layout.horizontalLine} />
      <SubcriptionItems recurringItems={recurringItems} oneTimeItems={oneTimeItems} />
    </Pressable>
  )
}

/**
 * `number` may shrink and `date` may not, so a long label gives way and the date stays whole.
 * `faded` serves both a pressed card and one that cannot be changed.
 */
const styles = StyleSheet.create({
  list: { gap: 10, paddingVertical: 10 },
  card: { gap: 12, padding: 20, backgroundColor: themes.colors.white },
  faded: { opacity: 0.4 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  number: { flexShrink: 1, fontFamily: fontFamily.bold },
  date: { flexShrink: 0 },
})
