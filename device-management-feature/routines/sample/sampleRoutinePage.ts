import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    title: string
    imageConnection: Picture
    instructions: string
    you_will_need_header: string
    you_will_need_text: string
    run_routine_button_text: string
    /** One of the maker's routines */
    sample_routine_id: string
  }
}

export const FETCH_ALL_SAMPLE_ROUTINE = contentQuery<Collections>(
  gql`
    query fetchAllSampleRoutine($locale: String!) {
      result: all_corvessa_sample_routine_page(locale: $locale, fallback_locale: true) {
        items {
          title
          imageConnection {
            ...pictureUrl
          }
          instructions
          you_will_need_header
          you_will_need_text
          run_routine_button_text
          sample_routine_id
        }
      }
    }
    ${pictureUrl}
  `,
  { policy: 'cache first', missing: 'is empty' },
)

export const sampleRoutineDefaults = {
  title: 'Try a routine',
  run_routine_button_text: 'Start the routine',
}
