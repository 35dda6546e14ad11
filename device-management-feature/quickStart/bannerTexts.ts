import { gql } from '@apollo/client'
import { partQuery } from '@qv/device-records/partContent'

type Banner = { message: string }

export const CORVESSA_BANNER = partQuery<Banner>(gql`
  query fetchAllCorvessaLumbraBanner($locale: String!) {
    banner: all_corvessa_lumbra_banner(locale: $locale, fallback_locale: true) {
      items {
        message
      }
    }
  }
`)

export const GLISANE_BANNER = partQuery<Banner>(gql`
  query fetchAllGlisaneLumbraBanner($locale: String!) {
    banner: all_glisane_lumbra_banner(locale: $locale, fallback_locale: true) {
      items {
        message
      }
    }
  }
`)

/** A banner without a word leads nowhere that anybody could name. */
export const bannerDefaults = { message: 'Your device is at work' }
