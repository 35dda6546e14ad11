/*
 * Shapes help texts and media names into content entries. `step` and `topic` share `media`, which
 * looks up pictures and films and sets null where nothing is given, so the entries keep the same
 * fields throughout. `lines` supplies the device names and picture prefixes that callers work into
 * their texts beforehand.
 */
import { type Localized, text } from '../../../cms/fields.ts'
import type { FilmName } from '../../../pictures/films.ts'
import { type PictureName, picture } from '../../../pictures/index.ts'
import { video } from '../../../videos/index.ts'

type Media = { image?: PictureName; video?: FilmName; youTube?: string }

/**
 * A film wins over YouTube for the thumbnail. Without a film, any YouTube video gets the same
 * picture, `help-glisane-using`.
 */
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

/** In every language of the app */
type Texts = Record<'en' | 'es' | 'fr' | 'de' | 'ja' | 'zh-chs', string>

/**
 * An `image` key in `more` replaces the second argument, even when its value is undefined.
 */
export const step = (texts: Texts, image?: PictureName, more: Media = {}) => ({
  text: text(texts),
  ...media({ image, ...more }),
})

type Topic = Media & {
  title: Localized
  before?: Texts
  steps?: ReturnType<typeof step>[]
  after?: Texts
}

export const topic = ({ title, before, steps = [], after, ...shown }: Topic) => ({
  title,
  pre_text: before ? text(before) : null,
  ...media(shown),
  steps,
  post_text: after ? text(after) : null,
})

/** What the topics of both lines call their device; `image` begins the names of its pictures. */
export const lines = {
  glisane: {
    en: 'your Glisane',
    es: 'tu Glisane',
    fr: 'votre Glisane',
    de: 'Ihr Glisane',
    ja: 'Glisane',
    'zh-chs': '您的 Glisane',
    image: 'help-glisane',
  },
  corvessa: {
    en: 'your body device',
    es: 'tu dispositivo corporal',
    fr: 'votre appareil pour le corps',
    de: 'Ihr Körpergerät',
    ja: 'ボディ用デバイス',
    'zh-chs': '您的身体护理仪',
    image: 'help-corvessa',
  },
} as const
export type Line = keyof typeof lines
