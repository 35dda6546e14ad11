/*
 * Turns a content page into one whose pictures are plain address strings, copying its other
 * top-level values unchanged.
 */
import type { Entry } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'

/** An entry with the addresses of its pictures in their place */
type Addressed<Page> = {
  [Name in keyof Page]: Page[Name] extends Entry<Picture> | undefined
    ? string | undefined
    : Page[Name]
}

/**
 * Goes by the `edges` key alone; null must be ruled out first, since `in` throws on it.
 */
const isPicture = (value: unknown): value is Picture =>
  typeof value === 'object' && value !== null && 'edges' in value

export const withAddresses = <Page extends object>(page = {} as Page) =>
  Object.fromEntries(
    Object.entries(page).map(([name, value]) => [
      name,
      isPicture(value) ? pictureSource(value)?.uri : value,
    ]),
  ) as Addressed<Page>
