import type { ViewProps } from 'react-native'

export type PageMessage = {
  text: string
  /** The page that sent it; only its origin where a browser tells no more. */
  address: string
}

/** A web page inside the app. It fills its parent unless `style` says otherwise. */
export type WebPageProps = Pick<
  ViewProps,
  'style' | 'testID' | 'accessible' | 'accessibilityLabel'
> & {
  address: string
  /** Runs in each page after it has loaded. */
  scriptAfterLoad?: string
  /** Anybody's page may be shown after a few links, so look at the sender's address. */
  onMessage?: (message: PageMessage) => void
  /** Also tells when a page is shown that the user has gone on to. */
  onLoad?: (address: string) => void
  /** The page could not be loaded. A browser tells only of pages of the app’s own origin. */
  onFailure?: (reason: string) => void
}
