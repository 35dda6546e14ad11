/*
 * Describes the content of the introduction as one query and turns its result into the texts that
 * the slides read. `onboardingTexts` accepts the content in whatever state it is: unless it is
 * `ready` there are no entries, and fixed English words fill in. The types are derived from the
 * query, so a field added there reaches the slides without a second declaration.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = CollectionsOf<typeof FETCH_ALL_CORVESSA_ONBOARDING>

export const FETCH_ALL_CORVESSA_ONBOARDING = contentQuery(
  'fetchAllCorvessaOnboarding',
  {
    welcome: from('all_corvessa_onboarding_welcome_page', {
      background_imageConnection: picture,
      headline: text,
      welcome_message_text: text,
      videoConnection: picture,
      video_poster_imageConnection: picture,
      video_label: text,
      skip_button_text: text,
    }),
    routine: from('all_corvessa_onboarding_routine_page', {
      background_imageConnection: picture,
      headline: text,
      restore_imageConnection: picture,
      restore_title: text,
      restore_subtitle: text,
      revitalize_imageConnection: picture,
      revitalize_title: text,
      revitalize_subtitle: text,
      recover_imageConnection: picture,
      recover_title: text,
      recover_subtitle: text,
      try_routine_button_text: text,
      skip_button_text: text,
    }),
    benefits: from('all_corvessa_onboarding_benefits_page', {
      headline: text,
      skip_button_text: text,
    }),
    complete: from('all_corvessa_onboarding_complete_page', {
      background_imageConnection: picture,
      headline: text,
      instructions: text,
      recommendations_1: text,
      recommendations_2: text,
      done_button_text: text,
    }),
    goal: from('all_corvessa_current_goal_widget', {
      restore_text: text,
      revitalize_text: text,
      recover_text: text,
    }),
    assets: from('all_device_management_assets', {
      play_icon_pngConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Shared by the three parts that have a skip button; `complete` has a done button instead.
 */
const skip = { skip_button_text: 'Skip' }

/** Without its content the introduction can still be walked through. */
export function onboardingTexts(content: Content<Collections>) {
  // Each entry is optional, so content that is not ready and a collection without an entry take
  // the same path below.
  const entries: { [Name in keyof Collections]?: Entry<Collections[Name]> } =
    content.status === 'ready' ? content.entries : {}
  // Only headlines and button texts have defaults. Messages, pictures and the video may be
  // missing, and the slides have to allow for that. `goal` and `assets` fall back to an empty
  // object, so a slide can read `assets.play_icon_pngConnection` without checking `assets` first.
  return {
    welcome: withDefaults(entries.welcome ?? {}, { headline: 'Your device is ready', ...skip }),
    routine: withDefaults(entries.routine ?? {}, {
      headline: 'Try your device',
      try_routine_button_text: 'Try a routine',
      ...skip,
    }),
    benefits: withDefaults(entries.benefits ?? {}, { headline: 'What matters to you', ...skip }),
    complete: withDefaults(entries.complete ?? {}, {
      headline: 'You are all set',
      done_button_text: 'Done',
    }),
    goal: entries.goal ?? {},
    assets: entries.assets ?? {},
  }
}

export type OnboardingTexts = ReturnType<typeof onboardingTexts>
