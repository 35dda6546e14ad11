import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { openAddress } from '../openAddress'
import { phone } from '../phone'
import type { WebPageProps } from './contract'

export type { PageMessage, WebPageHandle, WebPageProps, WebPageState } from './contract'

/**
 * Hands a page a message, unless another page has taken its place. The page itself is asked where it
 * is, in words that it cannot give another meaning to.
 */
function postScript(text: string, sites: readonly string[]) {
  const isThere = sites.map(site => `location.origin === ${JSON.stringify(site)}`).join(' || ')
  // Where the library's own messages arrive.
  const receiver = phone.platform === 'android' ? 'document' : 'window'
  const event = `new MessageEvent('message', { data: ${JSON.stringify(text)} })`
  return `if (${isThere || false}) ${receiver}.dispatchEvent(${event}); true;`
}

// iOS reports a script whose last value it cannot hand over.
const withPlainEnd = (script?: string) => script && `${script}; true;`

const siteOf = (address: string) => new URL(address).origin

/** In place of the library's own views for loading and failures, which callers draw themselves. */
const nothing = () => <View />

export function WebPage({
  ref,
  address,
  html = '',
  headers,
  userAgent,
  sharesCookies = false,
  isFresh = false,
  scriptBeforeContent,
  scriptAfterLoad,
  mayOpen = () => true,
  onStateChange,
  onMessage,
  onLoad,
  onFailure,
  style,
  ...rest
}: WebPageProps) {
  const view = useRef<WebView<object>>(null)
  /** The address whose page has come. Until then, a redirect would take the headers along. */
  const loaded = useRef<string>(undefined)
  /** Where the address led, on another site */
  const [moved, setMoved] = useState({ from: '', to: '' })
  const isMoved = moved.from === address && address !== ''

  useImperativeHandle(ref, () => ({
    reload() {
      loaded.current = undefined
      view.current?.reload()
    },
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    stop: () => view.current?.stopLoading(),
    post: (text, sites) => view.current?.injectJavaScript(postScript(text, sites)),
    clearHistory: () => view.current?.clearHistory?.(),
    clearCache: () => view.current?.clearCache(true),
  }))

  /** Whether this is a redirect to another site, to which the phone would take the headers along */
  const takesHeaders = (url: string, way?: string) =>
    headers !== undefined &&
    !isMoved &&
    loaded.current !== address &&
    way !== 'formsubmit' &&
    siteOf(url) !== siteOf(address)

  function mayStart({ url, isTopFrame, navigationType }: ShouldStartLoadRequest) {
    // Android asks about whole pages only, and leaves `isTopFrame` out.
    if (isTopFrame === false || url === address || /^(about|blob|data):/.test(url)) return true
    if (!/^https?:/.test(url)) {
      openAddress(url).catch(() => console.warn('No app opens this kind of address'))
      return false
    }
    if (!mayOpen(url)) return false
    if (!takesHeaders(url, navigationType)) return true
    setMoved({ from: address, to: url })
    return false
  }

  const source = isMoved ? { uri: moved.to } : address ? { uri: address, headers } : { html }
  return (
    <View style={[styles.page, style]} {...rest}>
      <WebView
        ref={view}
        // A new view after a redirect: the old one would send the headers with each reload.
        key={isMoved ? moved.to : address}
        source={source}
        userAgent={userAgent}
        sharedCookiesEnabled={sharesCookies}
        cacheMode={isFresh ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
        originWhitelist={everySite}
        // Android would let any page know where the phone is once the app itself may.
        geolocationEnabled={false}
        // Android crashes when a screen with a page that fills its own layer slides away.
        style={styles.view}
        androidLayerType="hardware"
        // Else Android moves only the page around it, where there is one.
        nestedScrollEnabled
        injectedJavaScriptBeforeContentLoaded={withPlainEnd(scriptBeforeContent)}
        injectedJavaScript={withPlainEnd(scriptAfterLoad)}
        renderLoading={nothing}
        renderError={nothing}
        onShouldStartLoadWithRequest={mayStart}
        onNavigationStateChange={({ url, title, loading, canGoBack, canGoForward }) =>
          onStateChange?.({ address: url, title, isLoading: loading, canGoBack, canGoForward })
        }
        onMessage={({ nativeEvent }) =>
          onMessage?.({ text: nativeEvent.data, address: nativeEvent.url })
        }
        onLoad={({ nativeEvent }) => {
          loaded.current = address
          onLoad?.(nativeEvent.url)
        }}
        onError={({ nativeEvent }) => onFailure?.(nativeEvent.description)}
        onHttpError={({ nativeEvent }) => onFailure?.(`Status ${nativeEvent.statusCode}`)}
      />
    </View>
  )
}

const everySite = ['*']
const styles = StyleSheet.create({ page: { flex: 1 }, view: { opacity: 0.99 } })
