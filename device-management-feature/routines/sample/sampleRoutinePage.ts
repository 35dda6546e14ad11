/*
 * Declares the content that the sample routine page asks for, and the texts it falls back on.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_SAMPLE_ROUTINE = contentQuery(
  'fetchAllSampleRoutine',
  {
    result: from('all_corvessa_sample_routine_page', {
      title: text,
      imageConnection: picture,
      instructions: text,
      you_will_need_header: text,
      you_will_need_text: text,
      run_routine_button_text: text,
      /** One of the maker's routines */
      sample_routine_id: text,
    }),
  },
  { policy: 'cache first', missing: 'is empty' },
)

/**
 * Just the title and the button have a fallback; the instructions, the box and the routine id
 * depend on the content.
 */
export const sampleRoutineDefaults = {
  title: 'Try a routine',
  run_routine_button_text: 'Start the routine',
}
