import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { useSharedText } from '@qv/services/cms/useSharedText'

/** Asks before anything that was typed or chosen on a page of the account is lost. */
export const useUnsavedInAccount = (state: Parameters<typeof useUnsavedWork>[0]) =>
  useUnsavedWork(state, useSharedText('changesLost', 'What you have changed here will be lost.'))
