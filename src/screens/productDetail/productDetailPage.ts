/*
 * Defines the one query that brings the product page's labels and error texts, so both come or
 * fail together.
 */
import { pageLabels } from '@qv/dralm-pdp'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from } from '@qv/services/content/fields'
import { errorFields } from '../shopErrors'

export const FETCH_ALL_PRODUCT_DETAIL = contentQuery(
  'FetchAllProductDetail',
  {
    labels: from('all_mobile_product_detail_page', pageLabels),
    errors: from('all_pelto_error_page', errorFields),
  },
  { missing: 'is empty' },
)
