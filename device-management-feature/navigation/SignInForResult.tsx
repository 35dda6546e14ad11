/*
 * Lays a white page with a header, a message and a sign-in prompt over the content beneath it. The
 * wording comes from the shared texts, with English as the fallback. The close button and the back
 * key both end in the caller's onClose, so the caller decides what closing means.
 */
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { toldOfBrokenSession } from '@qv/services/signIn/brokenSession'
import { useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

type Props = { onClose: () => void }

/**
 * Covers what a use of the device was worth while its owner is signed out by the provider: whoever has
 * the phone now may be somebody else.
 */
export function SignInForResult({ onClose }: Props) {
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const message = useSharedText(
    'resultAfterSignIn',
    'Your device has finished, and your sign-in has run out. Once you’re back, you will find your result here.',
  )
  const isInView = useIsScreenInView()
  // Runs again whenever the screen comes into or goes out of view, but reports only while it is in
  // view: mounted beneath another page, it stays silent until it is seen.
  useEffect(() => {
    if (isInView) toldOfBrokenSession()
  }, [isInView])
  useBackKey(onClose)
  return (
    <SafeArea edges={['top', 'bottom']} style={styles.cover}>
      <PeltoHeader title={title} left={<CloseButton pressHandler={onClose} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <PageSignInPrompt
          label="device-result"
          message={message}
          signInLabel={useSharedText('signIn', 'Sign in')}
          withSignUp={false}
        />
      </ScrollView>
    </SafeArea>
  )
}

/**
 * The cover fills its parent by absolute position, and its white background hides what lies
 * behind.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  content: { paddingBottom: 24 },
})
