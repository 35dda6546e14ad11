/*
 * Draws one row for each line of the cart and hands its changes on together with the whole list. A
 * toggle or removal that the cart has taken stores a key and a part in `reached`, and the row with
 * that key gets it, so the focus has somewhere to go.
 */
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useCartStore } from '../services/cart/cartStore'
import type { LineItem } from '../services/cart/LineItem'
import { Item, type Place } from './Item'
import { lineKey } from './lineChoice'
import type { SeenLineChanges } from './useLineChanges'

type Props = SeenLineChanges & { lineItems: LineItem[] }

/** The lines of the cart. A change names the line that it is about. */
export function LineItems({ lineItems, onChangeQty, onToggleOnetime, onRemove }: Props) {
  const events = salesEvents.getActiveEvents()
  const showPsv = useCartStore(s => s.showPsv)
  const [reached, setReached] = useState<Place & { key: string }>()

  // Both changes remove the row that has the keyboard's focus, so the focus goes to another row.
  async function toggle(line: LineItem, oneTime: boolean) {
    const isTaken = await onToggleOnetime(line, oneTime, lineItems)
    // `oneTime` is part of the key: a sku `123` goes from `123a` to `123o`. The key is therefore
    // built with the new value.
    if (isTaken) setReached({ key: lineKey({ ...line, oneTime }), part: 'recurring' })
    return isTaken
  }
  async function remove(line: LineItem) {
    const index = lineItems.indexOf(line)
    // Chosen before the wait, while the line still has its place in the list. The last row falls
    // back to the one above; a sole line has neither, and no focus is set.
    const next = lineItems[index + 1] ?? lineItems[index - 1]
    const isTaken = await onRemove(line, lineItems)
    if (isTaken && next) setReached({ key: lineKey(next), part: 'remove' })
    return isTaken
  }

  return (
    <View style={styles.list}>
      {lineItems.map(line => (
        <Item
          key={lineKey(line)}
          item={line}
          events={events}
          showPsv={showPsv}
          reached={reached?.key === lineKey(line) ? reached : undefined}
          onChangeQty={(line, amount) => onChangeQty(line, amount, lineItems)}
          onToggleOnetime={toggle}
          onRemove={remove}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: 8 } })
