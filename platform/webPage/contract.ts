import type { Ref } from 'react'
import type { ViewProps } from 'react-native'

export type PageMessage = {
  text: string
  /** The page that sent it; only its origin on Android, and where a browser tells no more. */
  address: string
}

export type WebPageState = {
  address: string
  title: string
  isLoading: boolean
  canGoBack: boolean
  canGoForward: boolean
}

export type WebPageHandle = {
  reload: () => void
  goBack: () => void
  goForward: () => void
  stop: () => void
  /** Reaches the page only if it lies on one of these sites at that moment, such as "https://a.example". */
  post: (text: string, sites: readonly string[]) => void
  /** Only Android can, as with the cache. */
  clearHistory: () => void
  clearCache: () => void
}

/** A web page inside the app. It fills its parent unless `style` says otherwise. */
export type WebPageProps = Pick<
  ViewProps,
  'style' | 'testID' | 'accessible' | 'accessibilityLabel' | 'aria-hidden'
> & {
  ref?: Ref<WebPageHandle>
  address: string
  /** Shown where there is no address */
  html?: string
  /** Go with the request for `address`, and to no other site that it leads on to. */
  headers?: Record<string, string>
  userAgent?: string
  /** Leaves out what the phone has kept of earlier visits, as only Android can. */
  isFresh?: boolean
  /**
   * Runs in each page before its own scripts; on Android perhaps among them, and in a browser after it
   * has loaded.
   */
  scriptBeforeContent?: string
  /** Runs in each page after it has loaded. */
  scriptAfterLoad?: string
  /** On iPhones a swipe from the edge leads back and forward between the pages. */
  takesSwipes?: boolean
  /** Asked before a page leads on to another one. Android does not ask about forms. */
  mayOpen?: (address: string) => boolean
  onStateChange?: (state: WebPageState) => void
  /** Anybody's page may be shown after a few links, so look at the sender's address. */
  onMessage?: (message: PageMessage) => void
  /** Also tells when a page is shown that the user has gone on to. */
  onLoad?: (address: string) => void
  /** The phone had ended the page, as it does when it is short of memory, and now loads it again. */
  onRestart?: () => void
  /** The page could not be loaded. A browser tells only of pages of the app’s own origin. */
  onFailure?: (reason: string) => void
}
