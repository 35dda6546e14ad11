import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

export type PromotionEntry = Entry<{
  identifier: string
  name: string
  description: string
  buttonText: string
  forceExternalLinkNav: boolean
  /** A route, or an address on the web */
  navReference: string
  background_imageConnection: Picture
  showOverlay: boolean
  theme: string
  alignment: string
}>

export type BannerEntry = Entry<{
  show_overlay: boolean
  align_left: boolean
  force_authentication: boolean
  button_nav_reference: string
  button_text: string
  card_title: string
  name: string
  slug: string
  theme: string
  background_imageConnection: Picture
}>

export type ProfileCard = Entry<{
  navigation_reference: string
  force_authentication: boolean
  slug: string
  start_text: string
  continue_text: string
  complete_text: string
  imageConnection: Picture
}>

export type ToolEntry = Entry<{
  title: string
  description: string
  force_authentication: boolean
  force_external_link_nav: boolean
  navigation_reference: string
  nav_parameters: { param_name: string; param_value: string }[]
  imageConnection: Picture
}>

export type HomeEntry = Entry<{
  active_promotionsConnection: { edges: { node: PromotionEntry }[] }
  banner: BannerEntry[]
  pair_device_label: string
  glisane_imageConnection: Picture
  corvessa_imageConnection: Picture
  profile: {
    main_title: string
    /** Holds "{profileName}" */
    welcome_back: string
    welcome_message: string
    cards: ProfileCard[]
  }
  feedback: {
    title: string
    message: string
    buttonText: string
    buttonNavReference: string
  }
  tools: { title: string; cards: ToolEntry[] }
}>

/** The answer of the home query, from which each section takes its part. */
export type HomeAnswer = { result: { items: HomeEntry[] } }

export const homeEntry = (answer: HomeAnswer | undefined): HomeEntry | undefined =>
  answer?.result.items[0]

export const FETCH_HOME_V2_DATA = contentQuery<{ result: HomeEntry }>(gql`
  fragment componentImage on SysAssetConnection {
    edges { node { url } }
  }
  query fetchAllPromotions($locale: String!) {
    result: all_home_page_v2(locale: $locale, fallback_locale: true) {
      items {
        active_promotionsConnection {
          edges {
            node {
              ... on PeltoPromotion {
                identifier: key
                name
                description
                buttonText: button_label
                forceExternalLinkNav: force_external_link_nav
                navReference: nav_reference
                background_imageConnection { ...componentImage }
                showOverlay: include_overlay
                theme
                alignment
              }
            }
          }
        }
        banner {
          show_overlay
          align_left
          force_authentication
          button_nav_reference
          button_text
          card_title
          name
          slug
          theme
          background_imageConnection { edges { node { url } } }
        }
        pair_device_label
        glisane_imageConnection { ...componentImage }
        corvessa_imageConnection { ...componentImage }
        profile {
          main_title
          welcome_back
          welcome_message
          cards {
            navigation_reference
            force_authentication
            slug
            start_text
            continue_text
            complete_text
            imageConnection { ...componentImage }
          }
        }
        feedback {
          title
          message
          buttonText: button_text
          buttonNavReference: button_nav_reference
        }
        tools {
          title
          cards {
            title
            description
            force_authentication
            force_external_link_nav
            navigation_reference
            nav_parameters {
              param_name
              param_value
            }
            imageConnection { ...componentImage }
          }
        }
      }
    }
  }
`)
