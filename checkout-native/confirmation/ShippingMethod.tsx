/*
 * Shows the shipping method under its heading. The caller passes the finished text, and leaves
 * this section out itself when there is none, as nothing here checks for that.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { Text, View } from 'react-native'
import { useStringsStore } from '../services/strings/stringsStore'
import { styles } from './styles'

export function ShippingMethod({ shippingMethod }: { shippingMethod: string }) {
  const label = useStringsStore(s => s.shipMethod.shipMethodLabel)
  return (
    <View style={styles.section} {...accessibility('confirmation-ship-method')}>
      <Heading style={styles.heading}>{label}</Heading>
      <Text style={styles.text}>{shippingMethod}</Text>
    </View>
  )
}
