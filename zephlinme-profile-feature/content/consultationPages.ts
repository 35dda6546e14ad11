/*
 * Declares what the consultation's pages ask of the CMS: shared strings, summaries, overview,
 * onboarding and recommendation. contentQuery gets an operation name, a tree of fields and
 * options, and the page's own content comes back under `result`. In a tree a plain key is the
 * CMS's own name, while `from` reads another name into the key. Queries that concern one
 * questionnaire share the filter `ofType`, and so have to declare `variables`. The types at the
 * end are derived from the trees, so a change to a query reaches its users through the type
 * checker.
 */
import { cardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { field, from, picture, text } from '@qv/services/content/fields'

/** Editors write one entry for each questionnaire. */
const ofType = '{ type: $type }'
/**
 * Has to name the `$type` that `ofType` refers to. A caller fills it with the identifier of a
 * questionnaire, such as { type: 'skin_consultation' }.
 */
const variables = ['type'] as const

/**
 * The filter is a fixed key here, so a caller passes no variables. The strings arrive as a list of
 * pairs, not as an object, so a reader has to find a text by its `key`.
 */
export const FETCH_ALL_COMMON_STRINGS = contentQuery(
  'MyQuery',
  {
    result: from(
      'all_shared_strings',
      { title: text, strings: [{ key: text, value: text }] },
      '{ key: "zephlinme_consultation" }',
    ),
  },
  { missing: 'is empty' },
)

/**
 * With `missing: 'is empty'` a collection that has no entry loads as {} instead of failing, so a
 * page must cope with each of these texts being absent.
 */
export const FETCH_ALL_CONSULTATION_SECTION_SUMMARY = contentQuery(
  'FetchAllConsultationSectionSummary',
  {
    result: from(
      'all_consultation_section_summary',
      {
        type: text,
        header_title_completed: text,
        header_subtitle_completed: text,
        header_title_incomplete: text,
        header_subtitle_incomplete: text,
        /** With "{progress}" */
        header_progress_label: text,
        continue_button_label: text,
        revisit_button_label: text,
      },
      ofType,
    ),
  },
  { variables, missing: 'is empty' },
)

/**
 * Keys in camel case are the program's own and can be renamed along with their users; the first
 * argument of `from` is the CMS's name and cannot. `headerProgressLabel`, for one, is filled from
 * header_progress_label. A tree in square brackets gives the shape of each item of a list.
 */
export const FETCH_ALL_CONSULTATION_FOCUS_AREA_SUMMARY = contentQuery(
  'FetchAllConsultationFocusAreaSummary',
  {
    result: from(
      'all_consultation_focus_area_summary',
      {
        type: text,
        headerTitleCompleted: from('header_title_completed', text),
        headerTitleIncomplete: from('header_title_incomplete', text),
        /** With "{progress}" */
        headerProgressLabel: from('header_progress_label', text),
        /** With "{count}" */
        focusAreaConcernsText: from('focus_area_concerns_text', text),
        focusAreaConcernIndicatorText: from('focus_area_concern_indicator_text', text),
        title: text,
        viewAllText: from('view_all_text', text),
        viewRecommendationButton: from('view_recommendation_button', text),
        editButtonText: from('edit_button_text', text),
        focusAreaDetailConcernIndicatorText: from('focus_area_detail_concern_indicator_text', text),
        focus_area_list: [
          {
            /** That of a concern, and the value of an answer, such as "linesWrinkles" */
            key: text,
            name: text,
            iconConnection: picture,
            focus_area_detail: {
              description: text,
              imageConnection: picture,
              info_list: [{ content: text, title: text }],
            },
          },
        ],
      },
      ofType,
    ),
  },
  { variables, missing: 'is empty' },
)

export const FETCH_OVERVIEW = contentQuery(
  'fetchOverview',
  {
    result: from(
      'all_consultation_overview',
      {
        title: text,
        type: text,
        complete_title: text,
        incomplete_title: text,
        complete_cta_label: text,
        dismissible_suggestion: text,
        progress_title: text,
        progress_description: text,
        warning_modal: {
          title: text,
          description: text,
          /** `reference` is "sign_in", "none" for plain text, or anything else for the sign-up. */
          authentication_message: [{ label: text, reference: text }],
          button_label: text,
        },
        without_progress: {
          welcome_title: text,
          sub_title: text,
          further_instructions: text,
          cta_button_label: text,
        },
        with_progress_labels: {
          welcome_title: text,
          sub_title: text,
          recommendations_ready_message: text,
          cta_button_label: text,
        },
      },
      ofType,
    ),
  },
  { variables, missing: 'is empty' },
)

export const FETCH_CONSULTATION_ONBOARDING = contentQuery(
  'fetchOnboarding',
  {
    result: from(
      'all_consultation_onboarding',
      { type: text, slides: [{ title: text, imageConnection: picture, description: text }] },
      ofType,
    ),
  },
  { variables, missing: 'is empty' },
)

/**
 * Asks for three collections in one request. Only `focusarea` is narrowed by `$type`; `result` and
 * `productfeed` have no filter. `focusarea` takes just key and name from the collection that the
 * focus area summary reads in full, which is enough to put a name to a key.
 */
export const RECOMMENDATION = contentQuery(
  'MyQuery',
  {
    result: from('all_skin_consultation_recommendation', {
      title: text,
      labels: {
        /** Shown in turn while the products are chosen */
        loading_labels: field<string[]>(),
        by_focus: text,
        skin_routine: text,
        more_recommendation_title: from('more_recommendations', text),
        proceed_to_cart_button: text,
        recommendation_text: from('powered_by', text),
        routine_steps: { cleanse: text, tone: text, treat: text, mask: text, moisturize: text },
        ranking_labels: field<string[]>(),
      },
      landing: {
        imageConnection: picture,
        recommendation_landing_title: from('title', text),
        recommendation_landing_description: from('description', text),
        more_recommendations_text: text,
        more_recommendations_button: from('button_label', text),
      },
      share_recommendation: {
        share_title: from('title', text),
        share_message: from('message', text),
        share_button_label: from('button_label', text),
        share_api_message: from('api_message', text),
      },
    }),
    focusarea: from(
      'all_consultation_focus_area_summary',
      { focus_area_list: [{ key: text, name: text }] },
      ofType,
    ),
    productfeed: from('all_mobile_product_feed', cardLabels),
  },
  { variables, missing: 'is empty' },
)

type FocusAreaSummaryPage = Entry<
  CollectionsOf<typeof FETCH_ALL_CONSULTATION_FOCUS_AREA_SUMMARY>['result']
>
/**
 * The list may be absent from an entry, so NonNullable has to come before [number] picks the type
 * of one item.
 */
export type FocusArea = NonNullable<FocusAreaSummaryPage['focus_area_list']>[number]
export type OverviewPage = Entry<CollectionsOf<typeof FETCH_OVERVIEW>['result']>
export type OnboardingPage = Entry<CollectionsOf<typeof FETCH_CONSULTATION_ONBOARDING>['result']>
/**
 * Covers `result` alone; the focus areas and product labels of the same query are not part of this
 * type.
 */
export type RecommendationPage = Entry<CollectionsOf<typeof RECOMMENDATION>['result']>
