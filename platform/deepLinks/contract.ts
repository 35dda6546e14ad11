import type { Removable } from '../removable'

export type LinkParams = Record<string, unknown> & {
  '~referring_link'?: string
  sponsorID?: string
  navReference?: string
  paramsRoute?: string
  country?: string
  language?: string
}
export type LinkDelivery = { error?: string | null; params?: LinkParams }

/** Links that open the app, with the parameters that the link service adds to them. */
export type DeepLinks = {
  /** Also delivers the link that started the app, if one did. */
  subscribe(listener: (delivery: LinkDelivery) => void): Removable
  /** The parameters of the latest link; empty when there was none. */
  latestParams(): Promise<LinkParams>
}
