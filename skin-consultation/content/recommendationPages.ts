/*
 * Declares three content queries: the texts of the skin recommendations, the form for sharing a
 * result and a toast about the cart. Each maps its collections to the fields to read, nested in
 * the shape in which the content has them. The page types at the end are derived from these maps,
 * so a field that is added or dropped here changes at once what a screen may read. Where a key
 * stands alone, as `text` does in `share_button`, it is both the name of the field and its kind.
 */
import { cardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { field, from, picture, text } from '@qv/services/content/fields'

/** The texts that all pages of the app share come with `useSharedText`. */
export const FETCH_SKIN_RECOMMENDATION_DATA = contentQuery(
  'fetchSkinRecommendationData',
  {
    result: from('all_recommendation', {
      title: text,
      header: text,
      welcome_title: text,
      recommendation_description: text,
      recommendation_title: text,
      recommendation_text: text,
      focus_title: text,
      skin_routine_title: text,
      more_recommendation_title: text,
      cart_iconConnection: picture,
      goal_iconConnection: picture,
      goal_concern_iconConnection: picture,
      gif_iconConnection: picture,
      placeholder_iconConnection: picture,
      back_ordered_with_date: text,
      reached_purchase_limit: text,
      out_of_stock: text,
      discontinued: text,
      not_released_for_sale: text,
      stop_status: text,
      ranking_labels: field<string[]>(),
      button: {
        revisit_button: text,
        time: text,
        arrow_iconConnection: picture,
        proceed_to_cart: text,
      },
      share_button: { text, share_iconConnection: picture },
      routine_steps: { cleanse: text, tone: text, treat: text, mask: text, moisturize: text },
      share_recommendation: {
        share_title: text,
        share_message: text,
        share_button_label: text,
        share_api_message: text,
      },
      recommendation_landing: {
        focus_areas_addressed: text,
        imageConnection: picture,
        /** Shown in turn while the products are chosen */
        loading_labels: field<string[]>(),
        more_recommendations_button: text,
        more_recommendations_text: text,
        recommendation_landing_description: text,
        recommendation_landing_title: text,
      },
    }),
    productfeed: from('all_mobile_product_feed', cardLabels),
  },
  { missing: 'is empty' },
)

/**
 * Two names are nearly alike but differ in shape: `terms_condition` is one record with a text and
 * a link, `terms_and_condition` a list of titled paragraphs. A screen that takes one for the other
 * fails to compile.
 */
export const FETCH_SHARE_MODAL_DATA = contentQuery('fetchMailShareModalData', {
  result: from('all_shared_result', {
    title: text,
    header: text,
    email_text: text,
    email_subject: text,
    email_subject_text: text,
    lead_up_message: text,
    lead_up_text: text,
    terms_condition: { terms_text: text, terms_link: text },
    send_button: text,
    cancel_button: text,
    mail_iconConnection: picture,
    terms_and_condition_title: text,
    terms_and_condition: [{ title: text, description1: text, description2: text }],
  }),
})

/**
 * It asks for one text of the product page's collection, as that is all this part reads of it.
 */
export const FETCH_ALL_PRODUCT_DETAIL = contentQuery(
  'FetchAllProductDetail',
  {
    result: from('all_mobile_product_detail_page', {
      /** With "{itemCount}" */
      added_to_cart_toast: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * The query has two collections. `RecommendationPage` describes an entry of `result` alone, so the
 * card labels under `productfeed` are no part of it.
 */
type Recommendations = CollectionsOf<typeof FETCH_SKIN_RECOMMENDATION_DATA>
export type RecommendationPage = Entry<Recommendations['result']>
export type SharePage = Entry<CollectionsOf<typeof FETCH_SHARE_MODAL_DATA>['result']>
