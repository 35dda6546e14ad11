/*
 * Holds the query for the page that explains the three types of routine, and the few texts it
 * falls back on. Merging the two is left to whoever uses them.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/**
 * Restore, revitalize and recover have the same five fields each, told apart by prefix, with the
 * benefits as a list of texts. A field added for one type belongs in the other two as well.
 */
export const FETCH_ALL_CORVESSA_ROUTINE_TYPE_INFO = contentQuery(
  'fetchAllCorvessaRoutinetTypeInfo',
  {
    result: from('all_corvessa_routine_type_info_page', {
      title: text,
      restore_title: text,
      restore_imageConnection: picture,
      restore_headline: text,
      restore_description: text,
      restore_benefits: [text],
      revitalize_title: text,
      revitalize_imageConnection: picture,
      revitalize_headline: text,
      revitalize_description: text,
      revitalize_benefits: [text],
      recover_title: text,
      recover_imageConnection: picture,
      recover_headline: text,
      recover_description: text,
      recover_benefits: [text],
      benefits_label: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const typeInfoDefaults = {
  title: 'Routines',
  restore_headline: 'Restore',
  revitalize_headline: 'Revitalize',
  recover_headline: 'Recover',
}
