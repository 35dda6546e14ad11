import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = CollectionsOf<typeof FETCH_ALL_ACHIEVEMENTS_WIDGET_COMPONENTS>

export const FETCH_ALL_ACHIEVEMENTS_WIDGET_COMPONENTS = contentQuery(
  'fetchAllAchievementsWidgetCompponents',
  {
    result: from('all_achievements_widget_component', {
      active_challenge_header: text,
      edit_button_text: text,
      no_challenges_glisane_imageConnection: picture,
      no_challenges_corvessa_imageConnection: picture,
      no_challenges_text: text,
      manage_challenges_button_text: text,
      recently_earned_header: text,
      usage_and_awards_button_text: text,
    }),
    /** What everybody works on until they choose for themselves */
    beginning: from('all_default_active_challenges', {
      challenges: [
        {
          award_id: text,
        },
      ],
    }),
  },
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
