import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { type ModalProps, Modal as PlainModal, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { FullWindowOverlay } from 'react-native-screens'
import { phone } from '../phone'
import { usePhoneShows } from './phonePages'

type Props = {
  /** Hides all that lies below from the screen reader. */
  isDialog?: boolean
  children: ReactNode
}

/** For a modal that opens above the window around it */
const Below = createContext((_isBelow: boolean) => {})

/** iOS shows modal screens above the app's own view, so there the content takes a window apart. */
function InWindow({ isDialog = false, children }: Props) {
  const isAway = usePhoneShows()
  const [isBelow, setIsBelow] = useState(false)
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isDialog && !isAway && !isBelow}>
      <GestureHandlerRootView
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, isAway && styles.away]}
      >
        <Below value={setIsBelow}>{children}</Below>
      </GestureHandlerRootView>
    </FullWindowOverlay>
  )
}

const InPlace = ({ children }: Props) => children

/**
 * Draws what it holds above every screen, modal ones too. Keep it drawn while it is empty: on iPhones a
 * new one takes the screen reader along, and lies above all that were there before.
 */
export const AboveModals = phone.platform === 'ios' ? InWindow : InPlace

/** What the back key closes on Android, VoiceOver's gesture closes on an iPhone. React Native leaves that out. */
const WithGesture = ({ onRequestClose, children }: ModalProps) => (
  <View
    onAccessibilityEscape={onRequestClose as (() => void) | undefined}
    // Else the phone would leave this view out, and the gesture with it.
    collapsable={false}
    style={StyleSheet.absoluteFill}
  >
    {children}
  </View>
)

const ModalWithGesture = ({ children, ...props }: ModalProps) => (
  <PlainModal {...props}>
    <WithGesture onRequestClose={props.onRequestClose}>{children}</WithGesture>
  </PlainModal>
)

export const Modal = phone.platform === 'ios' ? ModalWithGesture : PlainModal

function OpenModal(props: ModalProps) {
  const setIsBelow = useContext(Below)
  useEffect(() => {
    setIsBelow(true)
    return () => setIsBelow(false)
  }, [setIsBelow])
  return (
    <InWindow isDialog>
      <WithGesture {...props} />
    </InWindow>
  )
}

const ModalInWindow = ({ visible, ...props }: ModalProps) => visible && <OpenModal {...props} />

/** For modals within an `AboveModals`, from which iOS would show none of its own. */
export const ModalAbove = phone.platform === 'ios' ? ModalInWindow : PlainModal

const styles = StyleSheet.create({ away: { display: 'none' } })
