/*
 * Names the content fields that the quick start page asks for, taken from the entry of the routine
 * run page, and gives default texts for two of them.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/** What the page shares with the run of a routine */
export const QUICK_START = contentQuery(
  'fetchCorvessaQuickStart',
  {
    result: from('all_corvessa_routine_run_page', {
      prepping_device_imageConnection: picture,
      kexi_score_distractor_title: text,
      kexi_score_distractor_subtitle: text,
      kexi_score_distractor_imageConnection: picture,
      award_distractor_title: text,
      award_distractor_imageConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/**
 * The keys equal the field names above. The subtitle and the pictures have no default here.
 */
export const quickStartDefaults = {
  kexi_score_distractor_title: 'We are working out your score',
  award_distractor_title: 'We are counting your success',
}
