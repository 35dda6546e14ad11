import { type ContentQuery, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Answer, Fields } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { useEffect } from 'react'
import { useDeviceStore } from './devices/deviceStore'

/** For what several device screens show a part of. Its fields may come from several collections. */
export type PartQuery<Fields> = ContentQuery<Record<string, Fields>>

/** What comes for a part while the editors leave nothing empty; see `Entry`. */
export type PartOf<Query> = Query extends PartQuery<infer Part> ? Part : never

type Merged<Union> = (Union extends unknown ? (it: Union) => void : never) extends (
  it: infer All,
) => void
  ? All
  : never

export const partQuery = <const Collections extends Fields>(
  operation: string,
  collections: Collections,
  options: Pick<ContentQuery<object>, 'policy'> | object = {},
) =>
  contentQuery(operation, collections, { ...options, missing: 'is empty' }) as unknown as PartQuery<
    Merged<Answer<Collections[keyof Collections]>>
  >

/** A failure sets `error` in the device store, for which the screen around shows its error page. */
export function usePartContent<Fields extends object>(query: PartQuery<Fields>, name: string) {
  const content = useContent(query, name)
  const hasFailed = content.status === 'failed'
  useEffect(() => {
    if (hasFailed) useDeviceStore.getState().setError(true)
  }, [hasFailed])
  const entries = content.status === 'ready' ? Object.values(content.entries) : []
  const fields: Entry<Fields> = Object.assign({}, ...entries)
  return { fields, isLoading: content.status === 'loading' }
}
