import { usePhoneShows } from '@qv/platform/aboveModals/phonePages'
import { hasSheets } from '@qv/platform/sheets'
import { NavigationContainerRefContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'
import { create } from 'zustand'

/** In milliseconds: a page slides for some 500, and tells the one below it nothing of the end. */
const slideMs = 700

/** Whether a page may still be on its way, in or out */
const useIsSliding = create(() => false)

let timer: ReturnType<typeof setTimeout>

function noteSlide() {
  if (!hasSheets) return
  clearTimeout(timer)
  useIsSliding.setState(true)
  timer = setTimeout(() => useIsSliding.setState(false), slideMs)
}

/** Watches the pages come and go, the phone's own among them. */
export function useSlideWatch() {
  const phoneShows = usePhoneShows()
  useEffect(() => (phoneShows ? noteSlide : undefined), [phoneShows])
  const container = useContext(NavigationContainerRefContext)
  useEffect(() => {
    let page = container?.getCurrentRoute()?.key
    return container?.addListener('state', () => {
      const before = page
      page = container.getCurrentRoute()?.key
      if (page !== before) noteSlide()
    })
  }, [container])
}

/**
 * Whether to open a modal that is wanted. While a page slides, or one of the phone's own is open, an
 * iPhone refuses to, and takes the modal for open all the same.
 */
export function useAfterSlide(isWanted: boolean) {
  const hasToWait = [useIsSliding(), usePhoneShows()].includes(true)
  const [isOpen, setIsOpen] = useState(!hasSheets)
  if (hasSheets && isOpen && !isWanted) setIsOpen(false)
  useEffect(() => {
    if (!isWanted || isOpen || hasToWait) return
    // What has come with its page hears of the slide only after this.
    const timer = setTimeout(setIsOpen, 0, true)
    return () => clearTimeout(timer)
  }, [isWanted, isOpen, hasToWait])
  return isWanted && isOpen
}
