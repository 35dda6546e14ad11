import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { useSharedText } from '@qv/services/cms/useSharedText'

/** Asks before anything that was typed or chosen on a page of the account is lost. */
export const useUnsavedInAccount = (state: Parameters<typeof useUnsavedChanges>[0]) =>
  useUnsavedChanges(state, {
    title: useSharedText('leaveUnsaved', 'Leave without saving?'),
    message: useSharedText('changesLost', 'What you have changed here will be lost.'),
    leaveText: useSharedText('leave', 'Leave'),
    stayText: useSharedText('stay', 'Stay'),
  })
