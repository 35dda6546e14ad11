import { isAsking, type PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'
import { PageBusy } from './PageBusy'
import { PageError } from './PageError'

type Ready<State> = Extract<State, { status: 'ready' }>

export type PageBodyProps<State extends PageState<unknown>> = {
  /** What `useContent` or `useService` gives */
  content: State
  /** Test identifiers */
  busyLabel: string
  errorLabel: string
  /** The page waits for something beside its texts */
  isBusy?: boolean
  /** Where trying again means more than to ask for the texts */
  refresh?: () => void
  /** See `ErrorScreen` */
  signedIn?: boolean
  children: (page: NonNullable<Ready<State>['page']>, content: Ready<State>) => ReactNode
}

/** What a page shows below its header: the spinner, the failure, or what it is for. */
export const PageBody = <State extends PageState<unknown>>({
  content,
  busyLabel,
  errorLabel,
  isBusy = false,
  refresh,
  signedIn,
  children,
}: PageBodyProps<State>) => (
  <>
    {(isBusy || isAsking(content)) && <PageBusy label={busyLabel} />}
    {content.status === 'failed' && (
      <PageError
        label={errorLabel}
        errorCode={content.errorCode}
        refresh={refresh ?? content.refresh}
        signedIn={signedIn}
      />
    )}
    {content.status === 'ready' &&
      content.page !== undefined &&
      content.page !== null &&
      children(content.page, content as Ready<State>)}
  </>
)
