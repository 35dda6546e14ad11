import { useSharedText } from '@qv/services/cms/useSharedText'
import { FormButton } from '../form'
import { OrderHalt } from './OrderHalt'

type Props = {
  /** It still loads, and shows as soon as it is there. */
  isLate: boolean
  onRefresh: () => void
  onBack: () => void
}

/** In place of a payment page that does not come, for an order that is still to be paid */
export function PaymentPageFailure({ isLate, onRefresh, onBack }: Props) {
  const failed = useSharedText(
    'paymentPageFailed',
    'The payment page could not be shown. Please try again: we will first ask how your payment stands, so you do not pay twice.',
  )
  const late = useSharedText(
    'paymentPageLate',
    'The payment page is taking longer than usual. It is still loading, and will open by itself.',
  )
  return (
    <OrderHalt testId="payment-page-failure" text={isLate ? late : failed} isBusy={isLate}>
      <FormButton
        label={useSharedText('refreshText', 'Refresh')}
        onPress={onRefresh}
        testId="payment-page-refresh"
      />
      <FormButton
        color="white"
        outline
        label={useSharedText('goBack', 'Go back')}
        onPress={onBack}
        testId="payment-page-back"
      />
    </OrderHalt>
  )
}
