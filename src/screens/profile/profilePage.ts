import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

export type ProfileCardEntry = Entry<{
  title: string
  /** One with "consultation" in it makes a card with a progress ring */
  key: string
  /** Whether the card's sign-in prompt leads to the sign-up as well */
  enable_signup: boolean
  enable_progress_bar: boolean
  /** The route that the card opens */
  navigation_reference: string
  /** The consultation's key in the progress map */
  root_nav: string
  /** "{completedSections}" stands for their number */
  complete_sections: string
  complete_status: string
  imageConnection: Picture
  arrow_iconConnection: Picture
}>

export type ProfilePage = Entry<{
  title: string
  sign_in_message: string
  sign_up_label: string
  sign_in_label: string
  profile_percentage: string
  profile_default_imageConnection: Picture
  consultation_cards: { title: string; data: ProfileCardEntry[] }[]
}>

export const FETCH_ALL_MY_PROFILE = contentQuery<{ result: ProfilePage }>(
  gql`
  query fetchAllMyProfile($locale: String!) {
    result: all_new_profile_page(locale: $locale, fallback_locale: true) {
      items {
        title
        sign_in_message
        sign_up_label
        sign_in_label
        profile_percentage
        profile_default_imageConnection { edges { node { url } } }
        consultation_cards {
          title
          data {
            title
            key
            enable_signup
            enable_progress_bar
            navigation_reference
            root_nav
            complete_sections
            complete_status
            imageConnection { edges { node { url } } }
            arrow_iconConnection { edges { node { url } } }
          }
        }
      }
    }
  }
`,
  // The person, and the way to sign in, need no texts.
  { missing: 'is empty' },
)
