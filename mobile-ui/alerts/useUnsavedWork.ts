import { useSharedText } from '@qv/services/cms/useSharedText'
import { useUnsavedChanges } from './useUnsavedChanges'

/** `useUnsavedChanges` in the words of the app, for pages whose content has none. `message` says what would be lost. */
export const useUnsavedWork = (
  state: Parameters<typeof useUnsavedChanges>[0],
  message?: string,
  onLeave?: () => void,
) =>
  useUnsavedChanges(state, {
    onLeave,
    title: useSharedText('leaveUnsaved', 'Leave without saving?'),
    message,
    leaveText: useSharedText('leave', 'Leave'),
    stayText: useSharedText('stay', 'Stay'),
  })
