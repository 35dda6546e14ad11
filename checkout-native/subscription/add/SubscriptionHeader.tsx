/*
 * Shows the number of a recurring order and, once at least one of its two dates is known, puts
 * both into the translated sentences below it.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { View } from 'react-native'
import { styles } from '../../confirmation/styles'
import { useMarketDate } from '../../confirmation/useMarketDate'
import { useStringsStore } from '../../services/strings/stringsStore'

type Time = string | number | null | undefined

type Props = { orderNo: string; lastPlacedDate?: Time; nextDeliveryDate?: Time }

/** Which recurring order it is, and when it comes. As long as no date is known, it tells only the first. */
export function SubscriptionHeader({ orderNo, lastPlacedDate, nextDeliveryDate }: Props) {
  const texts = useStringsStore(s => s.subscriptionManage)
  // An order that has not been placed yet has no last date, and its sentence then gets '---'
  // instead of a gap.
  const format = useMarketDate()
  // The date is given as a function because `replace` would read signs such as `$&` in a plain
  // string as patterns. Only the first `{date}` is filled, and a missing text stays `undefined`.
  const fill = (text: string | undefined, date: string) => text?.replace('{date}', () => date)
  return (
    <View style={styles.section} {...accessibility('subscription-header')}>
      <Heading selectable style={styles.large}>
        {[texts.subscriptionNumber, orderNo].filter(Boolean).join(' ')}
      </Heading>
      {Boolean(lastPlacedDate || nextDeliveryDate) && (
        <>
          <ContentText style={styles.text}>
            {fill(texts.lastOrderDate, format(lastPlacedDate) || '---')}
          </ContentText>
          <ContentText style={styles.text}>
            {fill(texts.nextOrderDate, format(nextDeliveryDate))}
          </ContentText>
        </>
      )}
    </View>
  )
}
