/*
 * Describes the content of the explore page as a query and turns its answer into a list that can
 * be shown. The types are derived from the query, so a field added there is known to the views as
 * well.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, on, picture, text } from '@qv/services/content/fields'

/**
 * Follows the query's shape down to a single view; renaming a level of the query breaks this path
 * at compile time.
 */
type View = CollectionsOf<
  typeof FETCH_ALL_DEVICE_EXPLORE
>['result']['explore_views'][number]['explore_view']

type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_EXPLORE>

export type ExploreView = Entry<View>

export const FETCH_ALL_DEVICE_EXPLORE = contentQuery(
  'fetchAllDeviceExplore',
  {
    result: from('all_device_explore_page', {
      title: text,
      explore_views: [
        on('DeviceExplorePageExploreViewsExploreView', {
          explore_view: {
            imageConnection: picture,
            headline: text,
            action: text,
            instructions: text,
            button_text: text,
            /** "TUTORIAL", "TREATMENTS" or the name of a route */
            navigation: text,
          },
        }),
      ],
    }),
  },
  { missing: 'is empty' },
)

export const defaultTitle = 'Explore'

/** Its button leads to the device. */
const onlyView: ExploreView = { headline: 'Your device is ready' }

/** What the editors have written; one view at least. */
export function exploreViews(page: Entry<Collections['result']>): ExploreView[] {
  // Entries without a view fall out: `[{ explore_view: a }, {}]` becomes `[a]`, and a page without
  // the field becomes an empty list.
  const views = (page.explore_views ?? []).flatMap(it => it.explore_view ?? [])
  return views.length ? views : [onlyView]
}
