import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { lastingPanels } from '@qv/mobile-ui/alerts/lastingPanels'
import { useAnyNavigation } from '@qv/mobile-ui/navigation'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useEffect } from 'react'
import { type SectionName, texts, titles } from './texts'

type Props = {
  section: SectionName
  message: string
  onClose: () => void
  /** Without it, another try begins on the page where the change was made. */
  onRetry?: () => void
}

/** Tells people who have left a page of their account that a change on it was not saved. */
export function NotSavedAlert({ section, message, onClose, onRetry }: Props) {
  const navigation = useAnyNavigation()
  const tryAgain = useSharedText('tryAgain', 'Try again')
  // A change of language takes away what lies over the app, also before anybody has read it.
  useEffect(() => lastingPanels().comeBack, [])

  function typeAgain() {
    onClose()
    const screen = section === 'privacy' ? 'Privacy' : 'AccountInformation'
    navigation?.navigate('Account', { screen, merge: true })
  }
  return (
    <CustomAlert
      style="error"
      title={texts[titles[section]]}
      message={message}
      onClosePress={onClose}
      buttons={[
        { text: tryAgain, onButtonPress: onRetry ?? typeAgain },
        { text: texts.close, variant: 'outlined', isCancel: true, onButtonPress: onClose },
      ]}
    />
  )
}
