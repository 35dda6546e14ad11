import { useSharedText } from '@qv/services/cms/useSharedText'
import { FormButton } from '../form'
import { OrderHalt } from './OrderHalt'
import { notKnown } from './orderTexts'

/** Says that nobody knows yet what has come of an order, and looks for it again. */
export const OrderUnknown = ({ onRetry }: { onRetry: () => unknown }) => (
  <OrderHalt testId="order-unknown" text={notKnown()}>
    <FormButton
      label={useSharedText('tryAgain', 'Try again')}
      onPress={onRetry}
      testId="order-unknown-retry"
    />
  </OrderHalt>
)
