import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'

type Collections = {
  assets: { play_icon_pngConnection: Picture }
  common: { minutes_short_string: string }
}

const ROUTINE_CARD = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaRoutineCardComponents($locale: String!) {
      assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          play_icon_pngConnection {
            ...pictureUrl
          }
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          minutes_short_string
        }
      }
    }
    ${pictureUrl}
  `,
  // Each card of a long list would ask the network again as it comes into view.
  { missing: 'is empty', policy: 'cache first' },
)

/** A card does without it where it cannot be had, and so does the screen around it. */
export function useRoutineCardContent() {
  const content = useContent(ROUTINE_CARD, 'CorvessaRoutineCard')
  const { assets, common } = content.status === 'ready' ? content.entries : {}
  return {
    isLoading: content.status === 'loading',
    playIcon: pictureSource(assets?.play_icon_pngConnection),
    minutes: common?.minutes_short_string ?? '',
  }
}
