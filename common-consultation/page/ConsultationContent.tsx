import { PageError } from '@qv/mobile-ui/page/PageError'
import type { PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'

type Props<Page, Details> = {
  /** What `useContent` gives */
  content: PageState<Page, Details>
  /** In its place while it is loading */
  placeholder: ReactNode
  /** The failure's test identifier */
  errorLabel?: string
  children: (page: NonNullable<Page>) => ReactNode
}

/** What a page of a consultation shows with its texts, or the failure with a way to try again */
export function ConsultationContent<Page, Details>({
  content,
  placeholder,
  errorLabel = 'consultation-error',
  children,
}: Props<Page, Details>) {
  if (content.status === 'ready') return content.page ? children(content.page) : null
  if (content.status === 'loading' || content.reloading) return placeholder
  const { errorCode, refresh } = content
  return <PageError label={errorLabel} errorCode={errorCode} refresh={refresh} />
}
