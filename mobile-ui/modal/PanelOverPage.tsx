import { useSharedText } from '@qv/services/cms/useSharedText'
import { useInHand } from '@qv/services/inHand'
import type { ReactNode } from 'react'
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '../accessibility'
import { MultiplyIcon } from '../icons/markIcons'
import { PhoneModal } from './PhoneModal'

type Props = {
  /** For those who do not see the panel */
  name: string
  /** What stands before the cross */
  title: ReactNode
  children: ReactNode
  colors: { inputBackground: ColorValue; primary: ColorValue }
  role?: ViewProps['role']
  /** Between the panel and the edges of the screen */
  margin?: number
  style?: StyleProp<ViewStyle>
  closeTestId?: string
  /** The cross and the back key lead to it. Whoever draws the panel takes it away. */
  onClose: () => void
}

/** A panel with a title and a cross in the middle of the darkened screen */
export function PanelOverPage({
  name,
  title,
  children,
  colors,
  role,
  margin = 20,
  style,
  closeTestId,
  onClose,
}: Props) {
  const close = useSharedText('close', 'Close')
  useInHand(true)
  return (
    <PhoneModal transparent statusBarTranslucent aria-label={name} onRequestClose={onClose}>
      <View style={[styles.backdrop, { padding: margin }]}>
        <View
          role={role}
          style={[styles.panel, { backgroundColor: colors.inputBackground }, style]}
        >
          <View style={styles.header}>
            {title}
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={close}
              hitSlop={12}
              onPress={onClose}
              {...accessibility(closeTestId)}
            >
              <MultiplyIcon size={24} color={colors.primary} testID="crossIcon" />
            </TouchableOpacity>
          </View>
          {children}
        </View>
      </View>
    </PhoneModal>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  panel: { width: '100%', maxWidth: 400, padding: 20, gap: 16 },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
  },
})
