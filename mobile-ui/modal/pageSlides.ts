import { phoneShows, usePhoneShows } from '@qv/platform/aboveModals/phonePages'
import { hasSheets } from '@qv/platform/sheets'
import { NavigationContainerRefContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'

/** In milliseconds: a page slides for some 500, and tells the one below it nothing of the end. */
const slideMs = 700

let lastSlide = -slideMs

/** Keeps in mind when a page has last come or gone, the phone's own among them. */
export function useSlideWatch() {
  const isCovered = usePhoneShows()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change is a slide
  useEffect(() => {
    lastSlide = performance.now()
  }, [isCovered])
  const container = useContext(NavigationContainerRefContext)
  useEffect(() => {
    let page = container?.getCurrentRoute()?.key
    return container?.addListener('state', () => {
      const before = page
      page = container.getCurrentRoute()?.key
      if (page !== before) lastSlide = performance.now()
    })
  }, [container])
}

/**
 * Whether to open a modal that is wanted. While a page slides, or one of the phone's own is open, an
 * iPhone refuses to, and takes the modal for open all the same.
 */
export function useAfterSlide(isWanted: boolean) {
  const [isStill, setIsStill] = useState(!hasSheets)
  if (hasSheets && isStill && !isWanted) setIsStill(false)
  useEffect(() => {
    if (!isWanted || isStill) return
    // What comes with its page hears of the change only after this.
    let timer = setTimeout(openOrWait)
    function openOrWait() {
      const rest = phoneShows() ? slideMs : lastSlide + slideMs - performance.now()
      if (rest > 0) timer = setTimeout(openOrWait, rest)
      else setIsStill(true)
    }
    return () => clearTimeout(timer)
  }, [isWanted, isStill])
  return isWanted && isStill
}
