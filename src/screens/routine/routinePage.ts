import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

export type RoutineProduct = Entry<{
  product_name: string
  product_category: string
  product_imageConnection: Picture
}>

export type RoutineStep = Entry<{
  step_title: string
  step_description: string
  step_sub_description: string
  /** How the step is laid out: "Image", "GlisaneKexi", "Product" or nothing */
  style: string
  image_title: string
  image_description: string
  imageConnection: Picture
}>

/** A routine as the maker's editors write it; no device knows it. */
export type ContentRoutine = Entry<{
  routine_title: string
  routine_subtitle: string
  routines_description: string
  routine_step_label: string
  products_used_label: string
  /** The title above the routine's own page */
  reference: string
  routine_imageConnection: Picture
  products: RoutineProduct[]
  steps: RoutineStep[]
}>

export type RoutinePageContent = Entry<{
  title: string
  sort_list_label: string
  products_used_label: string
  routines: ContentRoutine[]
}>

export const FETCH_ROUTINES_PAGE = contentQuery<{ result: RoutinePageContent }>(gql`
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
`)
