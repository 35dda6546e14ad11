import { screenReader } from '@qv/platform/screenReader'
import { useEffect, useEffectEvent, useState } from 'react'
import { useIsScreenInView } from '../navigation'

type Options = {
  /** Cuts short what the screen reader is saying */
  atOnce?: boolean
}

/** Phones say a text when it appears and whenever it changes, as browsers do with `role="alert"`. */
export function useAnnounced(text: string | undefined, { atOnce }: Options = {}) {
  const isInView = useIsScreenInView()
  const say = useEffectEvent((words: string) => {
    // What goes on below another screen would only confuse.
    if (isInView) screenReader.say(words, atOnce)
  })
  useEffect(() => {
    if (text) say(text)
  }, [text])
}

/** The properties of an element whose text is said whenever it changes, but not before. */
export function useLive(text: string | undefined, { atOnce }: Options = {}) {
  const [first] = useState(text)
  const [hasChanged, setHasChanged] = useState(false)
  if (!hasChanged && text !== first) setHasChanged(true)
  useAnnounced(hasChanged ? text : undefined, { atOnce })
  return screenReader.live(atOnce)
}
