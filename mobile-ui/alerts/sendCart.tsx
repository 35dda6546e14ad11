import { finishCartChanges } from '@qv/services/cart/changesUnderWay'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useEffect } from 'react'
import { useCoversApp } from '../overlay/dialog'
import { CustomAlert } from './CustomAlert'
import { lastingPanels } from './lastingPanels'

type Props = { goOnText?: string; onGoOn: () => void; onStay: () => void }

function CartNotSent({ goOnText, onGoOn, onStay }: Props) {
  // The page below has the button that has led here.
  useCoversApp()
  // The app's maintenance takes away what lies over it, and whoever has asked waits for an answer.
  useEffect(() => lastingPanels().comeBack, [])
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
        {
          text: goOnText || goOn,
          disableAutoCapitalize: true,
          variant: 'outlined',
          onButtonPress: onGoOn,
        },
      ]}
    />
  )
}

type Options = {
  /** What the button says that loses the changes */
  goOnText?: string
  /** False once something else has taken the place of what waits for this: then nobody is asked. */
  isWanted?: () => boolean
}

/**
 * Waits until the cart has what people have changed in it, before they leave it behind. It tells whether
 * they go on: where the cart does not have it after some seconds, they are asked, whatever page they are on
 * by then. Once their session has ended, nothing can arrive any more, and it goes on.
 */
export async function sendCart(options: Options = {}): Promise<boolean> {
  const { goOnText, isWanted = () => true } = options
  if ((await finishCartChanges()) || !isWanted()) return true
  const goesOn = await lastingPanels().ask<boolean | undefined>(
    answer => <CartNotSent goOnText={goOnText} onGoOn={answer(true)} onStay={answer(false)} />,
    undefined,
  )
  // The question also goes when a visitor's sign-in fails, and their changes can still arrive.
  return goesOn ?? sendCart(options)
}
