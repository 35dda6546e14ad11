import { showNativeAlert } from '@qv/platform/nativeAlert'
import { sharedTexts } from './cms/sharedTexts'

const texts = sharedTexts({
  notStored:
    'Your phone could not save this change. Please free some storage, and make the change again.',
})

/**
 * For what people enter and only their phone keeps, as in `tellIfLost(lastWrite('device-storage'))`:
 * it would be gone with the app's next start.
 */
export const tellIfLost = (write: Promise<void>): Promise<void> =>
  write.catch(() => showNativeAlert('', texts.notStored))
