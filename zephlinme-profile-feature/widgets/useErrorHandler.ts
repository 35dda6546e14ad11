import type { PageState } from '@qv/services/content/PageState'

/** The code that the CMS gave with its first error; none for content that has come */
export const useErrorHandler = (content: PageState<unknown, object>) =>
  content.status === 'failed' ? content.errorCode : undefined
