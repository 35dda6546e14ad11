import { useInHand } from '@qv/services/inHand'

/** Changes that would be lost if the app began anew are in hand. */
export const useAskedBeforeRestart = (hasChanges: boolean, _question: unknown) =>
  useInHand(hasChanges)
