import { gql } from '@apollo/client'
import type { Picture } from '@pelto/services/content/picture'
import type { PageQuery } from '@pelto/services/content/usePageContent'

type RoutineProduct = {
  product_name: string
  product_category: string
  product_imageConnection: Picture
}

export type RoutineStep = {
  step_title: string
  step_description: string | null
  step_sub_description: string | null
  /** How the step is laid out: "Image", "GlisaneKexi", "Product" or nothing */
  style: string | null
  image_title: string | null
  image_description: string | null
  imageConnection: Picture
}

/** A routine as the maker's editors write it; no device knows it. */
export type ContentRoutine = {
  routine_title: string
  routine_subtitle: string
  routines_description: string
  routine_step_label: string
  products_used_label: string
  /** The title above the routine's own page */
  reference: string
  routine_imageConnection: Picture
  products: RoutineProduct[] | null
  steps: RoutineStep[] | null
}

type RoutinePageContent = {
  title: string
  sort_list_label: string
  products_used_label: string | null
  routines: ContentRoutine[] | null
}

export const FETCH_ROUTINES_PAGE: PageQuery<RoutinePageContent> = gql`
  query fetchAllHomePages($locale: String!) {
    result: all_routine(locale: $locale, fallback_locale: true) {
      items {
        title
        sort_list_label
        products_used_label
        routines {
          routine_title
          routine_subtitle
          routines_description
          routine_step_label
          products_used_label
          reference
          routine_imageConnection { edges { node { url } } }
          products {
            product_name
            product_category
            product_imageConnection { edges { node { url } } }
          }
          steps {
            step_title
            step_description
            step_sub_description
            style
            image_title
            image_description
            imageConnection { edges { node { url } } }
          }
        }
      }
    }
  }
`
