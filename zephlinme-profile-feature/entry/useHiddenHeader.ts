import { createContext, useContext, useLayoutEffect } from 'react'

/** Of the section around a page */
export const HideHeader = createContext((_isHidden: boolean) => {})

/** For a page of a section that takes the place of its header as well, while it says so */
export function useHiddenHeader(isHidden: boolean) {
  const hide = useContext(HideHeader)
  useLayoutEffect(() => {
    if (!isHidden) return
    hide(true)
    return () => hide(false)
  }, [isHidden, hide])
}
