import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Page = {
  title: string
  screen_title: string
  screen_subtitle: string
  submit_label: string
  header_imageConnection: Picture
}

export const FETCH_ALL_MARKET_SELECTION = contentQuery<{ result: Page }>(gql`
  query fetchAllMarketSelection($locale: String!) {
    result: all_market_selection(locale: $locale, fallback_locale: true) {
      items {
        title
        screen_title
        screen_subtitle
        submit_label
        header_imageConnection { edges { node { url } } }
      }
    }
  }
`)

export const defaults = { screen_title: 'Where are you at home?', submit_label: 'Continue' }
