import { OutOfReach } from '@qv/platform/outOfReach'
import { WebPage, type WebPageHandle, type WebPageProps } from '@qv/platform/webPage'
import { useInHand } from '@qv/services/inHand'
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'
import { PageLoader } from '../base/PageLoader'
import { ErrorScreen } from '../errorScreen/ErrorScreen'
import { useHeldSwipe } from '../navigation'
import { useBackKey } from '../useBackKey'

export type WebPageBodyHandle = {
  /** Loads the page again, or opens it anew where it has failed. */
  reload: () => void
  /** Null until the page is asked for */
  page: WebPageHandle | null
}

/** `mayOpen` is asked about the address itself, too. */
type Props = Omit<WebPageProps, 'ref' | 'headers'> & {
  ref?: Ref<WebPageBodyHandle>
  /** The headers of the request, asked for at each new try */
  getHeaders?: () => Promise<Record<string, string>>
  renderLoading?: () => ReactNode
  /** Offers to open the page again; an error screen unless given. A late page still loads below it. */
  renderFailure?: (again: () => void, isLate: boolean) => ReactNode
  /** For a page that fills the screen: the phone's back key, or a swipe, leads back within it first. */
  takesBackKey?: boolean
}

type Phase = 'loading' | 'shown' | 'reloading' | 'late' | 'failed'

/** After this time another try is offered. A page that comes later is shown all the same. */
const patienceMs = 10_000

function Visit({
  ref,
  again,
  getHeaders,
  renderLoading = () => <PageLoader />,
  renderFailure = refresh => <ErrorScreen refresh={refresh} />,
  takesBackKey = false,
  mayOpen = () => true,
  onStateChange,
  onLoad,
  onFailure,
  ...page
}: Props & { again: () => void }) {
  const [phase, setPhase] = useState<Phase>('loading')
  const [request, setRequest] = useState<Pick<WebPageProps, 'headers'>>()
  const view = useRef<WebPageHandle>(null)

  function fail(reason: string) {
    setPhase('failed')
    onFailure?.(reason)
  }
  const begin = useEffectEvent(() => {
    if (!page.address && !page.html) fail('There is no address')
    else if (page.address && !mayOpen(page.address)) setPhase('failed')
    else if (!getHeaders) setRequest({})
    else
      getHeaders().then(
        headers => setRequest({ headers }),
        (error: unknown) => fail(String(error)),
      )
  })
  useEffect(() => begin(), [])
  // Nobody here can tell what was typed into it, or how far somebody has got with a payment.
  useInHand(phase === 'shown' || phase === 'reloading')
  const [canGoBack, setCanGoBack] = useState(false)
  const leadsBack = canGoBack && phase === 'shown'
  useBackKey(() => leadsBack && view.current?.goBack(), takesBackKey)
  useHeldSwipe(takesBackKey && leadsBack)
  const isBusy = phase === 'loading' || phase === 'reloading'
  useEffect(() => {
    if (!isBusy) return
    const timer = setTimeout(() => setPhase('late'), patienceMs)
    return () => clearTimeout(timer)
  }, [isBusy])

  useImperativeHandle(ref, () => ({
    reload() {
      if (phase !== 'shown' && phase !== 'reloading') return again()
      setPhase('reloading')
      view.current?.reload()
    },
    page: view.current,
  }))

  return (
    <View style={styles.fill}>
      <OutOfReach when={phase !== 'shown'}>
        {request && (
          <WebPage
            {...page}
            {...request}
            ref={view}
            takesSwipes={takesBackKey}
            aria-hidden={phase !== 'shown'}
            mayOpen={address => {
              const may = mayOpen(address)
              // Before a first page there is nothing that could stay in view.
              if (!may) setPhase(now => (now === 'shown' ? now : 'failed'))
              return may
            }}
            onStateChange={state => {
              setCanGoBack(state.canGoBack)
              onStateChange?.(state)
            }}
            onRestart={() => setPhase(now => (now === 'shown' ? 'reloading' : now))}
            onLoad={address => {
              // Phones call this for their own error page, too.
              setPhase(now => (now === 'failed' ? now : 'shown'))
              onLoad?.(address)
            }}
            onFailure={fail}
          />
        )}
      </OutOfReach>
      {isBusy && renderLoading()}
      {(phase === 'late' || phase === 'failed') && (
        <View style={StyleSheet.absoluteFill}>{renderFailure(again, phase === 'late')}</View>
      )}
    </View>
  )
}

/** A web page as a part of a screen, with its spinner, and a way on where it fails. */
export function WebPageBody(props: Props) {
  const [visit, again] = useReducer((count: number) => count + 1, 0)
  return <Visit key={`${visit} ${props.address}`} again={again} {...props} />
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
