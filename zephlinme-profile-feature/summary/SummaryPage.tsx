import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { isAsking, type PageState } from '@qv/services/content/PageState'
import type { ReactNode } from 'react'
import type { useArrivalSave } from './useArrivalSave'

type Props<Page> = {
  /** What `useContent` gives */
  content: PageState<Page, object>
  save: ReturnType<typeof useArrivalSave>
  /** Begins the test identifiers */
  label: string
  children: (page: NonNullable<Page>) => ReactNode
}

/** The end of a section: its save, which can fail like its texts, and then what it is for */
export function SummaryPage<Page>({ content, save, label, children }: Props<Page>) {
  const isInView = useIsScreenInView()
  const isBusy = save.isSaving || isAsking(content)
  const hasFailed = save.hasFailed || content.status === 'failed'
  const refresh = () => {
    if (content.status === 'failed') content.refresh()
    if (save.hasFailed) save.save()
  }
  return (
    <>
      {isBusy && isInView && <PageBusy label={`${label}-busy`} />}
      {hasFailed && (
        <PageError
          label={`${label}-error`}
          errorCode={content.status === 'failed' ? content.errorCode : undefined}
          refresh={refresh}
        />
      )}
      {!hasFailed && !save.isSaving && content.page && children(content.page)}
    </>
  )
}
