import { WebPageBody, type WebPageBodyHandle } from '@qv/mobile-ui/page/WebPageBody'
import type { PageMessage, WebPageState } from '@qv/platform/webPage'
import { getConfigurations } from '@qv/services/configuration/configurationStore'
import { pathOf } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { isMakersPage, makersSites } from '@qv/services/webPages/configuredPages'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { isOnSiteOf, parseWebAddress } from '@qv/services/webPages/webAddress'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { useConfigStore } from '../services/configuration/configStore'

export type CheckoutWebViewHandle = {
  reloadPage: () => void
  goBack: () => void
  goForward: () => void
  clearHistory: () => void
  clearCache: () => void
  /** Sent to the page that is open, if that is one of the maker. */
  postMessage: (text: string) => void
}

type Props = {
  ref?: Ref<CheckoutWebViewHandle>
  url?: string
  /** The headers with which `url` is opened, if it is a page of the maker */
  headers?: () => Promise<Record<string, string>>
  /** Shown without a `url` */
  html?: string
  userAgent?: string
  /** Runs in each page after it has loaded. */
  script?: string
  renderLoading?: () => ReactNode
  /** Stands in place of the usual error screen, for a view that is too small for that */
  renderFailure?: (again: () => void, isLate: boolean) => ReactNode
  onFailure?: () => void
  /** For a page that fills the screen: the phone's back key leads back within it first. */
  takesBackKey?: boolean
  /** Hears each address that the page leads to, also if nothing comes from there or it may not open. */
  onLead?: (address: string) => void
  /** Hears pages of the maker only, not those on which people pay. */
  nativeEventHandler?: (message: PageMessage) => void
  didUpdateCurrentURL?: (address: string) => void
  didUpdateTitle?: (title: string) => void
  didUpdateBackState?: (canGoBack: boolean) => void
  didUpdateForwardState?: (canGoForward: boolean) => void
  didUpdateLoadingState?: (isLoading: boolean) => void
}

/** Pages that say how something ended, and files that a web view cannot show */
const neverOpened = ['.pdf', '?message=success', '?errors=true']

const isInside = (address: string) =>
  (getConfigurations().WEBVIEW_INTERNAL_URLS ?? []).some(part => address.includes(part))

/**
 * The page to which payments lead back lies where the checkout's settings say, which are asked for
 * more often than those of the app's start.
 */
function hasSay(address: string): boolean {
  const page = parseWebAddress(address)
  const { mrlMarkets } = useConfigStore.getState()
  return (
    isMakersPage(page) || (page !== undefined && isOnSiteOf(page, [mrlMarkets?.Webview_Base_URL]))
  )
}

/** Pages of the shop, and those to pay on, stay in the app; others open in the phone's browser. */
function mayOpen(address: string): boolean {
  if (isInside(address)) return !neverOpened.some(part => address.includes(part))
  openWebPage(address)
  return false
}

/** The shop's own web pages within the app's cart and checkout */
export function CheckoutWebView({
  ref,
  url = '',
  headers,
  html,
  userAgent,
  script,
  renderLoading,
  renderFailure,
  onFailure,
  takesBackKey,
  onLead,
  nativeEventHandler,
  ...observers
}: Props) {
  const body = useRef<WebPageBodyHandle>(null)
  const state = useRef<WebPageState>(undefined)

  useEffect(() => {
    const internalUrls = getConfigurations().WEBVIEW_INTERNAL_URLS
    Logger.info('Webview: internal URLs', { internalUrls })
  }, [])

  useImperativeHandle(ref, () => ({
    reloadPage: () => body.current?.reload(),
    goBack: () => state.current?.canGoBack && body.current?.page?.goBack(),
    goForward: () => state.current?.canGoForward && body.current?.page?.goForward(),
    clearHistory: () => body.current?.page?.clearHistory(),
    clearCache: () => body.current?.page?.clearCache(),
    postMessage: text => body.current?.page?.post(text, makersSites()),
  }))

  function follow(next: WebPageState) {
    if (!next.address) return
    onLead?.(next.address)
    observers.didUpdateCurrentURL?.(next.address)
    observers.didUpdateTitle?.(next.title)
    observers.didUpdateBackState?.(next.canGoBack)
    observers.didUpdateForwardState?.(next.canGoForward)
    observers.didUpdateLoadingState?.(next.isLoading)
    state.current = next
    const step = next.isLoading ? 'Loading' : 'Finished loading'
    Logger.info(`${step} url: ${pathOf(next.address)}...`)
  }

  return (
    <WebPageBody
      ref={body}
      address={url}
      html={html}
      getHeaders={isMakersPage(url) ? headers : undefined}
      userAgent={userAgent}
      isFresh
      scriptBeforeContent="window.isNativeApp = true"
      scriptAfterLoad={script}
      renderLoading={renderLoading}
      renderFailure={renderFailure}
      takesBackKey={takesBackKey}
      mayOpen={address => {
        onLead?.(address)
        return mayOpen(address)
      }}
      onStateChange={follow}
      onMessage={message => {
        if (hasSay(message.address)) nativeEventHandler?.(message)
      }}
      onFailure={reason => {
        Logger.error('Webview Error:', 'CheckoutWebView', new Error(reason), {
          address: pathOf(url),
        })
        onFailure?.()
      }}
      style={styles.page}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1, minHeight: 200, overflow: 'hidden' } })
