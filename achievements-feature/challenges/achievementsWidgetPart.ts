import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    active_challenge_header: string
    edit_button_text: string
    no_challenges_glisane_imageConnection: Picture
    no_challenges_corvessa_imageConnection: Picture
    no_challenges_text: string
    manage_challenges_button_text: string
    recently_earned_header: string
    usage_and_awards_button_text: string
  }
  /** What everybody works on until they choose for themselves */
  beginning: { challenges: { award_id: string }[] }
}

export const FETCH_ALL_ACHIEVEMENTS_WIDGET_COMPONENTS = contentQuery<Collections>(
  gql`
    query fetchAllAchievementsWidgetCompponents($locale: String!) {
      result: all_achievements_widget_component(locale: $locale, fallback_locale: true) {
        items {
          active_challenge_header
          edit_button_text
          no_challenges_glisane_imageConnection {
            ...pictureUrl
          }
          no_challenges_corvessa_imageConnection {
            ...pictureUrl
          }
          no_challenges_text
          manage_challenges_button_text
          recently_earned_header
          usage_and_awards_button_text
        }
      }
      beginning: all_default_active_challenges(locale: $locale, fallback_locale: true) {
        items {
          challenges {
            award_id
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the card cannot do without, where its editors have written nothing */
const defaults = {
  edit_button_text: 'Edit',
  manage_challenges_button_text: 'Choose challenges',
  usage_and_awards_button_text: 'Usage and awards',
}

/** The card does not wait for its words, which show as soon as they are there. */
export const widgetTexts = ({
  status,
  page,
}: Content<Collections>): Entry<Collections['result']> =>
  status === 'loading' ? {} : withDefaults({ ...page }, defaults)
