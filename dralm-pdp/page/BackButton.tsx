/*
 * Draws a round button in the top left corner that calls onPress without handing on the press
 * event. Its colours and the host's style come from LookContext, and the host's style goes last so
 * that it wins.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { BackArrowIcon } from '@qv/mobile-ui/artwork/headerIcons'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { useLook } from '../look/LookContext'

/** Floats over the page, which has no header. */
export function BackButton({ onPress }: { onPress: () => void }) {
  const { colors, custom } = useLook()
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={useSharedText('goBack', 'Go back')}
      hitSlop={4}
      onPress={() => onPress()}
      style={[styles.button, { backgroundColor: colors.background }, custom.backButtonStyle]}
      {...accessibility('product-back-btn')}
    >
      <BackArrowIcon color={colors.primary} />
    </TouchableOpacity>
  )
}

/**
 * The zIndex of 50 lies above PriceCover's 40, so one can still leave the page while prices load.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 15,
    left: 15,
    zIndex: 50,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.3)',
  },
})
