import { type ComponentRef, useLayoutEffect, useRef } from 'react'
import { Text, type TextProps } from 'react-native'

/** What would need smaller letters than this is cut instead, so that it can still be read. */
const smallest = 11
/** Letters may reach out of their line by a little. */
const slack = 6

function shrink(text: HTMLElement) {
  text.style.fontSize = ''
  // A word that is broken to fit would count as one that does.
  text.style.overflowWrap = 'normal'
  let size = Number.parseFloat(getComputedStyle(text).fontSize)
  const isCut = () =>
    text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + slack
  while (isCut() && size > smallest) {
    size -= 0.5
    text.style.fontSize = `${size}px`
  }
  const isTooLong = isCut()
  if (isTooLong) text.style.overflowWrap = ''
  // Whole pixels are compared, and the browser would put an ellipsis for a part of one.
  text.style.textOverflow = isTooLong ? '' : 'clip'
}

/** A text that gets smaller letters where its lines would not hold it, as phones do it. */
export function FittingText({ fits, ...props }: TextProps & { fits: boolean }) {
  const ref = useRef<ComponentRef<typeof Text>>(null)
  useLayoutEffect(() => {
    const text = ref.current as unknown as HTMLElement | null
    if (!text || !fits) return
    const fitAgain = () => shrink(text)
    fitAgain()
    const size = new ResizeObserver(fitAgain)
    size.observe(text)
    document.fonts?.addEventListener('loadingdone', fitAgain)
    return () => {
      size.disconnect()
      document.fonts?.removeEventListener('loadingdone', fitAgain)
    }
  })
  return <Text ref={ref} numberOfLines={1} {...props} />
}
