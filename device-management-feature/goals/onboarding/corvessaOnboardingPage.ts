import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  welcome: {
    background_imageConnection: Picture
    headline: string
    welcome_message_text: string
    videoConnection: Picture
    video_poster_imageConnection: Picture
    video_label: string
    skip_button_text: string
  }
  routine: {
    background_imageConnection: Picture
    headline: string
    restore_imageConnection: Picture
    restore_title: string
    restore_subtitle: string
    revitalize_imageConnection: Picture
    revitalize_title: string
    revitalize_subtitle: string
    recover_imageConnection: Picture
    recover_title: string
    recover_subtitle: string
    try_routine_button_text: string
    skip_button_text: string
  }
  benefits: { headline: string; skip_button_text: string }
  complete: {
    background_imageConnection: Picture
    headline: string
    instructions: string
    recommendations_1: string
    recommendations_2: string
    done_button_text: string
  }
  goal: { restore_text: string; revitalize_text: string; recover_text: string }
  assets: { play_icon_pngConnection: Picture }
}

export const FETCH_ALL_CORVESSA_ONBOARDING = contentQuery<Collections>(gql`
  query fetchAllCorvessaOnboarding($locale: String!) {
    welcome: all_corvessa_onboarding_welcome_page(locale: $locale, fallback_locale: true) {
      items {
        background_imageConnection {
          ...pictureUrl
        }
        headline
        welcome_message_text
        videoConnection {
          ...pictureUrl
        }
        video_poster_imageConnection {
          ...pictureUrl
        }
        video_label
        skip_button_text
      }
    }
    routine: all_corvessa_onboarding_routine_page(locale: $locale, fallback_locale: true) {
      items {
        background_imageConnection {
          ...pictureUrl
        }
        headline
        restore_imageConnection {
          ...pictureUrl
        }
        restore_title
        restore_subtitle
        revitalize_imageConnection {
          ...pictureUrl
        }
        revitalize_title
        revitalize_subtitle
        recover_imageConnection {
          ...pictureUrl
        }
        recover_title
        recover_subtitle
        try_routine_button_text
        skip_button_text
      }
    }
    benefits: all_corvessa_onboarding_benefits_page(locale: $locale, fallback_locale: true) {
      items {
        headline
        skip_button_text
      }
    }
    complete: all_corvessa_onboarding_complete_page(locale: $locale, fallback_locale: true) {
      items {
        background_imageConnection {
          ...pictureUrl
        }
        headline
        instructions
        recommendations_1
        recommendations_2
        done_button_text
      }
    }
    goal: all_corvessa_current_goal_widget(locale: $locale, fallback_locale: true) {
      items {
        restore_text
        revitalize_text
        recover_text
      }
    }
    assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
      items {
        play_icon_pngConnection {
          ...pictureUrl
        }
      }
    }
  }
  ${pictureUrl}
`)

const skip = { skip_button_text: 'Skip' }

/** Without its content the introduction can still be walked through. */
export function onboardingTexts(content: Content<Collections>) {
  const entries: { [Name in keyof Collections]?: Entry<Collections[Name]> } =
    content.status === 'ready' ? content.entries : {}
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
