import { isAsking, type PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'
import { PageBusy } from './PageBusy'
import { PageError } from './PageError'

export type PageBodyProps<Page, Details> = {
  /** What `useContent` or `useService` gives */
  content: PageState<Page, Details>
  /** Test identifiers */
  busyLabel: string
  errorLabel: string
  /** The page waits for something beside its texts */
  isBusy?: boolean
  /** Where trying again means more than to ask for the texts */
  refresh?: () => void
  /** See `ErrorScreen` */
  signedIn?: boolean
  children: (
    page: NonNullable<Page>,
    content: Extract<PageState<Page, Details>, { status: 'ready' }>,
  ) => ReactNode
}

/** What a page shows below its header: the spinner, the failure, or what it is for. */
export const PageBody = <Page, Details>({
  content,
  busyLabel,
  errorLabel,
  isBusy = false,
  refresh,
  signedIn,
  children,
}: PageBodyProps<Page, Details>) => (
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
      children(content.page, content)}
  </>
)
