import { Fragment, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { FullWindowOverlay } from 'react-native-screens'
import { phone } from '../phone'

/** iOS shows modal screens above the app's own view, so there the content takes a window apart. */
const InWindow = ({ children }: { children: ReactNode }) => (
  <FullWindowOverlay>
    <GestureHandlerRootView style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {children}
    </GestureHandlerRootView>
  </FullWindowOverlay>
)

/** Draws what it holds above every screen, modal ones too. */
export const AboveModals = phone.platform === 'ios' ? InWindow : Fragment
