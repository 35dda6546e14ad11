import type { Content } from '@qv/services/content/useContent'

/** Whether a row has anything to show */
export const hasWords = ({ label, description }: { label?: string; description?: string }) =>
  Boolean(label || description)

/** The content of a page that is a list and nothing else: without a row it counts as failed. */
export const listContent = <Collections>(
  content: Content<Collections>,
  rows: unknown[],
): Content<Collections> =>
  content.status === 'ready' && rows.length === 0
    ? { ...content, status: 'failed', page: undefined }
    : content
