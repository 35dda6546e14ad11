import { accessibility } from '@pelto/accessibility'
import { ActivityIndicatorOverlay } from '@qv/mobile-ui'
import { View } from 'react-native'

/** Covers the app with the spinner for as long as it is drawn. */
export const PageBusy = ({ label }: { label: string }) => (
  <View {...accessibility(label)}>
    <ActivityIndicatorOverlay />
  </View>
)
