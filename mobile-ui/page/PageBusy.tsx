import { accessibility } from '@qv/services/accessibility'
import { View } from 'react-native'
import { useIsScreenInView } from '../navigation'
import { ActivityIndicatorOverlay } from '../overlay/ActivityIndicatorOverlay'

/** Covers the app with the spinner for as long as it is drawn, and its page is in view. */
export const PageBusy = ({ label }: { label: string }) => (
  <View {...accessibility(label)}>{useIsScreenInView() && <ActivityIndicatorOverlay />}</View>
)
