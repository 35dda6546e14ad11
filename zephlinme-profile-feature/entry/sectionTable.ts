/*
 * Describes the sections of the consultation and gives them their titles. The table holds what is
 * fixed, and `buildSections` copies each row and adds the title from the texts, leaving the table
 * itself unchanged. The order of the rows counts: the page stack takes the row after a section as
 * the next one to open.
 */
import {
  FETCH_ALL_SKIN_CONSULTATION_FOCUS_AREAS_QUESTIONNAIRE,
  FETCH_ALL_SKIN_CONSULTATION_LIFESTYLE_QUESTIONNAIRE,
  FETCH_ALL_SKIN_CONSULTATION_PHOTO_ASSESSMENT,
  FETCH_ALL_SKIN_CONSULTATION_YOU_SECTION_QUESTIONNAIRE,
  FETCH_ALL_SKIN_CONSULTATION_YOUR_SKIN_QUESTIONNAIRE,
} from '../content/questionnaires'
import type { ConsultationSection } from './ConsultationSection'
import { sectionIcons } from './sectionIcons'

/**
 * The title is left out because it comes from the texts. `name` is fixed, since it is part of the
 * section's route and of test identifiers.
 */
type Row = Omit<ConsultationSection, 'title'>

/**
 * Spread at the start of a row, so that what the row says itself wins: the focus areas set
 * `affectsProgress` to false and keep `isQuestionnaire` as true.
 */
const questions = { affectsProgress: true, isQuestionnaire: true } as const

/** In the order in which the consultation leads through them */
const sectionTable: Row[] = [
  {
    ...questions,
    id: 'youSection',
    name: 'You',
    query: FETCH_ALL_SKIN_CONSULTATION_YOU_SECTION_QUESTIONNAIRE,
    icon: sectionIcons.you,
    duration: 1,
  },
  {
    ...questions,
    id: 'photoAssessmentSection',
    name: 'Photo Assessment',
    query: FETCH_ALL_SKIN_CONSULTATION_PHOTO_ASSESSMENT,
    icon: sectionIcons.photo,
    duration: 1,
  },
  {
    ...questions,
    id: 'lifestyleSection',
    name: 'Lifestyle',
    query: FETCH_ALL_SKIN_CONSULTATION_LIFESTYLE_QUESTIONNAIRE,
    icon: sectionIcons.lifestyle,
    duration: 2,
  },
  {
    ...questions,
    id: 'yourSkinSection',
    name: 'Your Skin',
    query: FETCH_ALL_SKIN_CONSULTATION_YOUR_SKIN_QUESTIONNAIRE,
    icon: sectionIcons.yourSkin,
    duration: 1,
    haveExtendedResultScreen: true,
  },
  {
    ...questions,
    id: 'focusAreasSection',
    name: 'Your Focus Areas',
    query: FETCH_ALL_SKIN_CONSULTATION_FOCUS_AREAS_QUESTIONNAIRE,
    icon: sectionIcons.goal,
    affectsProgress: false,
  },
  {
    id: 'recommendationsSection',
    name: 'Your Recommendations',
    icon: sectionIcons.recommendations,
    affectsProgress: false,
    showChevron: true,
    isQuestionnaire: false,
  },
]

/** `titles` are by the sections' ids; one without a title is called by its name. */
export const buildSections = (titles: Partial<Record<string, string>>): ConsultationSection[] =>
  sectionTable.map(row => ({ ...row, title: titles[row.id] || row.name }))
