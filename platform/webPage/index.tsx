import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebPageProps } from './contract'

export type { PageMessage, WebPageProps } from './contract'

/** Undefined for a page of another origin, into which a browser lets nobody look. */
function documentOf(frame: HTMLIFrameElement): Document | undefined {
  try {
    return frame.contentDocument ?? undefined
  } catch {
    return undefined
  }
}

/** Why the page could not be shown. Of pages of other origins a browser does not tell. */
function failureOf(page: Document | undefined): string | undefined {
  const [visit] = page?.defaultView?.performance?.getEntriesByType?.('navigation') ?? []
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

export function WebPage({
  address,
  scriptAfterLoad,
  onMessage,
  onLoad,
  onFailure,
  style,
  ...rest
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)

  useEffect(() => {
    const pass = ({ source, data, origin }: MessageEvent) => {
      const shown = frame.current
      if (!shown || source !== shown.contentWindow || typeof data !== 'string') return
      onMessage?.({ text: data, address: documentOf(shown)?.location.href ?? origin })
    }
    window.addEventListener('message', pass)
    return () => window.removeEventListener('message', pass)
  }, [onMessage])

  const loaded = () => {
    const page = frame.current ? documentOf(frame.current) : undefined
    const failure = failureOf(page)
    if (failure) return onFailure?.(failure)
    if (scriptAfterLoad) run(scriptAfterLoad, page)
    onLoad?.(page?.location.href ?? address)
  }

  return (
    <View style={[styles.page, style]} {...rest}>
      <iframe
        ref={frame}
        src={address}
        title={rest.accessibilityLabel ?? address}
        onLoad={loaded}
        style={frameStyle}
      />
    </View>
  )
}

const frameStyle = { flex: 1, width: '100%', border: 0 }
const styles = StyleSheet.create({ page: { flex: 1 } })
