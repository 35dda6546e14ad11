/*
 * Regroups the recommendation texts into labels, a landing and a sharing part, under shorter field
 * names. None of the wording is written here, so a text is changed in the source and a renamed
 * source field has to be followed here.
 */
import { all_recommendation as texts } from '../skinConsultation/all_recommendation.ts'

/**
 * Both groups are read as soon as the module loads, so a missing one fails on import and not when
 * a page is shown.
 */
const { recommendation_landing: landing, share_recommendation: share } = texts

/** What is said around recommended products. */
export const all_skin_consultation_recommendation = {
  title: texts.header,
  labels: {
    loading_labels: landing.loading_labels,
    by_focus: texts.focus_title,
    skin_routine: texts.skin_routine_title,
    more_recommendations: texts.more_recommendation_title,
    proceed_to_cart_button: texts.button.proceed_to_cart,
    powered_by: texts.recommendation_text,
    routine_steps: texts.routine_steps,
    ranking_labels: texts.ranking_labels,
  },
  landing: {
    imageConnection: landing.imageConnection,
    title: landing.recommendation_landing_title,
    description: landing.recommendation_landing_description,
    more_recommendations_text: landing.more_recommendations_text,
    button_label: landing.more_recommendations_button,
  },
  share_recommendation: {
    title: share.share_title,
    message: share.share_message,
    button_label: share.share_button_label,
    api_message: share.share_api_message,
  },
}
