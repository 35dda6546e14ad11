import { type Picture, pictureSource } from '@qv/services/content/picture'

/** The app's names for the fields of a content type, for one with very many of them */
type Names = Readonly<Record<string, string>>

export type NamedEntry<Texts extends Names, Pictures extends Names> = {
  [Name in keyof Texts]: string
} & { [Name in keyof Pictures]: Picture }

/** Beside the fragment `pictureUrl` */
export const namedFields = (texts: Names, pictures: Names) =>
  [
    ...Object.entries(texts).map(([name, field]) => `${name}: ${field}`),
    ...Object.entries(pictures).map(([name, field]) => `${name}: ${field} { ...pictureUrl }`),
  ].join('\n')

/** An entry with the addresses of its pictures in their place. */
export function withAddresses<Texts extends Names, Pictures extends Names>(
  entry: object = {},
  texts: Texts,
  pictures: Pictures,
) {
  const given = entry as Record<string, string & Picture>
  const written = Object.keys(texts).map(name => [name, given[name]])
  const addresses = Object.keys(pictures).map(name => [name, pictureSource(given[name])?.uri])
  return Object.fromEntries([...written, ...addresses]) as {
    [Name in keyof Texts | keyof Pictures]?: string
  }
}
