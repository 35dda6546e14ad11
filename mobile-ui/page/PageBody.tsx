import type { Content } from '@qv/services/content/useContent'
import type { ReactNode } from 'react'
import { PageBusy } from './PageBusy'
import { PageError } from './PageError'

export type PageBodyProps<Collections> = {
  content: Content<Collections>
  /** Test identifiers */
  busyLabel: string
  errorLabel: string
  /** The page waits for something beside its texts */
  isBusy?: boolean
  /** Where trying again means more than to ask for the texts */
  refresh?: () => void
  children: (
    page: NonNullable<Content<Collections>['page']>,
    content: Extract<Content<Collections>, { status: 'ready' }>,
  ) => ReactNode
}

/** What a page shows below its header: the spinner, the failure, or what it is for. */
export const PageBody = <Collections,>({
  content,
  busyLabel,
  errorLabel,
  isBusy = false,
  refresh,
  children,
}: PageBodyProps<Collections>) => (
  <>
    {(isBusy || content.status === 'loading' || content.reloading) && (
      <PageBusy label={busyLabel} />
    )}
    {content.status === 'failed' && (
      <PageError
        label={errorLabel}
        errorCode={content.errorCode}
        refresh={refresh ?? content.refresh}
      />
    )}
    {content.status === 'ready' && content.page && children(content.page, content)}
  </>
)
