import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SignInAgain } from '@qv/mobile-ui/loginPrompt/SignInAgain'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { ScrollView, StyleSheet } from 'react-native'

type Props = {
  /** What waits: the result of a device's work, or something that its owner is making */
  waiting: 'result' | 'draft'
  onClose: () => void
}

/**
 * Covers what waits for its owner while they are signed out by the provider: whoever has the phone now
 * may be somebody else.
 */
export function SignInForOwner({ waiting, onClose }: Props) {
  const title = useSharedText('signInAgainTitle', 'Please sign in again')
  const aboutResult = useSharedText(
    'resultAfterSignIn',
    'Your device has finished, and your sign-in has run out. Once you’re back, you will find your result here.',
  )
  const aboutDraft = useSharedText(
    'begunAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on here where you left off.',
  )
  useBackKey(onClose)
  return (
    <SafeArea edges={['top', 'bottom']} style={styles.cover}>
      <PeltoHeader title={title} left={<CloseButton pressHandler={onClose} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <SignInAgain
          label={`device-${waiting}`}
          message={waiting === 'draft' ? aboutDraft : aboutResult}
        />
      </ScrollView>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  content: { paddingBottom: 24 },
})
