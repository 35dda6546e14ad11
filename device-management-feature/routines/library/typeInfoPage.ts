import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Kind = 'restore' | 'revitalize' | 'recover'

type TypeInfoPage = { title: string; benefits_label: string } & Record<
  `${Kind}_title` | `${Kind}_headline` | `${Kind}_description`,
  string
> &
  Record<`${Kind}_imageConnection`, Picture> &
  Record<`${Kind}_benefits`, string[]>

export const FETCH_ALL_CORVESSA_ROUTINE_TYPE_INFO = contentQuery<{ result: TypeInfoPage }>(
  gql`
    query fetchAllCorvessaRoutinetTypeInfo($locale: String!) {
      result: all_corvessa_routine_type_info_page(locale: $locale, fallback_locale: true) {
        items {
          title
          restore_title
          restore_imageConnection {
            ...pictureUrl
          }
          restore_headline
          restore_description
          restore_benefits
          revitalize_title
          revitalize_imageConnection {
            ...pictureUrl
          }
          revitalize_headline
          revitalize_description
          revitalize_benefits
          recover_title
          recover_imageConnection {
            ...pictureUrl
          }
          recover_headline
          recover_description
          recover_benefits
          benefits_label
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const typeInfoDefaults = {
  title: 'Routines',
  restore_headline: 'Restore',
  revitalize_headline: 'Revitalize',
  recover_headline: 'Recover',
}
