import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { useShown } from '@qv/mobile-ui/form/useShown'

/** For a part of the page that has something to tell: it comes into view, and screen readers say it. */
export function useTold(text: string | undefined) {
  useAnnounced(text)
  return useShown(text)
}
