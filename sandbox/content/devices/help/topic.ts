import { type Localized, text } from '../../../cms/fields.ts'
import type { FilmName } from '../../../pictures/films.ts'
import { type PictureName, picture } from '../../../pictures/index.ts'
import { video } from '../../../videos/index.ts'

type Media = { image?: PictureName; video?: FilmName; youTube?: string }

const media = ({ image, video: film, youTube }: Media) => ({
  imageConnection: image ? picture(image) : null,
  video_thumbnailConnection: film
    ? picture(`help-video-${film}`)
    : youTube
      ? picture('help-glisane-using')
      : null,
  videoConnection: film ? video(film) : null,
  youtube_video_id: youTube ?? null,
  external_video_url: null,
})

export const step = (en: string, de: string, image?: PictureName, more: Media = {}) => ({
  text: text({ en, de }),
  ...media({ image, ...more }),
})

type Topic = Media & {
  title: Localized
  /** In English and German, as all that follows */
  before?: [en: string, de: string]
  steps?: ReturnType<typeof step>[]
  after?: [en: string, de: string]
}

const both = (texts?: [en: string, de: string]) =>
  texts ? text({ en: texts[0], de: texts[1] }) : null

export const topic = ({ title, before, steps = [], after, ...shown }: Topic) => ({
  title,
  pre_text: both(before),
  ...media(shown),
  steps,
  post_text: both(after),
})

/** What the topics of both lines say of their device; `image` begins the names of its pictures. */
export const lines = {
  glisane: { en: 'your Glisane', de: 'Ihr Glisane', image: 'help-glisane' },
  corvessa: { en: 'your body device', de: 'Ihr Körpergerät', image: 'help-corvessa' },
} as const
export type Line = keyof typeof lines
