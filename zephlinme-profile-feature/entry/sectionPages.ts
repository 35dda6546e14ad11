import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import type { ExtendedResultProps, FocusAreasProps, PhotoProps, SummaryProps } from './pageProps'

/** The pages within a section that ask no questions. Each loads when it is first opened. */
export const sectionPages = {
  photo: lazyScreen<PhotoProps>(
    async () => (await import('../photo/PhotoAssessmentScreen')).PhotoAssessmentScreen,
  ),
  summary: lazyScreen<SummaryProps>(
    async () => (await import('../summary/SectionSummaryScreen')).SectionSummaryScreen,
  ),
  focusAreas: lazyScreen<FocusAreasProps>(
    async () => (await import('../summary/FocusAreaSummaryScreen')).FocusAreaSummaryScreen,
  ),
  focusAreaDetail: lazyScreen(
    async () => (await import('../summary/FocusAreaDetail')).FocusAreaDetail,
  ),
  extendedResult: lazyScreen<ExtendedResultProps>(
    async () => (await import('../summary/ExtendedOptionResultScreen')).ExtendedOptionResultScreen,
  ),
}
