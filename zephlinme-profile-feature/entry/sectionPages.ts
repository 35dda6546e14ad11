import { lazyPage } from './lazyPage'
import type { ExtendedResultProps, FocusAreasProps, PhotoProps, SummaryProps } from './pageProps'

/** The pages within a section that ask no questions. Each loads when it is first opened. */
export const sectionPages = {
  photo: lazyPage<PhotoProps>(
    async () => (await import('../photo/PhotoAssessmentScreen')).PhotoAssessmentScreen,
  ),
  summary: lazyPage<SummaryProps>(
    async () => (await import('../summary/SectionSummaryScreen')).SectionSummaryScreen,
  ),
  focusAreas: lazyPage<FocusAreasProps>(
    async () => (await import('../summary/FocusAreaSummaryScreen')).FocusAreaSummaryScreen,
  ),
  focusAreaDetail: lazyPage(
    async () => (await import('../summary/FocusAreaDetail')).FocusAreaDetail,
  ),
  extendedResult: lazyPage<ExtendedResultProps>(
    async () => (await import('../summary/ExtendedOptionResultScreen')).ExtendedOptionResultScreen,
  ),
}
