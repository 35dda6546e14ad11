import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'

type MediaEntry = {
  imageConnection: Picture
  video_thumbnailConnection: Picture
  videoConnection: Picture
  youtube_video_id: string
  external_video_url: string
}
type StepEntry = MediaEntry & { text: string }
type TopicEntry = MediaEntry & {
  title: string
  pre_text: string
  steps: StepEntry[]
  post_text: string
}
type CategoryEntry = {
  title: string
  iconConnection: Picture
  unique_name: string
  topics: TopicEntry[]
}

/** At most one of the videos */
export type HelpMedia = {
  imageUrl?: string
  videoThumbnailUrl?: string
  videoUrl?: string
  youTubeVideoId?: string
}
export type HelpTopicStep = HelpMedia & { text: string }
export type HelpTopic = HelpMedia & {
  title: string
  preText?: string
  steps?: HelpTopicStep[]
  postText?: string
}
export type HelpCategory = {
  name: string
  iconUrl?: string
  uniqueName: string
  topics: HelpTopic[]
}

const media = `
  imageConnection { ...pictureUrl }
  video_thumbnailConnection { ...pictureUrl }
  videoConnection { ...pictureUrl }
  youtube_video_id
  external_video_url
`

/** Without a name the filter leaves every category in. */
function filterOf(variables: string[]) {
  const filters = variables.map(variable => `{ unique_name: ${variable} }`)
  return filters.length > 1 ? `{ OR: [${filters.join(', ')}]}` : (filters[0] ?? '{}')
}

/**
 * Asks for so many categories. Their names come from other pages' parameters, so they are variables
 * and never a part of the query's text.
 */
export function helpQuery(count: number) {
  const names = Array.from({ length: count }, (_, index) => `$name${index}`)
  const declared = ['$locale: String', ...names.map(name => `${name}: String`)].join(', ')
  return contentQuery<{ categories: CategoryEntry }, Record<string, string>>(
    gql`
      query fetchHelpCenterCategory(${declared}) {
        categories: all_help_center_category(
          locale: $locale
          fallback_locale: true
          where: ${filterOf(names)}
        ) {
          items {
            title
            iconConnection { ...pictureUrl }
            unique_name
            topics {
              title
              pre_text
              ${media}
              steps {
                text
                ${media}
              }
              post_text
            }
          }
        }
      }
      ${pictureUrl}
    `,
    { missing: 'is empty' },
  )
}

export const helpVariables = (names: readonly string[]) =>
  Object.fromEntries(names.map((name, index) => [`name${index}`, name]))

/** Fields that the editors have left empty are left out. */
function filled<Fields extends object>(fields: Fields): Partial<Fields> {
  const isFilled = (value: unknown) => Boolean(Array.isArray(value) ? value.length : value)
  return Object.fromEntries(
    Object.entries(fields).filter(([, value]) => isFilled(value)),
  ) as Partial<Fields>
}

const addressOf = (picture?: Entry<Picture>) => pictureSource(picture)?.uri

/** A file of the CMS goes before a video of YouTube, and that before one from elsewhere. */
function mediaOf(entry: Entry<MediaEntry>): HelpMedia {
  const file = addressOf(entry.videoConnection)
  return filled({
    imageUrl: addressOf(entry.imageConnection),
    videoThumbnailUrl: addressOf(entry.video_thumbnailConnection),
    youTubeVideoId: file ? undefined : entry.youtube_video_id,
    videoUrl: file || (entry.youtube_video_id ? undefined : entry.external_video_url),
  })
}

export const mapContentStackDataToHelpTopicStep = (entry: Entry<StepEntry>): HelpTopicStep => ({
  text: entry.text ?? '',
  ...mediaOf(entry),
})

export const mapContentStackDataToHelpTopic = (entry: Entry<TopicEntry>): HelpTopic => ({
  title: entry.title ?? '',
  ...mediaOf(entry),
  ...filled({
    preText: entry.pre_text,
    steps: entry.steps?.map(mapContentStackDataToHelpTopicStep),
    postText: entry.post_text,
  }),
})

export const mapContentStackDataToHelpCategory = (entry: Entry<CategoryEntry>): HelpCategory => ({
  name: entry.title ?? '',
  ...filled({ iconUrl: addressOf(entry.iconConnection) }),
  uniqueName: entry.unique_name ?? '',
  topics: (entry.topics ?? []).map(mapContentStackDataToHelpTopic),
})

/** By their unique names; without one nobody can ask for a category. */
export const mapContentStackDataToHelpCategoryMap = (entries: Entry<CategoryEntry>[]) =>
  new Map(
    entries
      .map(mapContentStackDataToHelpCategory)
      .filter(({ uniqueName }) => uniqueName)
      .map(category => [category.uniqueName, category]),
  )
