/*
 * Picks the footer's title by the share of answered sections, and adds up the times of those saved
 * without answers. If there are none of these, the time for the whole consultation stands instead.
 */
import type { StoredProfile } from '../answers/ConsultationSectionData'
import { isUnanswered, savedProgress, shareOf } from '../answers/savedProgress'
import type { FooterTexts } from './FooterTexts'

/** What the footer says: whether to begin, go on or look again, and how long it takes. */
export function footerLabels(data: FooterTexts, profile: StoredProfile) {
  const saved = Object.entries(profile)
  const begin = data.consultation_buttons?.[0]
  const answered = saved.filter(([, entry]) => savedProgress(entry) > 0)
  // Counts every answered entry of the profile, listed or not.
  const share = shareOf(answered.length, data.consult_list?.length)
  const { consultation_title } =
    (share === 0 ? begin : share < 100 ? data.continue_consultation : data.revisit_consultation) ??
    {}

  const times = saved
    .filter(([, entry]) => isUnanswered(entry))
    .flatMap(([key]) => data.consult_list?.filter(({ api_key }) => api_key === key) ?? [])
    .map(({ list_time }) => (list_time ?? '').split(/\s/))
  // A time without a leading number adds 0 instead of spoiling the sum.
  const minutes = times.reduce((sum, [time = '']) => sum + (Number.parseInt(time, 10) || 0), 0)
  const unit = times.at(-1)?.[1] ?? ''
  return {
    title: consultation_title || undefined,
    time: times.length > 0 ? `${minutes}  ${unit}`.trimEnd() : begin?.consultation_time,
  }
}
