import { settings } from '@qv/services/settings'
import { fromJsonString } from './values'

/** The kinds of environments with the names of their hosts, in the order in which they are tried */
const environments = {
  dev: ['dev', 'devCloud'],
  test: ['test', 'testStorefront', 'feature', 'testCloud', 'local', 'local4502', 'testAuthor'],
  stage: ['stage', 'stageCloud'],
  prod: ['prod', 'prodCloud', 'prodStorefront', 'prodNgpilot', 'prodAuthor'],
} as const

type EnvironmentKind = keyof typeof environments
type HostName = (typeof environments)[EnvironmentKind][number] | 'prodPubServer'

/** Hosts of the maker's sites and services, as far as the build names them */
export const environmentUrls: Partial<Record<HostName, string>> = {
  local: 'localhost',
  local4502: 'localhost:4502',
  ...(fromJsonString(settings.siteHosts) as object | undefined),
}

export function getEnvironmentFromUrl(url: string): EnvironmentKind | 'unknown' {
  const names = Object.keys(environments) as EnvironmentKind[]
  const isHost = (name: HostName) => {
    const host = environmentUrls[name]
    return Boolean(host && url.includes(host))
  }
  return names.find(name => environments[name].some(isHost)) ?? 'unknown'
}

export function getFullUrl(base: string, path?: string): string {
  if (!path) return ''
  if (path.startsWith('/')) return base.replace(/\/$/, '') + path
  return /^.{3,5}:\/\//.test(path) ? path : `https://${path}`
}

const files = /\.(mov|avi|wmv|flv|3gp|mp4|mpg|webm|jpg|jpeg|png|gif|tiff)$/

/** Pages are addressed with their ending, other things as they are. */
export function getUrlWithExtention(path: string): string {
  const isPage = path && path !== '#' && !/^(http|javascript)|\.html/.test(path)
  return isPage && !files.test(path) ? `${path}.html` : path
}
