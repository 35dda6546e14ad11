/*
 * Turns the advice of all_photo_assessment into a list with one page, reusing its texts and
 * pictures.
 */
import { picture } from '../../pictures/index.ts'
import { all_photo_assessment } from './all_photo_assessment.ts'

/**
 * These are the same objects, not copies; four tips there give four steps here, in the same order.
 */
const { assessment_title, assessment_description, assessment_content, assessment_tips } =
  all_photo_assessment

/** The advice on photos, as a page by itself */
export const all_photo_intro_page = [
  {
    key: 'my-skin',
    title: assessment_title,
    description: assessment_description,
    disclaimer: assessment_content,
    imageConnection: picture('skin-photo'),
    steps: assessment_tips.map(({ tips, iconConnection }) => ({
      __typename: 'PhotoIntroPageStepsStep',
      step: { step_description: tips, step_imageConnection: iconConnection },
    })),
  },
]
