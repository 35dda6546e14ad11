import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { appState } from '../appState'
import { openAddress } from '../openAddress'
import { phone } from '../phone'
import type { WebPageProps } from './contract'
import { readIntent } from './readIntent'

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

/** Whether an address only stands for what a page has made itself */
const isMade = (address: string) => address === '' || /^(about|blob|data):/.test(address)

/** A page that the phone ends more often within this time needs more than the phone has. */
const mostRestarts = 3
const restartsWithinMs = 60_000

/** In place of the library's own views for loading and failures, which callers draw themselves. */
const nothing = () => <View />

function Page({
  ref,
  address,
  html = '',
  headers,
  userAgent,
  isFresh = false,
  scriptBeforeContent,
  scriptAfterLoad,
  takesSwipes = false,
  mayOpen = () => true,
  onStateChange,
  onMessage,
  onLoad,
  onRestart,
  onFailure,
  style,
  ...rest
}: WebPageProps) {
  const view = useRef<WebView<object>>(null)
  /** Where the view has begun, and how many there were before it */
  const [start, setStart] = useState({ at: address, count: 0 })
  /** Until a page has come, a redirect would take the headers along. */
  const hasLoaded = useRef(false)
  /** Where people have got to */
  const place = useRef(address)
  const [hasEnded, setHasEnded] = useState(false)
  const restarts = useRef<number[]>([])

  useImperativeHandle(ref, () => ({
    reload() {
      hasLoaded.current = false
      view.current?.reload()
    },
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    stop: () => view.current?.stopLoading(),
    post: (text, sites) => view.current?.injectJavaScript(postScript(text, sites)),
    clearHistory: () => view.current?.clearHistory?.(),
    clearCache: () => view.current?.clearCache(true),
  }))

  /** Asks for a page in a new view, which has no headers or form to send from the one before. */
  function openAnew(at: string) {
    hasLoaded.current = false
    setStart(({ count }) => ({ at, count: count + 1 }))
  }

  const restart = useEffectEvent(() => {
    const now = Date.now()
    restarts.current = [...restarts.current.filter(at => now - at < restartsWithinMs), now]
    if (restarts.current.length > mostRestarts) {
      onFailure?.('The phone keeps ending the page')
    } else {
      setHasEnded(false)
      openAnew(place.current)
      onRestart?.()
    }
  })
  useEffect(() => {
    if (!hasEnded) return
    // In the background the phone would soon end it again.
    const returns = appState.onChange(restartInView)
    function restartInView() {
      if (appState.current !== 'active') return
      returns.remove()
      restart()
    }
    restartInView()
    return () => returns.remove()
  }, [hasEnded])

  /** Whether this is a redirect to another site, to which the phone would take the headers along */
  const takesHeaders = (url: string, way?: string) =>
    headers !== undefined &&
    start.at === address &&
    !hasLoaded.current &&
    way !== 'formsubmit' &&
    siteOf(url) !== siteOf(address)

  const leadTo = (page: string) =>
    view.current?.injectJavaScript(`location.href = ${JSON.stringify(page)}; true;`)

  async function openApp(url: string) {
    const { app, page, store } = readIntent(url)
    try {
      await openAddress(app)
    } catch {
      if (page) leadTo(page)
      else if (store) await openApp(store)
      else console.warn('No app opens this kind of address')
    }
  }

  /** An empty window would take the place of all that was typed. */
  function openWindow(url: string) {
    if (/^https?:/.test(url)) leadTo(url)
    else if (!isMade(url)) void openApp(url)
  }

  function mayStart({ url, isTopFrame, navigationType }: ShouldStartLoadRequest) {
    if (isMade(url)) return true
    // Also from a frame, where banks ask for a confirmation in their app.
    if (!/^https?:/.test(url)) {
      void openApp(url)
      return false
    }
    // The form may have been an order. Android sends none twice by itself.
    if (navigationType === 'formresubmit') {
      if (isTopFrame) openAnew(url)
      return false
    }
    // Android asks about whole pages only, and leaves `isTopFrame` out.
    if (isTopFrame === false) return true
    if (url === address) return true
    if (!mayOpen(url)) return false
    if (!takesHeaders(url, navigationType)) return true
    openAnew(url)
    return false
  }

  const isFirst = start.at === address
  const source = !isFirst ? { uri: start.at } : address ? { uri: address, headers } : { html }
  return (
    <View style={[styles.page, style]} {...rest}>
      {!hasEnded && (
        <WebView
          ref={view}
          key={start.count}
          source={source}
          userAgent={userAgent}
          // Else an iPhone would bring back cookies that a page has deleted, such as a former person's.
          sharedCookiesEnabled={false}
          cacheMode={isFresh ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
          originWhitelist={everySite}
          // Android would let any page know where the phone is once the app itself may.
          geolocationEnabled={false}
          // Android would open new windows where nobody sees them. So they open in place, as on iPhones.
          setSupportMultipleWindows={false}
          // Android crashes when a screen with a page that fills its own layer slides away.
          style={styles.view}
          androidLayerType="hardware"
          // Else Android moves only the page around it, where there is one.
          nestedScrollEnabled
          allowsBackForwardNavigationGestures={takesSwipes}
          injectedJavaScriptBeforeContentLoaded={withPlainEnd(scriptBeforeContent)}
          injectedJavaScript={withPlainEnd(scriptAfterLoad)}
          renderLoading={nothing}
          renderError={nothing}
          onShouldStartLoadWithRequest={mayStart}
          // Else iPhones would let a frame's link lead the whole page on, and ask nobody.
          onOpenWindow={({ nativeEvent }) => openWindow(nativeEvent.targetUrl)}
          onNavigationStateChange={({ url, title, loading, canGoBack, canGoForward }) => {
            if (/^https?:/.test(url)) place.current = url
            onStateChange?.({ address: url, title, isLoading: loading, canGoBack, canGoForward })
          }}
          onMessage={({ nativeEvent }) =>
            onMessage?.({ text: nativeEvent.data, address: nativeEvent.url })
          }
          onLoad={({ nativeEvent }) => {
            hasLoaded.current = true
            onLoad?.(nativeEvent.url)
          }}
          onError={({ nativeEvent }) => onFailure?.(nativeEvent.description)}
          onHttpError={({ nativeEvent }) => onFailure?.(`Status ${nativeEvent.statusCode}`)}
          // The one is Android's, the other iPhones'.
          onRenderProcessGone={() => setHasEnded(true)}
          onContentProcessDidTerminate={() => setHasEnded(true)}
        />
      )}
    </View>
  )
}

/** Another address gets another view: the old one would send the headers with each reload. */
export const WebPage = (props: WebPageProps) => <Page key={props.address} {...props} />

const everySite = ['*']
const styles = StyleSheet.create({ page: { flex: 1 }, view: { opacity: 0.99 } })
