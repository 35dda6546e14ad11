import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { field, from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { ViewStyle } from 'react-native'

export type SlideContent = Entry<
  CollectionsOf<typeof FETCH_ALL_ONBOARDING>['result']['slides'][number]
>

/** Where the slides lead, and what the ways there are called. */
export type NavData = {
  skip_label?: string
  continue_label?: string
  cta?: keyof RootRoutes
}

type Page = CollectionsOf<typeof FETCH_ALL_ONBOARDING>['result']

export const FETCH_ALL_ONBOARDING = contentQuery(
  'fetchAllOnboarding',
  {
    result: from('all_onboarding_page', {
      title: text,
      skip_label: text,
      continue_label: text,
      /** The name of a route */
      cta: text,
      slides: [
        {
          title: text,
          information: text,
          /** Where the texts sit over the picture, as the alignment of its column. */
          text_position: field<NonNullable<ViewStyle['justifyContent']>>(),
          imageConnection: picture,
        },
      ],
    }),
  },
  { missing: 'is empty' },
)

const defaults = { skip_label: 'Skip', continue_label: 'Get started' }
const defaultSlide: SlideContent = {
  title: 'Welcome to Pelto',
  information: 'Your devices, your routines and your skin’s progress, in one place.',
}
const welcomePage = 'PreSignIn'

/** Whatever the editors have left out, there is a slide to see and a way on that exists. */
export function readIntroduction(page: Entry<Page>, routeNames: readonly string[]) {
  const { skip_label, continue_label, cta } = withDefaults(page, defaults)
  const items = (page.slides ?? []).filter(
    it => it.title || it.information || pictureSource(it.imageConnection),
  )
  const navData: NavData = {
    skip_label,
    continue_label,
    cta: cta && routeNames.includes(cta) ? (cta as keyof RootRoutes) : welcomePage,
  }
  return { items: items.length > 0 ? items : [defaultSlide], navData }
}
