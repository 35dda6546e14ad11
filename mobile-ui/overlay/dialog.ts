import { createContext, useContext, useEffect, useEffectEvent, useLayoutEffect } from 'react'

type Close = () => void

/** The overlay around a component. */
export type Dialog = {
  /** The heading that names it to a screen reader */
  titleId: string
  /** Takes this overlay away, and no other */
  remove: Close
  /** What a press on the back key may do; the last one counts. */
  waysOut: Close[]
  /** Whether the dimmed part takes the touches, too; else they reach the screen below. */
  setCovers: (covers: boolean) => void
}

export const DialogContext = createContext<Dialog | undefined>(undefined)

/** What Escape and Android's back key do while this is drawn on the overlay stack. */
export function useBackKeyCloses(close: Close | undefined) {
  const waysOut = useContext(DialogContext)?.waysOut
  const leave = useEffectEvent(() => close?.())
  const canClose = Boolean(close)
  useEffect(() => {
    if (!waysOut || !canClose) return
    const way = () => leave()
    waysOut.push(way)
    return () => void waysOut.splice(waysOut.indexOf(way), 1)
  }, [waysOut, canClose])
}

/** For what has to be answered first: while this is drawn, nothing beside its overlay can be pressed. */
export function useCoversApp() {
  const setCovers = useContext(DialogContext)?.setCovers
  useLayoutEffect(() => {
    setCovers?.(true)
    return () => setCovers?.(false)
  }, [setCovers])
}
