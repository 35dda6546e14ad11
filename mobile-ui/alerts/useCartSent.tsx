import { finishCartChanges } from '@qv/services/cart/changesUnderWay'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useRef } from 'react'
import { useCoversApp } from '../overlay/dialog'
import { CustomAlert } from './CustomAlert'
import { usePanels } from './usePanels'

type Props = { goOnText?: string; onGoOn: () => void; onStay: () => void }

function CartNotSent({ goOnText, onGoOn, onStay }: Props) {
  // The page below has the button that has led here.
  useCoversApp()
  const title = useSharedText('cartNotSent', 'Your cart is not up to date yet')
  const message = useSharedText(
    'cartNotSentText',
    'Your latest changes have not reached your cart. If you go on now, they may be lost.',
  )
  const goOn = useSharedText('continue', 'Continue')
  const stay = useSharedText('stay', 'Stay')
  return (
    <CustomAlert
      style="warning"
      title={title}
      message={message}
      hideClose
      buttons={[
        { text: stay, isCancel: true, onButtonPress: onStay },
        { text: goOnText || goOn, variant: 'outlined', onButtonPress: onGoOn },
      ]}
    />
  )
}

/**
 * Gives a function that waits until the cart has what people have changed in it, before they leave it
 * behind. It tells whether they go on: where the cart does not have it after some seconds, they are asked.
 */
export function useCartSent(goOnText?: string) {
  const { ask } = usePanels()
  const underWay = useRef<Promise<boolean>>(undefined)

  const send = async (unanswered: boolean) =>
    (await finishCartChanges()) ||
    ask<boolean>(
      answer => <CartNotSent goOnText={goOnText} onGoOn={answer(true)} onStay={answer(false)} />,
      unanswered,
    )

  /** `unanswered`: whether they go on if the page closes before they have answered */
  return (unanswered: boolean): Promise<boolean> => {
    // A second press asks nothing of its own.
    underWay.current ??= send(unanswered).finally(() => {
      underWay.current = undefined
    })
    return underWay.current
  }
}
