import { accessibility } from '@qv/services/accessibility'
import { View } from 'react-native'
import { ActivityIndicatorOverlay } from '../overlay/ActivityIndicatorOverlay'

/** Covers the app with the spinner for as long as it is drawn. */
export const PageBusy = ({ label }: { label: string }) => (
  <View {...accessibility(label)}>
    <ActivityIndicatorOverlay />
  </View>
)
