/*
 * Shows a message with buttons to sign in and, where allowed, to sign up, in one of two forms: the
 * content of an overlay, or a part of a screen. `useLoginPrompt` carries out both actions and
 * reports a status, from which this component chooses between the buttons, a failure message and a
 * waiting state. The form decides which callbacks the hook receives and whether there is a title,
 * a close button and a reaction to the back key.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CloseXIcon } from '../artwork/headerIcons'
import { Heading } from '../base/Heading'
import { vectorIcon } from '../icons/vectorIcon'
import { ActivityIndicatorOverlay } from '../overlay/ActivityIndicatorOverlay'
import { addAlpha } from '../overlay/addAlpha'
import { useBackKeyCloses } from '../overlay/dialog'
import { Loader } from '../overlay/Loader'
import { FailureMessage } from '../page/FailureMessage'
import { colors } from '../tokens/colors'
import { fontFamily, textStyles } from '../tokens/typography'
import { useLoginPrompt } from './useLoginPrompt'

type Props = {
  /**
   * Drawn in an overlay only; a part of a screen shows just the message.
   */
  loginPromptTitle?: string
  loginPromptMessage?: string
  sign_in?: string
  /** Without it there is no way to the sign-up */
  sign_up?: string
  /** Begins the prompt's test identifier */
  testIdentifier?: string
  /** As a part of a screen; else as the content of an overlay, which the caller takes away */
  showInLine?: boolean
  /**
   * Has no effect with `showInLine`. It also decides whether the back key closes the prompt.
   */
  showCloseButton?: boolean
  /**
   * Called by the close button and the back key, and handed to the hook for an overlay only.
   */
  closeModal?: () => void
  /**
   * Not used with `showInLine`: there the screen around the prompt has to notice the sign-in by
   * itself.
   */
  afterLoginNavigation?: () => void
  /** The tab to open after the sign-up */
  afterSignUpNavigation?: string
  /**
   * Passed to the hook unchanged, together with the tab.
   */
  afterSignUpParam?: object
}

/** Asks a person to sign in or to sign up before they use what needs an account. */
export function LoginPromptModal({
  loginPromptTitle,
  loginPromptMessage,
  sign_in,
  sign_up,
  testIdentifier = '',
  showInLine = false,
  showCloseButton = false,
  closeModal,
  afterLoginNavigation,
  afterSignUpNavigation,
  afterSignUpParam,
}: Props) {
  // Wins over `sign_up`: a label alone does not bring the button back. An unset flag leaves it
  // visible.
  const hideSignUp = useMarketFlagsStore(s => s.flags.hideSignUpFeatureByMarket)
  // A part of a screen gets neither callback, so a cancelled sign-in cannot close something that
  // the screen owns; the prompt just appears again.
  const { status, signIn, signUp } = useLoginPrompt({
    close: showInLine ? undefined : closeModal,
    onSignedIn: showInLine ? undefined : afterLoginNavigation,
    afterSignUpNavigation,
    afterSignUpParam,
  })

  const busy = status === 'busy'

  const closeName = useSharedText('close', 'Close')
  // The back key follows the close button, except that it is switched off while a sign-in runs, so
  // the prompt cannot vanish in the middle of it.
  const canClose = !showInLine && showCloseButton && !busy
  // Called with undefined rather than skipped, and placed above the early return, because hooks
  // must run in the same order on every render.
  useBackKeyCloses(canClose ? closeModal : undefined)

  // In a screen the spinner takes the prompt's place. An overlay instead keeps its content and is
  // covered, so it does not change size while waiting.
  if (showInLine && busy) {
    return (
      <View style={styles.waitingInLine}>
        <ActivityIndicatorOverlay />
      </View>
    )
  }
  // The failure message stands above the buttons, which remain usable for another try. The waiting
  // layer comes last and covers them all, the close button included, so no second sign-in can be
  // started by touch.
  return (
    <View accessible={false} testID={`${testIdentifier}LoginPromptModal`} style={styles.prompt}>
      {!showInLine && (
        <View style={styles.titleRow}>
          <WarningIcon size={24} strokeWidth={2} color={colors.warning400} style={styles.warning} />
          <Heading style={[styles.title, showCloseButton && styles.besideClose]}>
            {loginPromptTitle}
          </Heading>
        </View>
      )}
      <Text style={styles.message}>{loginPromptMessage}</Text>
      {status === 'failed' && <FailureMessage />}
      <View style={styles.buttons}>
        {sign_up && !hideSignUp ? (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={signUp}
            style={[styles.button, styles.filled]}
            {...accessibility('signUpBtn')}
          >
            <View {...accessibility('sign-up-btn-text-container')}>
              <Text style={[styles.label, styles.onFilled]} {...accessibility('sign-up-btn-text')}>
                {sign_up}
              </Text>
            </View>
          </TouchableOpacity>
        ) : null}
        <TouchableOpacity
          accessibilityRole="button"
          onPress={signIn}
          style={[styles.button, styles.outlined]}
          {...accessibility('signInBtn')}
        >
          <Text style={styles.label} {...accessibility('sign-in-btn-text')}>
            {sign_in}
          </Text>
        </TouchableOpacity>
      </View>
      {!showInLine && showCloseButton && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={closeName}
          hitSlop={10}
          onPress={closeModal}
          style={styles.close}
          {...accessibility('login-prompt-close-btn')}
        >
          <CloseXIcon width={25} color="#434343" />
        </TouchableOpacity>
      )}
      {busy && (
        <View style={styles.waiting}>
          <Loader color={colors.white} customStyles={styles.loader} />
        </View>
      )}
    </View>
  )
}

