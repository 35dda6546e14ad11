/*
 * Draws one or two buttons, one above the other, in the foot bar of a page and hands their presses
 * straight to the callbacks given. It keeps no state: the caller decides labels, variants and
 * whether there is a second button.
 */
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { FootBar } from '../widgets/FootBar'

type Variant = 'contained' | 'outlined'

type Props = {
  primaryButtonOnPress?: () => void
  primaryButtonVariant?: Variant
  primaryButtonLabel?: string
  /**
   * Left out, it counts as false, and the secondary label, variant and callback then have no
   * effect even when they are given.
   */
  showSecondaryButton?: boolean
  secondaryButtonOnPress?: () => void
  secondaryButtonVariant?: Variant
  secondaryButtonLabel?: string
}

/** The ways on from the end of a section */
export const SummaryFooter = ({
  primaryButtonOnPress,
  primaryButtonVariant,
  primaryButtonLabel,
  showSecondaryButton = false,
  secondaryButtonOnPress,
  secondaryButtonVariant,
  secondaryButtonLabel,
}: Props) => (
  <FootBar {...accessibility('summary-footer')}>
    <PressPause>
      <View style={styles.buttons}>
        <QVButton
          block
          btnText={primaryButtonLabel}
          variant={primaryButtonVariant}
          onPress={primaryButtonOnPress}
          btnAccessibilityLabel="summary-footer-main-button"
        />
        {showSecondaryButton && (
          <QVButton
            block
            btnText={secondaryButtonLabel}
            variant={secondaryButtonVariant}
            onPress={secondaryButtonOnPress}
            btnAccessibilityLabel="summary-footer-secondary-button"
          />
        )}
      </View>
    </PressPause>
  </FootBar>
)

/**
 * FootBar gets both buttons as a single child, so its own gap cannot part them; this one does.
 */
const styles = StyleSheet.create({ buttons: { gap: 8 } })
