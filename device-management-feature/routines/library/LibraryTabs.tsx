import { PageTabs, type PageTabsProps } from '../../widgets/PageTabs'

export type LibraryTab = 'discover' | 'myRoutines'

export const LibraryTabs = (props: Omit<PageTabsProps<LibraryTab>, 'label'>) => (
  <PageTabs label="routine-library-tab" {...props} />
)
