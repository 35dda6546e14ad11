import { answersTo } from '@qv/common-consultation/questions/answerRules'
import type { ApiName } from '@qv/common-consultation/service/getServiceConfig'
import type { ContentQuery } from '@qv/services/content/contentQuery'
import {
  FETCH_ALL_BODY_SECTION_DATA,
  FETCH_ALL_DIET_SECTION_DATA,
  FETCH_ALL_LIFE_STYLE_SECTION_DATA,
  FETCH_ALL_MIND_SECTION_DATA,
  type SectionPage,
} from '../content/sectionPages'
import type { WellnessRoutes } from '../navigation/wellnessRoutes'
import type { WellnessSection, WellnessSectionData } from '../state/wellnessState'

type Route = keyof WellnessRoutes
export type Question = NonNullable<SectionPage['questions']>[number]

type Section = {
  /** The screen's test identifier */
  label: string
  route: Route
  content: ContentQuery<{ result: SectionPage }>
  welcomeTitle: 'name' | 'welcome_title'
  /** Whether people are asked before they close it */
  asksToLeave?: boolean
  /** Where its summary leads on to. Without one there is no summary, and it leads to the main list. */
  next?: Route
  /** Whether a question that takes several answers wants one before it goes on */
  needsAnswers?: boolean
  /** Whether a question is asked, where that depends on the answer to another */
  isAsked?: (question: Question, answers: WellnessSectionData) => boolean
  apiName: ApiName
  /** Where the state holds the answers as they are being given, and the last save's failure */
  answers:
    | 'wellnessLifeStyleSectionData'
    | 'wellnessDietSectionData'
    | 'wellnessMindSectionData'
    | 'wellnessBodySectionData'
  failure: 'lifestyleErrorOnSave' | 'dietErrorOnSave' | 'mindErrorOnSave' | 'bodyErrorOnSave'
  reset: 'resetLifeStyleError' | 'resetDietError' | 'resetMindError' | 'resetBodyError'
}

/** All that tells the sections apart */
export const wellnessSections: Record<WellnessSection, Section> = {
  lifestyle: {
    label: 'wellness-life-style-section-container',
    route: 'Wellness LifeStyle',
    content: FETCH_ALL_LIFE_STYLE_SECTION_DATA,
    welcomeTitle: 'name',
    asksToLeave: true,
    next: 'Wellness Diet',
    apiName: 'postLifeStyleData',
    answers: 'wellnessLifeStyleSectionData',
    failure: 'lifestyleErrorOnSave',
    reset: 'resetLifeStyleError',
  },
  diet: {
    label: 'wellness-diet-section-container',
    route: 'Wellness Diet',
    content: FETCH_ALL_DIET_SECTION_DATA,
    welcomeTitle: 'welcome_title',
    next: 'Wellness Mind',
    apiName: 'postDietData',
    answers: 'wellnessDietSectionData',
    failure: 'dietErrorOnSave',
    reset: 'resetDietError',
  },
  mind: {
    label: 'wellness-mind-section-container',
    route: 'Wellness Mind',
    content: FETCH_ALL_MIND_SECTION_DATA,
    welcomeTitle: 'name',
    next: 'Wellness Goals',
    apiName: 'postMindData',
    answers: 'wellnessMindSectionData',
    failure: 'mindErrorOnSave',
    reset: 'resetMindError',
  },
  body: {
    label: 'wellness-body-container',
    route: 'Wellness Body',
    content: FETCH_ALL_BODY_SECTION_DATA,
    welcomeTitle: 'name',
    needsAnswers: true,
    isAsked: ({ key }, { questions }) =>
      key !== 'gastroIntestinalHealth' || answersTo(questions, 'gastroIntestinal')[0] === 'true',
    apiName: 'postBodyData',
    answers: 'wellnessBodySectionData',
    failure: 'bodyErrorOnSave',
    reset: 'resetBodyError',
  },
}
