import { useSharedText } from '@qv/services/cms/useSharedText'
import { FormButton } from '../form'
import { messageTexts } from '../services/messages/messageTexts'
import { OrderHalt } from './OrderHalt'

/** Says that nobody knows yet what has come of an order, and looks for it again. */
export const OrderUnknown = ({ onRetry }: { onRetry: () => unknown }) => (
  <OrderHalt testId="order-unknown" text={messageTexts.orderNotKnown}>
    <FormButton
      label={useSharedText('tryAgain', 'Try again')}
      onPress={onRetry}
      testId="order-unknown-retry"
    />
  </OrderHalt>
)
