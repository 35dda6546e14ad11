import type { LinkParams } from './contract'

/** The parameters that the link service reads out of a link. */
export function linkParams(link: string | null | undefined): LinkParams {
  if (!link) return {}
  const query = link.includes('?') ? link.slice(link.indexOf('?') + 1) : ''
  return { ...Object.fromEntries(new URLSearchParams(query)), '~referring_link': link }
}
