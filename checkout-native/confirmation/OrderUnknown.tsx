import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { FormButton } from '../form'
import { notKnown } from './orderTexts'
import { styles } from './styles'

/** Says that nobody knows yet what has come of an order, and looks for it again. */
export const OrderUnknown = ({ onRetry }: { onRetry: () => unknown }) => (
  <View style={own.page} {...accessibility('order-unknown')}>
    <AlertText style={[styles.text, own.text]}>{notKnown()}</AlertText>
    <FormButton
      label={useSharedText('tryAgain', 'Try again')}
      onPress={onRetry}
      testId="order-unknown-retry"
    />
  </View>
)

const own = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 24 },
  text: { marginHorizontal: 20, textAlign: 'center' },
})
