import type { ContentQuery } from '@qv/services/content/contentQuery'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

/** The words of an awards page. The built-in ones stand in for those that do not come. */
export function useAwardTexts<Texts extends { [name: string]: string }>(
  query: ContentQuery<{ result: Texts }>,
  screen: string,
  defaults: Partial<Texts>,
): Partial<Texts> {
  const { status, page } = useContent(query, screen)
  return status === 'loading'
    ? {}
    : withDefaults<Partial<Texts>, Partial<Texts>>({ ...page } as Partial<Texts>, defaults)
}
