import type { Content } from '@qv/services/content/useContent'

/** A row without a word would be an empty one. */
export const hasWords = ({ label, description }: { label?: string; description?: string }) =>
  Boolean(label || description)

/** What a page shows that is a list and nothing else: without a row, it is as good as none. */
export const listContent = <Collections>(
  content: Content<Collections>,
  rows: unknown[],
): Content<Collections> =>
  content.status === 'ready' && rows.length === 0
    ? { ...content, status: 'failed', page: undefined }
    : content
