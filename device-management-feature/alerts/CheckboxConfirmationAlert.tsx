/*
 * Asks a question with two answers and a box to tick, and keeps the tick in its own state until an
 * answer is given. Confirming hands the tick to the caller, while cancelling drops it. Nothing is
 * stored here, so remembering the choice is the caller's part.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { PanelButtons } from '@qv/mobile-ui/alerts/PanelButtons'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type ComponentType, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

/**
 * The texts are optional and have no defaults; a missing one leaves its element empty.
 */
type Props = {
  /**
   * The component itself, not an element, since size and colour are set here. It is renamed to
   * `Icon` below because JSX takes a lower-case tag for a built-in element.
   */
  icon?: ComponentType<{ size: number; color: string }>
  title?: string
  /**
   * Set in bold above the message, as its lead.
   */
  subtitle?: string
  message?: string
  /**
   * The button with this text is the one that passes on the tick.
   */
  continueButtonText?: string
  cancelButtonText?: string
  /**
   * Used twice: as the text beside the box and as the box's own label for screen readers, which
   * would otherwise have no name to read.
   */
  checkboxLabel?: string
  /** Told whether the box is ticked */
  onConfirmationPress: (isTicked: boolean) => void
  /**
   * Gets no tick, so a box ticked before cancelling has no effect.
   */
  onCancelPress: () => void
}

/** A question with a box to tick for no longer being asked. The caller closes it. */
export function CheckboxConfirmationAlert({
  icon: Icon,
  title,
  subtitle,
  message,
  continueButtonText,
  cancelButtonText,
  checkboxLabel,
  onConfirmationPress,
  onCancelPress,
}: Props) {
  // Begins unticked each time the alert is mounted, so an earlier choice is not carried over. The
  // confirm button reads the value of the latest render.
  const [isTicked, setTicked] = useState(false)
  return (
    <AlertPanel>
      <View style={styles.head}>
        {Icon && <Icon size={30} color={colors.warningMain} />}
        <Heading style={styles.title}>{title}</Heading>
      </View>
      <ContentText style={styles.subtitle}>{subtitle}</ContentText>
      <ContentText style={styles.message}>{message}</ContentText>
      <PanelButtons
        buttons={[
          { text: continueButtonText, onButtonPress: () => onConfirmationPress(isTicked) },
          {
            text: cancelButtonText,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: onCancelPress,
          },
        ]}
      />
      <View style={styles.choice}>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={checkboxLabel}
          aria-checked={isTicked}
          hitSlop={10}
          onPress={() => setTicked(!isTicked)}
          style={[styles.box, isTicked && styles.ticked]}
          {...accessibility('checkbox-confirmation-alert-box')}
        >
          {isTicked && <CheckIcon size={18} color={colors.white} />}
        </Pressable>
        <Text style={styles.label}>{checkboxLabel}</Text>
      </View>
    </AlertPanel>
  )
}

/**
 * Only the box takes presses, not the words beside it. Its side of 24 and the `hitSlop` of 10 all
 * round make an area of 24 + 2 × 10 = 44. `ticked` only adds the dark fill behind the white check
 * mark, and `flexShrink` lets a long label wrap instead of pushing out of the row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...textStyles.headlineSmall_H6, flex: 1, color: colors.primaryBlack },
  subtitle: { ...textStyles.bodyMediumBold, marginTop: 16, color: colors.primaryBlack },
  message: { ...textStyles.bodyMedium, marginTop: 8, color: colors.primaryBlack },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 20 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.primaryBlack,
  },
  ticked: { backgroundColor: colors.primaryBlack },
  label: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
})
