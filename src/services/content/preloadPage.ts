import { cmsClient } from '@pelto/services/cms/cmsClient'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import type { PageQuery } from './usePageContent'

/** Asks for the texts of something that will show soon. It asks again by itself if this fails. */
export function preloadPage<Item>(query: PageQuery<Item>) {
  const locale = getLocalization(LocalizationFormat.CONTENT_STACK)
  cmsClient.query({ query, variables: { locale } }).catch(() => {})
}
