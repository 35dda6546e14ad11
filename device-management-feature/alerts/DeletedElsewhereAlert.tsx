/*
 * Lets the person choose between dropping their changes and saving the deleted thing anew. The
 * texts come from hooks called within the JSX, so they must stay unconditional and in the same
 * order.
 */
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { useSharedText } from '@qv/services/cms/useSharedText'

/**
 * `onClosePress` serves both the alert's close button and "Don’t save", so closing means that the
 * changes are not kept.
 */
type Props = { onClosePress: () => void; onSavePress: () => void }

/** Something was deleted on another phone while it was changed here. */
export const DeletedElsewhereAlert = ({ onClosePress, onSavePress }: Props) => (
  <CustomAlert
    style="error"
    title={useSharedText('deletedElsewhereTitle', 'Deleted on another device')}
    message={useSharedText(
      'deletedElsewhereMessage',
      'This was deleted while you were changing it. Do you want to save it again, with your changes?',
    )}
    onClosePress={onClosePress}
    buttons={[
      {
        text: useSharedText('deletedElsewhereLeave', 'Don’t save'),
        variant: 'outlined',
        onButtonPress: onClosePress,
      },
      {
        text: useSharedText('deletedElsewhereSave', 'Save again'),
        variant: 'outlined',
        onButtonPress: onSavePress,
      },
    ]}
  />
)
