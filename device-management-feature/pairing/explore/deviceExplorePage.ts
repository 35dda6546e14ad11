import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type View = {
  imageConnection: Picture
  headline: string
  action: string
  instructions: string
  button_text: string
  /** "TUTORIAL", "TREATMENTS" or the name of a route */
  navigation: string
}

type Collections = { result: { title: string; explore_views: { explore_view: View }[] } }

export type ExploreView = Entry<View>

export const FETCH_ALL_DEVICE_EXPLORE = contentQuery<Collections>(
  gql`
    query fetchAllDeviceExplore($locale: String!) {
      result: all_device_explore_page(locale: $locale, fallback_locale: true) {
        items {
          title
          explore_views {
            ... on DeviceExplorePageExploreViewsExploreView {
              explore_view {
                imageConnection {
                  ...pictureUrl
                }
                headline
                action
                instructions
                button_text
                navigation
              }
            }
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const defaultTitle = 'Explore'

/** Its button leads to the device. */
const onlyView: ExploreView = { headline: 'Your device is ready' }

/** What the editors have written; one view at least. */
export function exploreViews(page: Entry<Collections['result']>): ExploreView[] {
  const views = (page.explore_views ?? []).flatMap(it => it.explore_view ?? [])
  return views.length ? views : [onlyView]
}
