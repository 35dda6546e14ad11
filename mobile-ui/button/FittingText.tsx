import { type ComponentRef, useLayoutEffect, useRef } from 'react'
import { Text, type TextProps } from 'react-native'

const smallest = 9

function shrink(text: HTMLElement) {
  text.style.fontSize = ''
  let size = Number.parseFloat(getComputedStyle(text).fontSize)
  while (text.scrollWidth > text.clientWidth && size > smallest) {
    size -= 0.5
    text.style.fontSize = `${size}px`
  }
}

/** A text of one line that gets smaller letters where it would not fit, as phones do it. */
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
