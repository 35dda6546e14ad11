/*
 * Offers two answers when the device is busy with another treatment: to follow that one, or to
 * cancel. It keeps no state and hands both presses to its caller.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { useSharedText } from '@qv/services/cms/useSharedText'

/**
 * The cancel button's words come from the caller, while the other texts are looked up here as
 * shared texts.
 */
type Props = { cancelText?: string; onFollowPress: () => void; onCancelPress: () => void }

/** A treatment is to begin while the device runs one that was started on it. */
export const DeviceAtWorkAlert = ({ cancelText, onFollowPress, onCancelPress }: Props) => (
  <CustomAlert
    hideClose
    style="warning"
    title={useSharedText('deviceAtWork', 'Your device is already at work')}
    message={useSharedText(
      'deviceAtWorkMessage',
      'You can follow its treatment here. To start another one, end it on the device first.',
    )}
    buttons={[
      {
        text: useSharedText('followTreatment', 'Follow the treatment'),
        onButtonPress: onFollowPress,
      },
      {
        text: cancelText,
        variant: 'outlined',
        isCancel: true,
        onButtonPress: onCancelPress,
      },
    ]}
  />
)
