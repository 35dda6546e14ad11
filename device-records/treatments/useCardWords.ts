import { gql } from '@apollo/client'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { DurationWords } from '../formats/duration'
import { partQuery, usePartContent } from '../partContent'

type Words = {
  undefined_string: string
  minute_string: string
  minutes_string: string
  second_string: string
  seconds_string: string
}

const CARD_WORDS = partQuery<Words>(gql`
  query fetchAllCommonStrings($locale: String!) {
    common: all_common_strings(locale: $locale, fallback_locale: true) {
      items {
        undefined_string
        minute_string
        minutes_string
        second_string
        seconds_string
      }
    }
  }
`)

export const durationDefaults = {
  minute_string: 'minute',
  minutes_string: 'minutes',
  second_string: 'second',
  seconds_string: 'seconds',
}

export const durationWords = (words: Omit<Words, 'undefined_string'>): DurationWords => [
  words.minute_string,
  words.minutes_string,
  words.second_string,
  words.seconds_string,
]

/** Nothing until they have come: a duration is not told in two languages. */
export function useCardWords(card: string) {
  const { fields, isLoading } = usePartContent(CARD_WORDS, card)
  if (isLoading) return
  const words = withDefaults(fields, { undefined_string: 'Not named', ...durationDefaults })
  return { unnamed: words.undefined_string, duration: durationWords(words) }
}
