import type { ConsultationQuestion } from '@qv/common-consultation/answers/ConsultationQuestion'
import { answersTo } from '@qv/common-consultation/questions/answerRules'
import type { ApiName } from '@qv/common-consultation/service/getServiceConfig'
import type { ContentQuery } from '@qv/services/content/contentQuery'
import {
  FETCH_ALL_GOAL_DATA,
  FETCH_ALL_SKIN_LIFE_STYLE,
  FETCH_ALL_YOUR_SKIN_DATA,
  FETCH_All_YOU_DATA,
  type GoalsPage,
  type LifeStylePage,
  type YouPage,
  type YourSkinPage,
} from '../content/sectionPages'
import type { SkinRoutes } from '../navigation/skinRoutes'
import type { SkinFeatureState, SkinSectionData } from '../state/skinState'
import { askedGoals } from './goalPages'

export type SkinSection = 'you' | 'lifestyle' | 'yourSkin' | 'goals'

/** Some fields are only in one of the sections. */
export type SectionPage = Omit<
  LifeStylePage & YourSkinPage & GoalsPage & YouPage,
  'questions' | 'extended_question'
> & { questions?: ConsultationQuestion[]; extended_question?: ConsultationQuestion[] }

type Section = {
  /** In the page's test identifiers */
  part: string
  /** Names the page in the log. */
  source: string
  /** Names it there when its texts did not come; `source` unless given */
  contentSource?: string
  content: ContentQuery<{ result: SectionPage }>
  route: keyof SkinRoutes
  /** Where its summary leads on to. Without one there is no summary, and it leads to the focus areas. */
  next?: keyof SkinRoutes
  /** Where its × leads: to the list of sections, or to the page on which the consultation began */
  closesTo: 'list' | 'start'
  /** No question can be left without an answer. */
  needsAnswers?: boolean
  /** It is saved also while the editors ask nothing in it. */
  savesNothing?: boolean
  /** What is asked by now: an answer can bring further questions, or take some away. */
  asked: (page: SectionPage, answers: SkinSectionData) => ConsultationQuestion[]
  apiName: ApiName
  /** Where the state holds the answers as they are being given, and the last save's failure */
  answers: 'skinYouSectionData' | 'skinLifeStyleData' | 'skinYourSkinData' | 'skinGoalsData'
  failure:
    | 'skinYouErrorOnSave'
    | 'lifestyleErrorOnSave'
    | 'yourSkinErrorOnSave'
    | 'goalsDataErrorOnSave'
  reset: 'resetYouError' | 'resetLifeStyleError' | 'resetYourSkinError' | 'resetSkinGoalsError'
  events: SectionEvents
}

/** What is told of a section, by the names that the reports know */
type SectionEvents = {
  /** Somebody has come to the welcome, or back to it. */
  begun: string
  /** It is told once, also where there is no welcome. */
  beginsOnce?: boolean
  /** By the question's position */
  answered?: readonly string[]
  /** Whether a question that was left without an answer is told, too */
  tellsSkipped?: boolean
  /** After any change */
  answers: string
  /** Names the page beside it; `source` unless given */
  answersSource?: string
  /** The first answer goes with it. */
  sent?: string
  saved?: string
  closed?: string
  /** A press on the × is told also when people are asked first whether to leave. */
  tellsEachClose?: boolean
  revisited?: string
  continued?: string
}

const all = ({ questions = [] }: SectionPage) => questions

