import { quietAdds } from '@qv/dralm-pdp/host/quietAdds'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { useEffect, useEffectEvent } from 'react'

/**
 * Says that a recommended product is in the cart, whether its card has put it there or its own page,
 * which opens with `preventToast`. The message may have "{itemCount}".
 */
export function useAddedToast(message: string) {
  const tell = useEffectEvent((itemCount: number) => {
    const text = message.replace('{itemCount}', String(itemCount))
    showQVToast(ToastTypes.ADD_TO_CART_TOAST, text, undefined, 3000)
  })
  useEffect(() => {
    const adds = quietAdds.on(itemCount => tell(itemCount))
    return () => adds.remove()
  }, [])
}
