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
  /**
   * Also delivers the link that started the app, or the lack of one, to the first who listens, and no
   * later one: where Android has the whole app drawn anew, it has followed that link already.
   */
  subscribe(listener: (delivery: LinkDelivery) => void): Removable
  /** The parameters of the latest link; empty when there was none. */
  latestParams(): Promise<LinkParams>
}
