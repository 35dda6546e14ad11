import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useInHand } from '@qv/services/inHand'
import { type SectionName, texts, titles } from './texts'

type Props = {
  section: SectionName
  message: string
  onClose: () => void
  onRetry: () => void
}

/** Tells people who have left the page of their account that a change on it was not saved. */
export function NotSavedAlert({ section, message, onClose, onRetry }: Props) {
  const navigation = useAnyNavigation()
  const tryAgain = useSharedText('tryAgain', 'Try again')
  // What can be sent again lies in here alone.
  useInHand(section !== 'password')

  function typeAgain() {
    onClose()
    navigation?.navigate('Account', { screen: 'AccountInformation' })
  }
  return (
    <CustomAlert
      style="error"
      title={texts[titles[section]]}
      message={message}
      onClosePress={onClose}
      buttons={[
        // A password is mostly refused for what was typed.
        { text: tryAgain, onButtonPress: section === 'password' ? typeAgain : onRetry },
        { text: texts.close, variant: 'outlined', isCancel: true, onButtonPress: onClose },
      ]}
    />
  )
}
