import { useShallow } from 'zustand/react/shallow'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Codes } from '../summary/orderInputs'

/**
 * A field for each code. What is typed belongs to the order once it was applied. `unanswered` are those
 * about which the service has said nothing.
 */
export function useCodeFields(unanswered?: Codes) {
  const { typedCodes: typed, ...codes } = useCheckoutStore(
    useShallow(({ promocode, shippingcode, typedCodes }) => ({
      promocode,
      shippingcode,
      typedCodes,
    })),
  )

  function field(name: keyof Codes) {
    const change = (text?: string) =>
      useCheckoutStore.setState(now => ({ typedCodes: { ...now.typedCodes, [name]: text } }))
    const isTyped = typed[name] !== undefined
    const text = typed[name] ?? (unanswered?.[name] || codes[name])
    // Keyboards put a blank behind a word that they know.
    const code = text.trim()
    return {
      name,
      text,
      code,
      isUnanswered: !isTyped && Boolean(unanswered?.[name]),
      /** Somebody has typed it, and forgotten to apply it. */
      isLeft: isTyped && code !== codes[name],
      onChangeText: change,
      apply() {
        if (code === codes[name]) return
        change()
        useCheckoutStore.setState({ [name]: code })
      },
    }
  }
  return [field('promocode'), field('shippingcode')] as const
}
