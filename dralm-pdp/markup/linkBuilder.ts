const httpsAddress =
  /^https:\/\/.[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b[-a-zA-Z0-9@:%_+.~#?&/=]*$/

/** The address of a resource: one on the maker's site comes without that. */
export function linkBuilder(link: string | null | undefined, base: string): string {
  if (link && httpsAddress.test(link.trim())) return link
  return `${base.replace(/\/$/, '')}/${(link ?? '').replace(/^\//, '')}`
}
