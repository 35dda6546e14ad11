/** How the CMS refers to a picture. */
export type Picture = { edges?: { node?: { url?: string } }[] }

/** The image source, or nothing where the entry has no picture. */
export function pictureSource(picture: Picture | undefined) {
  const uri = picture?.edges?.[0]?.node?.url
  return uri ? { uri } : undefined
}
