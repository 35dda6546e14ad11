import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

/** The texts of the update prompt. */
export type UpdateContent = Entry<{
  title: string
  new_version_available: string
  subtitle: string
  your_version: string
  new_version: string
  android_version: string
  ios_version: string
  description: string
  later_button: string
  update_now_button: string
}>

export const FETCH_ALL_PELTO_UPDATE = contentQuery<{ result: UpdateContent }>(gql`
  query fetchAllPeltoUpdateVersion($locale: String!) {
    result: all_pelto_update_version(locale: $locale, fallback_locale: true) {
      items {
        title
        new_version_available
        subtitle
        your_version
        new_version
        android_version
        ios_version
        description
        later_button
        update_now_button
      }
    }
  }
`)
