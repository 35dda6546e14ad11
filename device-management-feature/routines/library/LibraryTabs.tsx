/*
 * Fixes the label of the library's tab bar and the two tabs it knows.
 */
import { PageTabs, type PageTabsProps } from '@qv/mobile-ui/page/PageTabs'

export type LibraryTab = 'discover' | 'myRoutines'

export const LibraryTabs = (props: Omit<PageTabsProps<LibraryTab>, 'label'>) => (
  <PageTabs label="routine-library-tab" {...props} />
)
