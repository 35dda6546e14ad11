/*
 * Tells the person why sorting is not possible, in a panel with a title, a message and one button.
 * It decides nothing itself: the home page opens it when there are no selfies, and the button and
 * the back key both call onClose.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useBackKeyCloses, useCoversApp } from '@qv/mobile-ui/overlay/dialog'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet } from 'react-native'
import { Color } from '../selfies/Color'

/**
 * Only the message may be absent, since the page has default texts for the title and the button
 * but none for it.
 */
type Props = { title: string; message?: string; okText: string; onClose: () => void }

export function SortUnavailableDialog({ title, message, okText, onClose }: Props) {
  // Both hooks run with the dialog's life, so it must be mounted only while it is open.
  useCoversApp()
  useBackKeyCloses(onClose)
  return (
    <AlertPanel>
      <Heading style={styles.title} {...accessibility('s-t-home-sort-unavailable-title')}>
        {title}
      </Heading>
      <ContentText style={styles.message} {...accessibility('s-t-home-sort-unavailable-msj')}>
        {message}
      </ContentText>
      <QVButton
        block
        disableAutoCapitalize
        btnText={okText}
        btnAccessibilityLabel="s-t-home-sort-unavailable-ok-btn"
        btnStyles={styles.button}
        btnTextStyles={styles.label}
        onPress={onClose}
      />
    </AlertPanel>
  )
}

const styles = StyleSheet.create({
  title: { ...textStyles.headlineSmall_H6, color: Color.PRIMARY_BLACK },
  message: { ...textStyles.bodyMedium, marginTop: 12, color: Color.PRIMARY_BLACK },
  button: { marginTop: 20, borderRadius: 0, backgroundColor: Color.PRIMARY_BLACK },
  label: { ...textStyles.bodyMediumBold, color: Color.PRIMARY_GHOST },
})
