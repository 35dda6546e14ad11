import { type Field, text } from '@qv/services/content/fields'
import { sections } from '../content/sections'
import { texts } from './pageTexts'
import type { TextTable } from './readTexts'

const tables: TextTable[] = [
  texts,
  ...sections.flatMap(file => Object.values(file).map(section => section.texts)),
]

/**
 * The fields of the CMS's entry "all_mobile_product_detail_page" that the page reads, for the query of
 * a host:
 *   labels: from('all_mobile_product_detail_page', pageLabels)
 */
export const pageLabels: Record<string, Field<string>> = Object.fromEntries(
  tables
    .flatMap(table => Object.values(table))
    .flatMap(([, field]) => (field ? [[field, text]] : [])),
)
