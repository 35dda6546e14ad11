import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export type RoutineStep = Entry<
  CollectionsOf<typeof FETCH_ROUTINES_PAGE>['result']['routines'][number]['steps'][number]
>

/** A routine as the maker's editors write it; no device knows it. */
export type ContentRoutine = Entry<
  CollectionsOf<typeof FETCH_ROUTINES_PAGE>['result']['routines'][number]
>

export const FETCH_ROUTINES_PAGE = contentQuery('fetchAllHomePages', {
  result: from('all_routine', {
    title: text,
    sort_list_label: text,
    products_used_label: text,
    routines: [
      {
        routine_title: text,
        routine_subtitle: text,
        routines_description: text,
        routine_step_label: text,
        products_used_label: text,
        /** The title above the routine's own page */
        reference: text,
        routine_imageConnection: picture,
        products: [
          {
            product_name: text,
            product_category: text,
            product_imageConnection: picture,
          },
        ],
        steps: [
          {
            step_title: text,
            step_description: text,
            step_sub_description: text,
            /** How the step is laid out: "Image", "GlisaneKexi", "Product" or nothing */
            style: text,
            image_title: text,
            image_description: text,
            imageConnection: picture,
          },
        ],
      },
    ],
  }),
})
