import { lazyPage } from './lazyPage'
import type { ExtendedResultProps, FocusAreasProps, PhotoProps, SummaryProps } from './pageProps'

/** The pages within a section that ask no questions. Each loads when it is first opened. */
export const sectionPages = {
  photo: lazyPage<PhotoProps>(),
  summary: lazyPage<SummaryProps>(),
  focusAreas: lazyPage<FocusAreasProps>(),
  focusAreaDetail: lazyPage(),
  extendedResult: lazyPage<ExtendedResultProps>(),
}
