import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebPageProps } from './contract'

export type { PageMessage, WebPageHandle, WebPageProps, WebPageState } from './contract'

/** Undefined for a page of another origin, into which a browser lets nobody look. */
function documentOf(frame: HTMLIFrameElement | null): Document | undefined {
  try {
    const page = frame?.contentDocument
    // The browser's own page about a lost connection, where its web security is off, as in journeys
    return page?.location.protocol === 'chrome-error:' ? undefined : (page ?? undefined)
  } catch {
    return undefined
  }
}

/** The browser's Navigation API, which not every one has */
const historyOf = (frame: HTMLIFrameElement | null): Navigation | undefined =>
  documentOf(frame)?.defaultView?.navigation

const isOwn = (address: string) => new URL(address, location.href).origin === location.origin

/** Why the page could not be shown. Of pages of other origins a browser does not tell. */
function failureOf(page: Document | undefined, address: string): string | undefined {
  // A page of the app's own origin can be read, unless the browser shows its own error page.
  if (!page) return isOwn(address) ? 'No answer' : undefined
  const [visit] = page.defaultView?.performance?.getEntriesByType?.('navigation') ?? []
  const { responseStatus = 0 } = (visit ?? {}) as Partial<PerformanceNavigationTiming>
  return responseStatus >= 400 ? `Status ${responseStatus}` : undefined
}

function run(script: string, page: Document | undefined) {
  if (!page) {
    console.warn('A browser runs no script in a page of another origin')
    return
  }
  const element = page.createElement('script')
  element.textContent = script
  page.head.append(element)
}

function Frame({
  ref,
  address,
  html = '',
  scriptBeforeContent = '',
  scriptAfterLoad = '',
  mayOpen,
  onStateChange,
  onMessage,
  onLoad,
  onFailure,
  style,
  ...rest
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [visit, setVisit] = useState(0)
  /** The address that was asked for last; where a page of another origin has led, nobody can read. */
  const asked = useRef(address)

  useImperativeHandle(ref, () => ({
    reload() {
      const page = documentOf(frame.current)
      if (page) page.location.reload()
      else setVisit(visit + 1)
    },
    goBack: () => void historyOf(frame.current)?.back(),
    goForward: () => void historyOf(frame.current)?.forward(),
    stop: () => documentOf(frame.current)?.defaultView?.stop(),
    post(text, sites) {
      for (const site of sites) frame.current?.contentWindow?.postMessage(text, site)
    },
    clearHistory() {},
    clearCache() {},
  }))

  useEffect(() => {
    const pass = ({ source, data, origin }: MessageEvent) => {
      const shown = frame.current
      if (!shown || source !== shown.contentWindow || typeof data !== 'string') return
      // Another page may have come since it was sent.
      const page = documentOf(shown)?.location
      onMessage?.({ text: data, address: page?.origin === origin ? page.href : origin })
    }
    window.addEventListener('message', pass)
    return () => window.removeEventListener('message', pass)
  }, [onMessage])

  function leadOn(event: NavigateEvent) {
    const { url, sameDocument } = event.destination
    if (sameDocument) return
    if (event.navigationType !== 'reload' && mayOpen?.(url) === false) event.preventDefault()
    else asked.current = url
  }

  function loaded() {
    const page = documentOf(frame.current)
    const failure = failureOf(page, asked.current)
    if (failure) return onFailure?.(failure)
    const script = [scriptBeforeContent, scriptAfterLoad].filter(Boolean).join(';')
    if (script) run(script, page)
    const history = page?.defaultView?.navigation
    if (history) history.onnavigate = leadOn
    const shown = page?.location.href ?? asked.current
    onStateChange?.({
      address: shown,
      title: page?.title ?? '',
      isLoading: false,
      canGoBack: history?.canGoBack ?? false,
      canGoForward: history?.canGoForward ?? false,
    })
    onLoad?.(shown)
  }

  return (
    <View style={[styles.page, style]} {...rest}>
      <iframe
        key={visit}
        ref={frame}
        {...(address ? { src: address } : { srcDoc: html })}
        title={rest.accessibilityLabel ?? address}
        onLoad={loaded}
        style={frameStyle}
      />
    </View>
  )
}

/** Another address gets another frame: in the same one the browser's "back" would lead to the first. */
export const WebPage = (props: WebPageProps) => <Frame key={props.address} {...props} />

const frameStyle = { flex: 1, width: '100%', border: 0 }
const styles = StyleSheet.create({ page: { flex: 1 } })