/**
 * Declared below the component that uses it, which works because it is read only on rendering,
 * after the module has loaded. The path is the same as that of `WarningIcon` in the run icons.
 */
const WarningIcon = vectorIcon({
  line: 'M10.7 4.25a1.5 1.5 0 0 1 2.6 0l7.9 13.75a1.5 1.5 0 0 1-1.3 2.25H4.1a1.5 1.5 0 0 1-1.3-2.25ZM12 9.25v4.5M12 16.9v.01',
})

/**
 * The close button takes 15 to 40 points from the right edge, a margin of 15 plus an icon of 25.
 * The title ends at 45, the padding of 20 plus the 25 of `besideClose`, so a long one does not run
 * under it. `waiting` has to keep a higher `zIndex` and `elevation` than `close`, 3 against 2, or
 * the button would stay within reach during a sign-in.
 */
const styles = StyleSheet.create({
  waitingInLine: { height: '100%', alignItems: 'center', justifyContent: 'center' },
  prompt: {
    width: '100%',
    paddingTop: 25,
    paddingBottom: 6,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  close: { position: 'absolute', top: 10, right: 0, margin: 15, zIndex: 2, elevation: 2 },
  titleRow: { flexDirection: 'row', marginBottom: 15 },
  warning: { flexShrink: 0 },
  title: {
    flexShrink: 1,
    marginLeft: 10,
    fontFamily: fontFamily.semiBold,
    fontSize: 16,
    lineHeight: 24,
    color: colors.primaryBlack,
  },
  besideClose: { marginRight: 25 },
  message: {
    ...textStyles.bodyMedium,
    color: colors.primaryBlack,
  },
  buttons: { paddingVertical: 6 },
  button: { marginVertical: 6, paddingVertical: 12, borderRadius: 4 },
  filled: { backgroundColor: colors.primaryBlack },
  outlined: { borderColor: colors.primaryBlack, borderWidth: 1 },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 12,
    lineHeight: 20,
    letterSpacing: 0.5,
    color: colors.primaryBlack,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  onFilled: { color: colors.white },
  waiting: {
    ...StyleSheet.absoluteFill,
    zIndex: 3,
    elevation: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlpha(colors.primaryBlack, 0.4),
  },
  loader: { left: 0 },
})
