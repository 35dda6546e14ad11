import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'

/** The selfies within a tab. They load when they are first opened. */
export const SelfieTimelinePage = lazyScreen(
  async () => (await import('@qv/selfie-timeline')).SelfieTimelineStack,
)
