import { type DocumentNode, gql } from '@apollo/client'
import { type ContentQuery, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { useContent } from '@qv/services/content/useContent'
import { useEffect } from 'react'
import { useDeviceStore } from './devices/deviceStore'

/** For what several device screens show a part of. Its fields may come from several collections. */
export type PartQuery<Fields> = ContentQuery<Record<string, Fields>>

export const partQuery = <Fields>(document: DocumentNode): PartQuery<Fields> =>
  contentQuery<Record<string, Fields>>(document, { missing: 'is empty' })

/** What `pictureSource` reads, for any field that ends in "Connection" */
export const pictureUrl = gql`
  fragment pictureUrl on SysAssetConnection {
    edges {
      node {
        url
      }
    }
  }
`

/** A failure is told to the screen around, which then shows its error page. */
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
