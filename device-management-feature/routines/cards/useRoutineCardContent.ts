/*
 * Loads the play icon and the short word for minutes that routine cards share, and reduces the
 * states of loading to plain values that a card can use at once.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'

const ROUTINE_CARD = contentQuery(
  'fetchAllCorvessaRoutineCardComponents',
  {
    assets: from('all_device_management_assets', {
      play_icon_pngConnection: picture,
    }),
    common: from('all_common_strings', {
      minutes_short_string: text,
    }),
  },
  { missing: 'is empty', policy: 'cache first' },
)

/** Cards, and the screens around them, show without this content if it fails. */
export function useRoutineCardContent() {
  const content = useContent(ROUTINE_CARD, 'CorvessaRoutineCard')
  // Loading and failure both give no entries, so the icon has no source and the unit is empty.
  // After a failure `isLoading` is false, which ends the button's waiting state.
  const { assets, common } = content.status === 'ready' ? content.entries : {}
  return {
    isLoading: content.status === 'loading',
    playIcon: pictureSource(assets?.play_icon_pngConnection),
    minutes: common?.minutes_short_string ?? '',
  }
}
