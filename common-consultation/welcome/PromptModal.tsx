/*
 * Draws a card with a title, a message and up to two buttons, and reports the answer through two
 * callbacks. It holds no state and cannot hide itself: `cancelModal` has to take it off the
 * screen. The cancel button and the back key call `cancelModal` alone, while the continue button
 * calls `onContinue` and then `cancelModal`.
 */
import { AlertPanel } from '@qv/mobile-ui/alerts/AlertPanel'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useBackKeyCloses, useCoversApp } from '@qv/mobile-ui/overlay/dialog'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

/**
 * With a `testIdentifier` of "exit" the card is found as "exitPromptModal".
 */
type Props = {
  /** The address of the picture */
  promptIcon?: string | null
  /**
   * The heading stays in the row without it, next to the icon if there is one.
   */
  promptTitle?: string | null
  /**
   * Its line is drawn even when there is no text for it.
   */
  promptMessage?: string | null
  /** Without it there is no way on. */
  continueButton?: string | null
  /**
   * Null leaves the button without words but does not remove it, so a way to stay is offered in
   * each case.
   */
  cancelButton?: string | null
  /**
   * Need not close the prompt, because `cancelModal` follows by itself.
   */
  onContinue: () => void
  /** Takes the prompt away, also after `onContinue`. */
  cancelModal: () => void
  /** Begins the prompt's test identifier */
  testIdentifier?: string
}

/** Asks whether to leave. Whoever asks puts it on an overlay. */
export function PromptModal({
  promptIcon,
  promptTitle,
  promptMessage,
  continueButton,
  cancelButton,
  onContinue,
  cancelModal,
  testIdentifier = '',
}: Props) {
  // Like the hook below it, this has to run on each render, before anything is returned.
  useCoversApp()
  // The back key counts as staying: `onContinue` is not called.
  useBackKeyCloses(cancelModal)
  return (
    <AlertPanel>
      <View accessible={false} testID={`${testIdentifier}PromptModal`} style={styles.card}>
        <View style={styles.titleRow}>
          {promptIcon && (
            <Image
              source={{ uri: promptIcon }}
              contentFit="contain"
              accessibilityLabel=""
              tintColor={colors.warning400}
              style={styles.icon}
            />
          )}
          <Heading style={styles.title}>{promptTitle}</Heading>
        </View>
        <ContentText style={styles.message}>{promptMessage}</ContentText>
        <View style={styles.buttons}>
          {continueButton ? (
            <QVButton
              btnText={continueButton}
              adjustsFontSizeToFit={false}
              onPress={() => {
                // Comes first, so the prompt is still there while this runs. If it throws,
                // `cancelModal` is not reached and the prompt stays.
                onContinue()
                // The same call as for staying, so `cancelModal` cannot tell the two answers apart
                // and must do nothing that only fits one of them.
                cancelModal()
              }}
              btnAccessibilityLabel="continueBtn"
              btnTextAccessibilityLabel="continue-btn-text"
            />
          ) : null}
          <QVButton
            variant="outlined"
            btnText={cancelButton ?? undefined}
            adjustsFontSizeToFit={false}
            onPress={() => cancelModal()}
            btnAccessibilityLabel="cancelBtn"
            btnTextAccessibilityLabel="cancel-btn-text"
          />
        </View>
      </View>
    </AlertPanel>
  )
}

/**
 * The title's `flex: 1` gives it the width that the icon leaves, so a long title wraps inside the
 * row.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 24, height: 24 },
  title: { flex: 1, ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  message: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  buttons: { gap: 12 },
})
