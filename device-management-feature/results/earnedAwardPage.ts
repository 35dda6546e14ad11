import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    headline: string
    message_part_1: string
    message_part_2: string
    single_awarded_label: string
    multiple_awarded_label: string
    got_it_button_text: string
    disclaimer_alert_title: string
    glisane_logoConnection: Picture
    corvessa_logoConnection: Picture
  }
  common: { ok_string: string }
}

export type EarnedAwardTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_EARNED_AWARD_PAGES = contentQuery<Collections>(
  gql`
    query fetchAllEarnedAwardPages($locale: String!) {
      result: all_earned_award_page(locale: $locale, fallback_locale: true) {
        items {
          headline
          message_part_1
          message_part_2
          single_awarded_label
          multiple_awarded_label
          got_it_button_text
          disclaimer_alert_title
          glisane_logoConnection {
            ...pictureUrl
          }
          corvessa_logoConnection {
            ...pictureUrl
          }
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const earnedAwardDefaults = {
  headline: 'You have earned an award',
  got_it_button_text: 'Got it',
  ok_string: 'OK',
}
