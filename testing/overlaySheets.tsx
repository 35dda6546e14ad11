import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { SafeAreaProvider } from 'react-native-safe-area-context'

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}

/** For tests: what lies over the app's screens, as in `renderScreens(screens, { beside: overlaySheets })` */
export const overlaySheets = (
  <SafeAreaProvider initialMetrics={phone}>
    <OverlayStack>{null}</OverlayStack>
  </SafeAreaProvider>
)
