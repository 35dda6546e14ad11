/*
 * Draws the top of a confirmation: the labelled order number, or the text for an order still to be
 * paid when there is no number, then the date and any text about a recurring order.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { View } from 'react-native'
import { useStringsStore } from '../services/strings/stringsStore'
import { toBePaid } from './orderTexts'
import { styles } from './styles'
import { useMarketDate } from './useMarketDate'

type Props = {
  /** Empty as long as the order has no number */
  orderNo: string
  orderDate: string | number
  label: string | undefined
  /** When a recurring order is sent */
  subscriptionText?: string
}

/**
 * The label defaults to an empty string because it goes into a template, where undefined would be
 * printed as a word.
 */
export function ConfirmationHeader({ orderNo, orderDate, label = '', subscriptionText }: Props) {
  const dateLabel = useStringsStore(s => s.orderConfirmation.orderDateLabel)
  // When this comes out empty, the date line stays empty too, rather than showing a label with
  // nothing after it.
  const date = useMarketDate()(orderDate)
  const waits = useSharedText('orderToBePaid', toBePaid)
  return (
    <View style={styles.section} {...accessibility('confirmation-header')}>
      {orderNo ? (
        <Heading selectable style={styles.large} {...accessibility('confirmation-number')}>
          {`${label} ${orderNo}`}
        </Heading>
      ) : (
        <ContentText style={styles.text} {...accessibility('confirmation-to-be-paid')}>
          {waits}
        </ContentText>
      )}
      <ContentText style={styles.text} {...accessibility('confirmation-date')}>
        {date && `${dateLabel ?? ''} ${date}`}
      </ContentText>
      <ContentText style={styles.text}>{subscriptionText}</ContentText>
    </View>
  )
}
