import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { type LogoPictures, logoFields } from '../KexiScoreLogo'

type Slide = {
  pre_text: string
  imageConnection: Picture
  title: string
  post_text: string
  /** Shown in place of the picture */
  iconConnection: Picture
}

type Collections = {
  result: {
    title: string
    background_imageConnection: Picture
    headline: string
    views: { view: Slide }[]
    start_treatment_button_text: string
  }
  assets: LogoPictures
}

export type OnboardingPage = Entry<Collections['result']>
export type OnboardingSlide = Entry<Slide>

export const FETCH_ALL_KEXI_SCORE_ONBOARDING = contentQuery<Collections>(
  gql`
    query fetchAllKexiScoreOnboarding($locale: String!) {
      result: all_kexi_score_onboarding_page(locale: $locale, fallback_locale: true) {
        items {
          title
          background_imageConnection {
            ...pictureUrl
          }
          headline
          views {
            ... on KexiScoreOnboardingPageViewsView {
              view {
                pre_text
                imageConnection {
                  ...pictureUrl
                }
                title
                post_text
                iconConnection {
                  ...pictureUrl
                }
              }
            }
          }
          start_treatment_button_text
        }
      }
      assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          ${logoFields}
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const onboardingDefaults = {
  title: 'Kexi score',
  start_treatment_button_text: 'Start the treatment',
}
