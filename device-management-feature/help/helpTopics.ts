import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { type Picture, pictureSource } from '@qv/services/content/picture'

const media = {
  imageConnection: picture,
  video_thumbnailConnection: picture,
  videoConnection: picture,
  youtube_video_id: text,
  external_video_url: text,
}

const category = {
  title: text,
  iconConnection: picture,
  unique_name: text,
  topics: [
    {
      ...media,
      title: text,
      pre_text: text,
      steps: [{ ...media, text }],
      post_text: text,
    },
  ],
} as const

type CategoryEntry = CollectionsOf<ReturnType<typeof helpQuery>>['categories']
type TopicEntry = CategoryEntry['topics'][number]
type StepEntry = TopicEntry['steps'][number]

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
  const variables = Array.from({ length: count }, (_, index) => `name${index}`)
  const filter = filterOf(variables.map(it => `$${it}`))
  return contentQuery(
    'fetchHelpCenterCategory',
    { categories: from('all_help_center_category', category, filter) },
    { missing: 'is empty', variables },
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
function mediaOf(entry: Entry<StepEntry>): HelpMedia {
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
