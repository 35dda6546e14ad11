/*
 * Asks the CMS for everything the products page needs in one query: the page's own entry, the
 * error entries and the feed's labels. The hook hands on the state of useContent unchanged, except
 * that a ready answer without an entry for the page becomes a failed one. The types are derived
 * from the query, so a field added there reaches them by itself.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import type { PageState } from '@qv/services/content/PageState'
import { type Content, useContent } from '@qv/services/content/useContent'
import { errorFields } from '../shopErrors'

type Collections = CollectionsOf<typeof FETCH_ALL_PRODUCTS_PAGE>

export type ProductFeedLabels = Entry<Collections['all_mobile_product_feed']>

export const FETCH_ALL_PRODUCTS_PAGE = contentQuery(
  'FetchAllProductsPage',
  {
    result: from('all_products_page', { title: text, discover: text, my_products: text }),
    errors: from('all_pelto_error_page', errorFields),
    all_mobile_product_feed: from('all_mobile_product_feed', {
      load_more: text,
      search_product: text,
      products_label: text,
      filter_label: text,
      product_out_of_stock_label: text,
      product_unavailable_text: text,
      product_selected_label: text,
      products_selected_label: text,
      product_label: text,
      add_label: text,
      pv_label: text,
      ok_label: text,
      show: text,
      more: text,
      did_you_mean: text,
      clear_all: text,
      cancel: text,
      keep_shopping: text,
      result_count_info: text,
      search_for_products: text,
      sort_by: text,
      select_option_label: text,
      select_your_option_label: text,
      try_search_for_different_term: text,
      view_results: text,
      we_could_not_find_anything: text,
      your_recent_searches: text,
      backordered_label: text,
      sales_overwrite_label: text,
      out_of_stock_label: text,
      bundle_label: text,
      view_all_search_results: text,
      product_suggestions: text,
    }),
  },
  { policy: 'cache first', missing: 'is empty' },
)

/** Only an entry for the page itself has to be there: labels and errors have built-in texts. */
export function useProductsPage(): Content<Collections> {
  // The name given here goes with the query. The status has to be checked before the entries are
  // read, as only a ready state is known to hold them.
  const content = useContent(FETCH_ALL_PRODUCTS_PAGE, 'Products')
  if (content.status !== 'ready' || content.all.result.length > 0) return content
  // The failed state keeps these two, so that the page can still be asked for again, and leaves
  // out the entries that did arrive.
  const { reloading, refresh } = content
  return { status: 'failed', reloading, refresh } satisfies PageState<unknown>
}