/** All that tells the sections apart */
export const skinSections: Record<SkinSection, Section> = {
  you: {
    part: 'you',
    source: 'You',
    contentSource: 'ProfileYou',
    content: FETCH_All_YOU_DATA,
    route: 'MyProfileYou',
    next: 'SkinPhotoAssessment',
    closesTo: 'start',
    needsAnswers: true,
    savesNothing: true,
    asked: all,
    apiName: 'postYouData',
    answers: 'skinYouSectionData',
    failure: 'skinYouErrorOnSave',
    reset: 'resetYouError',
    events: {
      begun: 'skinV2YouSectionStart',
      answered: ['skinV2Age', 'skinV2Gender'],
      answers: 'Skin_You_Section_Answers',
      saved: 'skinV2YouSectionSummary',
      closed: 'skinV2YouSectionSummaryExit',
      revisited: 'skinV2YouSectionRevisit',
      continued: 'skinV2YouSectionContinue',
    },
  },
  lifestyle: {
    part: 'lifeStyle',
    source: 'LifeStyle',
    content: FETCH_ALL_SKIN_LIFE_STYLE,
    route: 'SkinLifeStyle',
    next: 'SkinYourSkin',
    closesTo: 'list',
    asked: all,
    apiName: 'postSkinLifeStyleData',
    answers: 'skinLifeStyleData',
    failure: 'lifestyleErrorOnSave',
    reset: 'resetLifeStyleError',
    events: {
      begun: 'skinV2LifestyleStart',
      answered: [
        'skinV2LifestyleRoutine',
        'skinV2LifestyleSun',
        'skinV2LifestyleSPF',
        'skinV2LifestylePollution',
        'skinV2LifestyleWater',
        'skinV2LifestyleStress',
        'skinV2LifestyleSleep',
      ],
      answers: 'Skin_Feature_LifeStyle_Answers',
      saved: 'skinV2LifestyleSummary',
      closed: 'skinV2LifestyleSummaryExit',
      tellsEachClose: true,
      revisited: 'skinV2LifestyleRevisit',
      continued: 'skinV2LifestyleContinue',
    },
  },
  yourSkin: {
    part: 'yourSkin',
    source: 'YouSkinSection',
    contentSource: 'YourSkinSection',
    content: FETCH_ALL_YOUR_SKIN_DATA,
    route: 'SkinYourSkin',
    next: 'SkinGoals',
    closesTo: 'start',
    asked: ({ questions = [] }, answers) =>
      questions.some(question => asksForMore(question, answers))
        ? questions
        : questions.filter(({ parent }) => parent !== 'help'),
    apiName: 'postSkinYourSkinData',
    answers: 'skinYourSkinData',
    failure: 'yourSkinErrorOnSave',
    reset: 'resetYourSkinError',
    events: {
      begun: 'skinV2SkinStart',
      answered: [
        'skinV2SkinSensitive',
        'skinV2SkinType',
        'skinV2SkinLunchtime',
        'skinV2SkinTzone',
        'skinV2SkinDry',
      ],
      tellsSkipped: true,
      answers: 'Skin_Feature_YourSkin_Answers',
      answersSource: 'YourSkinSection',
      closed: 'skinV2SkinSummaryExit',
      revisited: 'skinV2SkinRevisit',
      continued: 'skinV2SkinContinue',
    },
  },
  goals: {
    part: 'goals',
    source: 'MyGoals',
    content: FETCH_ALL_GOAL_DATA,
    route: 'SkinGoals',
    closesTo: 'list',
    asked: askedGoals,
    apiName: 'postSkinMyGoalsData',
    answers: 'skinGoalsData',
    failure: 'goalsDataErrorOnSave',
    reset: 'resetSkinGoalsError',
    events: {
      begun: 'skinV2FocusAreaStart',
      beginsOnce: true,
      answers: 'Skin_Feature_MyGoals',
      sent: 'skinV2FocusAreaSelection',
    },
  },
}

export const sectionOf = (route: string | undefined) =>
  (Object.keys(skinSections) as SkinSection[]).find(name => skinSections[name].route === route)

/** Whether the answer to a question brings those that are asked for help alone */
const asksForMore = ({ key, q_options }: ConsultationQuestion, { questions }: SkinSectionData) => {
  const chosen = answersTo(questions, key ?? '')
  const isHelp = (value = '') => key === 'skinType' && value === 'help'
  return q_options?.some(
    ({ value, extend }) => chosen.includes(value ?? '') && (extend || isHelp(value ?? '')),
  )
}

/** What is saved of a section */
export const savedAnswers = (
  { skinProfileData, skinFocusAreas }: SkinFeatureState,
  name: SkinSection,
) => (name === 'goals' ? skinFocusAreas : skinProfileData[name])
