import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import type { FocusAreaDetailParams, QuestionsProps } from '../entry/pageProps'
import type { SectionId } from '../store/constants'

/** The pages of a section beside its questions. The same names stand in the stack of every section. */
export const CONSULTATION_SUMMARY_SECTION = 'CONSULTATION_SUMMARY_SECTION'
export const CONSULTATION_FOCUS_AREA_SUMMARY_SECTION = 'CONSULTATION_FOCUS_AREA_SUMMARY_SECTION'
export const CONSULTATION_FOCUS_AREA_DETAIL_SECTION = 'CONSULTATION_FOCUS_AREA_DETAIL_SECTION'
export const SKIN_CONSULTATION_EXTENDED_OPTION_RESULT = 'SKIN_CONSULTATION_EXTENDED_OPTION_RESULT'
export const SKIN_CONSULTATION_PHOTO_ASSESSMENT = 'SKIN_CONSULTATION_PHOTO_ASSESSMENT'

export const summaryRoute = (id: QuestionsProps['questionnaireId']) =>
  `${id}${CONSULTATION_SUMMARY_SECTION}` as const

/** The page that a section begins with. From a later one, go back to it with `popTo`. */
export const questionLandingRoute = (section: SectionId) =>
  `${section}QuestionsLandingScreen` as const

export type SectionRoutes = {
  [CONSULTATION_FOCUS_AREA_DETAIL_SECTION]: FocusAreaDetailParams
  /** Any other page. That of a question is named by its key. */
  [name: string]: object | undefined
}

/** For the pages of a section: `useNavigation<SectionNavigation>()` */
export type SectionNavigation = NativeStackNavigationProp<SectionRoutes>
