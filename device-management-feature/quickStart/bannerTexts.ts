import { gql } from '@apollo/client'
import { partQuery } from '../partContent'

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
