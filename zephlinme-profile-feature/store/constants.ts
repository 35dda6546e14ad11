export const questionnaireTypeEnums = {
  SKIN: 'skin_consultation',
  WELLNESS: 'wellness_consultation',
} as const
export type QuestionnaireId = (typeof questionnaireTypeEnums)[keyof typeof questionnaireTypeEnums]

/** What the names of events and log messages begin with */
export const eventIdentifier: Record<QuestionnaireId, string> = {
  skin_consultation: 'skinV3',
  wellness_consultation: 'wellness',
}

export const skinConsultationEnums = {
  LIFESTYLE_SECTION: 'lifestyleSection',
  YOU_SECTION: 'youSection',
  YOUR_SKIN_SECTION: 'yourSkinSection',
  PHOTO_ASSESSMENT_SECTION: 'photoAssessmentSection',
  FOCUS_AREAS: 'focusAreasSection',
  RECOMMENDATIONS: 'recommendationsSection',
} as const
export type SectionId = (typeof skinConsultationEnums)[keyof typeof skinConsultationEnums]

/** The sections that consist of questions */
export type QuestionSectionId = Exclude<
  SectionId,
  'photoAssessmentSection' | 'recommendationsSection'
>

export const questionTypeEnums = { SINGLE: 'singleChoice', MULTIPLE: 'multipleChoice' } as const

/** The agreement that a questionnaire needs */
export const AgreementsIds: Partial<Record<QuestionnaireId, string>> = {
  skin_consultation: 'skin-consultation',
}
