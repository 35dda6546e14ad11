import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import type { ContentQuery } from '@qv/services/content/contentQuery'
import { type Content, useContent } from '@qv/services/content/useContent'
import { useEffect } from 'react'

const forgetFailedPart = () => useDeviceStore.getState().setError(false)

/**
 * The content of a screen that shows without the parts that fail. Their failure is forgotten with
 * the screen, so that the page below does not fail for it.
 */
export function useOwnContent<Collections>(
  query: ContentQuery<Collections>,
  screen: string,
): Content<Collections> {
  useEffect(() => forgetFailedPart, [])
  return useContent(query, screen)
}

/**
 * The content of a screen that also fails when a part of it, such as an alert, could not load its
 * texts. Trying again draws the part once more, and asks for what the page itself lacks.
 */
export function useDeviceContent<Collections, Variables = object>(
  query: ContentQuery<Collections, Variables>,
  screen: string,
  variables?: Variables,
): Content<Collections> {
  const content = useContent(query, screen, variables)
  const hasFailedPart = useDeviceStore(s => s.error)
  // A part that has failed here must not fail the page below.
  useEffect(() => forgetFailedPart, [])
  if (!hasFailedPart) return content
  const refresh = () => {
    forgetFailedPart()
    if (content.status === 'failed') content.refresh()
  }
  return { status: 'failed', reloading: false, refresh }
}
