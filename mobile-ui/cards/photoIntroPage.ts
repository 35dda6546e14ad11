/*
 * Pairs the query for a photo introduction page, found by key and locale, with the shape of its
 * entries.
 */
import { gql } from '@apollo/client'
import { documentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

/**
 * Mirrors the fields selected in the query. TypeScript does not compare the two, so a change has
 * to be made in both.
 */
type PhotoIntroPage = {
  key: string
  title: string
  disclaimer: string
  description: string
  imageConnection: Picture
  /**
   * The query selects `step` only on entries of type `PhotoIntroPageStepsStep`; one of another
   * type would arrive without it.
   */
  steps: { step: { step_description: string; step_imageConnection: Picture } }[]
}

/** No `contentQuery`, which would take an entry in another language where this one has none. */
export const FETCH_PHOTO_INTRO = documentQuery<
  { result: PhotoIntroPage },
  { key: string; locale: string }
>(
  gql`
    query fetchAllMySkin($key: String!, $locale: String!) {
      result: all_photo_intro_page(where: { key: $key }, locale: $locale) {
        items {
          key
          title
          disclaimer
          description
          imageConnection { edges { node { url } } }
          steps {
            ... on PhotoIntroPageStepsStep {
              step {
                step_description
                step_imageConnection { edges { node { url } } }
              }
            }
          }
        }
      }
    }
  `,
  { policy: 'cache first' },
)
