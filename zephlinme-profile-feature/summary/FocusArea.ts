import { pictureSource } from '@qv/services/content/picture'
import type { FocusArea as AreaEntry } from '../content/consultationPages'

/** What somebody can care about for their skin */
export type FocusArea = {
  /** That of a concern, such as "linesWrinkles" */
  key: string
  name: string
  /** Addresses of pictures */
  icon: string | undefined
  detail: {
    description: string | undefined
    image: string | undefined
    infoList: { title?: string; content?: string }[]
  }
}

const addressOf = (picture: AreaEntry['iconConnection']) => pictureSource(picture)?.uri

/** As the editors wrote them. One without a name leads nowhere that anybody could know. */
export const toFocusAreas = (entries: AreaEntry[] = []): FocusArea[] =>
  entries.flatMap(({ key = '', name, iconConnection, focus_area_detail: detail = {} }) => {
    if (!name) return []
    const { description, imageConnection, info_list: infoList = [] } = detail
    const image = addressOf(imageConnection)
    return { key, name, icon: addressOf(iconConnection), detail: { description, image, infoList } }
  })
