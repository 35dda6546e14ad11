/*
 * Defines one content query that fetches the onboarding page, its slides and the logo fields
 * together. The types for the page and for a slide are derived from the query, so a change to its
 * fields carries over to them. The defaults at the end cover two of the page's texts, and the
 * other fields have none here.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, on, picture, text } from '@qv/services/content/fields'
import { logoFields } from '../KexiScoreLogo'

/**
 * Each item of `views` wraps its slide in a `view` field, so the type goes through the list with
 * `[number]` and then one level deeper.
 */
type Slide = CollectionsOf<
  typeof FETCH_ALL_KEXI_SCORE_ONBOARDING
>['result']['views'][number]['view']

type Collections = CollectionsOf<typeof FETCH_ALL_KEXI_SCORE_ONBOARDING>

export type OnboardingPage = Entry<Collections['result']>
export type OnboardingSlide = Entry<Slide>

export const FETCH_ALL_KEXI_SCORE_ONBOARDING = contentQuery(
  'fetchAllKexiScoreOnboarding',
  {
    result: from('all_kexi_score_onboarding_page', {
      title: text,
      background_imageConnection: picture,
      headline: text,
      views: [
        on('KexiScoreOnboardingPageViewsView', {
          view: {
            pre_text: text,
            imageConnection: picture,
            title: text,
            post_text: text,
            /** Shown in place of the picture */
            iconConnection: picture,
          },
        }),
      ],
      start_treatment_button_text: text,
    }),
    assets: from('all_device_management_assets', {
      ...logoFields,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const onboardingDefaults = {
  title: 'Kexi score',
  start_treatment_button_text: 'Start the treatment',
}
