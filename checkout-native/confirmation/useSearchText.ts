import { useSharedText } from '@qv/services/cms/useSharedText'
import { useEffect, useState } from 'react'

/**
 * What people read once an order has been under way for longer than usual, given in milliseconds. From
 * then on they may leave the page, since they learn elsewhere what has come of it.
 */
export function useSearchText(isUnderWay: boolean, usual = 12_000): string | undefined {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    if (!isUnderWay) return
    const timer = setTimeout(() => setIsLong(true), usual)
    return () => {
      clearTimeout(timer)
      setIsLong(false)
    }
  }, [isUnderWay, usual])
  const text = useSharedText(
    'orderLookedFor',
    'We do not know yet whether your order was placed, and are still looking for it. You can leave this page: we will tell you, and nothing is ordered twice.',
  )
  return isLong ? text : undefined
}
