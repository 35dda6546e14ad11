/*
 * Gives treatment cards their words: a name for a treatment without one, and the units of time.
 * `useCardWords` waits for the content, lets the English defaults fill in and passes the units
 * through `durationWords`.
 */
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { DurationWords } from '../formats/duration'
import type { PartOf } from '../partContent'
import { partQuery, usePartContent } from '../partContent'

type Words = PartOf<typeof CARD_WORDS>

const CARD_WORDS = partQuery('fetchAllCommonStrings', {
  common: from('all_common_strings', {
    undefined_string: text,
    minute_string: text,
    minutes_string: text,
    second_string: text,
    seconds_string: text,
  }),
})

export const durationDefaults = {
  minute_string: 'minute',
  minutes_string: 'minutes',
  second_string: 'second',
  seconds_string: 'seconds',
}

/**
 * The words are told apart by position alone: minutes before seconds, and the singular before the
 * plural in each pair.
 */
export const durationWords = (words: Omit<Words, 'undefined_string'>): DurationWords => [
  words.minute_string,
  words.minutes_string,
  words.second_string,
  words.seconds_string,
]

/** `undefined` while they load: English units would show for a moment in other languages. */
export function useCardWords(card: string) {
  // Called before the early return, since React needs the same hooks in each render.
  const { fields, isLoading } = usePartContent(CARD_WORDS, card)
  if (isLoading) return
  const words = withDefaults(fields, { undefined_string: 'Not named', ...durationDefaults })
  return { unnamed: words.undefined_string, duration: durationWords(words) }
}
