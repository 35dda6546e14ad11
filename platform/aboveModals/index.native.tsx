import type { ReactNode } from 'react'
import { Modal, type ModalProps, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { FullWindowOverlay } from 'react-native-screens'
import { phone } from '../phone'

type Props = {
  /** Hides all that lies below from the screen reader. */
  isDialog?: boolean
  children: ReactNode
}

/** iOS shows modal screens above the app's own view, so there the content takes a window apart. */
const InWindow = ({ isDialog = false, children }: Props) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isDialog}>
    <GestureHandlerRootView style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {children}
    </GestureHandlerRootView>
  </FullWindowOverlay>
)

const InPlace = ({ children }: Props) => children

/** Draws what it holds above every screen, modal ones too. */
export const AboveModals = phone.platform === 'ios' ? InWindow : InPlace

const ModalInWindow = ({ visible, onRequestClose, children }: ModalProps) =>
  visible && (
    <InWindow isDialog>
      <View
        onAccessibilityEscape={onRequestClose as (() => void) | undefined}
        style={StyleSheet.absoluteFill}
      >
        {children}
      </View>
    </InWindow>
  )

/** For modals within an `AboveModals`, from which iOS would show none of its own. */
export const ModalAbove = phone.platform === 'ios' ? ModalInWindow : Modal
