import type { ContentQuery } from '@pelto/services/content/contentQuery'
import { useContent } from '@pelto/services/content/useContent'
import { withDefaults } from '@pelto/services/content/withDefaults'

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
