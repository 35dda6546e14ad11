import { colors } from '@qv/mobile-ui'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** What screen readers call it */
  title?: string
  modalVisible: boolean
  /** Leaves out the panel's white ground and the dark one around it */
  isLoading?: boolean
  testIdentifier?: string
  /** The phone's own way back, such as Android's button */
  onBack?: () => void
  children?: ReactNode
}

/** A panel in the middle of the screen; nothing below it can be pressed. */
export const Modal = ({
  title,
  modalVisible,
  isLoading = false,
  testIdentifier = '',
  onBack,
  children,
}: Props) => (
  <PhoneModal
    transparent
    statusBarTranslucent
    animationType="fade"
    visible={modalVisible}
    aria-label={title}
    onRequestClose={onBack}
  >
    <View style={[styles.frame, !isLoading && styles.dimmed]}>
      <View
        accessible={false}
        testID={`${testIdentifier}Modal`}
        style={[styles.panel, !isLoading && styles.filled]}
      >
        {children}
      </View>
    </View>
  </PhoneModal>
)

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(37, 37, 37, 0.7)' },
  panel: { width: '80%', maxWidth: 400, padding: 20 },
  filled: { backgroundColor: colors.white },
})
