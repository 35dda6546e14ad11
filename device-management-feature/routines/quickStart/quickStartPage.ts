import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    prepping_device_imageConnection: Picture
    kexi_score_distractor_title: string
    kexi_score_distractor_subtitle: string
    kexi_score_distractor_imageConnection: Picture
    award_distractor_title: string
    award_distractor_imageConnection: Picture
  }
}

/** What the page shares with the run of a routine */
export const QUICK_START = contentQuery<Collections>(
  gql`
    query fetchCorvessaQuickStart($locale: String!) {
      result: all_corvessa_routine_run_page(locale: $locale, fallback_locale: true) {
        items {
          prepping_device_imageConnection {
            ...pictureUrl
          }
          kexi_score_distractor_title
          kexi_score_distractor_subtitle
          kexi_score_distractor_imageConnection {
            ...pictureUrl
          }
          award_distractor_title
          award_distractor_imageConnection {
            ...pictureUrl
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const quickStartDefaults = {
  kexi_score_distractor_title: 'We are working out your score',
  award_distractor_title: 'We are counting your success',
}
