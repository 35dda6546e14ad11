/*
 * Draws one alert panel: a row with icon, title and cross, then the message, the extra component,
 * the buttons and the footer. It keeps no state and closes nothing itself; presses go out through
 * `onClosePress` and the `onButtonPress` of the buttons. `PanelButtons` draws the buttons and also
 * ties the back key to the cancelling one.
 */
import { accessibility } from '@qv/services/accessibility'
import { type ComponentType, type ReactElement, useContext } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import { ContentText } from '../base/ContentText'
import { Heading } from '../base/Heading'
import { CloseButton } from '../header/HeaderButtons'
import { WarningIcon } from '../icons/runIcons'
import { type VectorIconProps, vectorIcon } from '../icons/vectorIcon'
import { DialogContext } from '../overlay/dialog'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import { AlertPanel } from './AlertPanel'
import { type PanelButton, PanelButtons } from './PanelButtons'

/**
 * The constant and the type share a name, so `CustomAlertStyle.warning` and the plain string
 * 'warning' are interchangeable.
 */
export const CustomAlertStyle = { warning: 'warning', error: 'error', info: 'info' } as const
/**
 * Derived from the object: a style added there fails to compile until `looks` has an entry for it.
 */
export type CustomAlertStyle = (typeof CustomAlertStyle)[keyof typeof CustomAlertStyle]

/**
 * A ring of radius 9 around 12,12, drawn as two arcs. `Z` returns the pen to 3,12, so `m9-4.5`
 * starts the bar at 12,7.5; the last stroke is the dot below it.
 */
const ErrorIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm9-4.5v5.25M12 16.2v.01',
})

const looks: Record<CustomAlertStyle, { Icon: ComponentType<VectorIconProps>; tint: ColorValue }> =
  {
    warning: { Icon: WarningIcon, tint: colors.warningMain },
    error: { Icon: ErrorIcon, tint: colors.errorMain },
    info: { Icon: ErrorIcon, tint: colors.infoMain },
  }

type Props = {
  title?: string
  /** Shown in place of the title, which is then for screen readers. Nothing in it can be pressed. */
  titleComponent?: ReactElement
  message?: string
  /** Below the message */
  messageComponent?: ReactElement
  /** Chooses the icon; there is none without it. */
  style?: CustomAlertStyle
  hideClose?: boolean
  /**
   * The cross is drawn without this handler too, and a press then does nothing; `hideClose` is
   * what removes it.
   */
  onClosePress?: () => void
  /**
   * Drawn from top to bottom in this order. If several have `isCancel`, the back key presses the
   * first of them.
   */
  buttons: PanelButton[]
  /** Below the buttons */
  footerComponent?: ReactElement
}

/** The alert of the device screens and the achievements. Whoever puts it up takes it away. */
export function CustomAlert({
  title,
  titleComponent,
  message,
  messageComponent,
  style,
  hideClose = false,
  onClosePress,
  buttons,
  footerComponent,
}: Props) {
  const dialog = useContext(DialogContext)
  // No style gives no icon. A string from outside the union, say 'success', finds nothing in
  // `looks` and gets the error look, so the drawing below never reads an icon from undefined.
  const look = style && (looks[style] ?? looks.error)
  return (
    <AlertPanel>
      <View style={styles.titleRow}>
        {look && <look.Icon size={30} strokeWidth={1.75} color={look.tint} style={styles.icon} />}
        <View style={styles.title}>
          {titleComponent ? (
            <View accessible role="heading" aria-label={title} id={dialog?.titleId}>
              {titleComponent}
            </View>
          ) : (
            <Heading style={styles.titleText} {...accessibility('custom-alert-title')}>
              {title}
            </Heading>
          )}
        </View>
        {!hideClose && (
          <View style={styles.close}>
            <CloseButton
              pressHandler={() => onClosePress?.()}
              accessibilityLabel="custom-alert-close-btn"
            />
          </View>
        )}
      </View>
      <ContentText style={styles.message}>{message}</ContentText>
      {messageComponent && <View style={styles.messageComponent}>{messageComponent}</View>}
      <PanelButtons buttons={buttons} />
      {footerComponent}
    </AlertPanel>
  )
}

/**
 * The row's minimum height equals the icon's size of 30, so it keeps that height without an icon.
 * The title takes the remaining width and the icon does not shrink, so a long title wraps beside
 * it.
 */
const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', minHeight: 30 },
  icon: { flexShrink: 0, marginRight: 10 },
  title: { flex: 1, paddingTop: 3 },
  titleText: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  // The cross itself stands at the panel's edge, its touch area around it.
  close: { marginTop: -10, marginRight: -12, marginBottom: -10 },
  message: {
    ...textStyles.bodyMedium,
    marginTop: 16,
    marginBottom: 10,
    color: colors.primaryBlack,
  },
  messageComponent: { marginTop: 16, marginBottom: 10 },
})
